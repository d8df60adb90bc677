// Checks that the local services' host comes from the script's address, with localhost for a
// bundled file.
test.each([
  ['http://192.168.1.5:8081/src/index.bundle?platform=ios&dev=true', 'http://192.168.1.5:4100'],
  ['http://localhost:8081/src/index.bundle?platform=android', 'http://localhost:4100'],
  ['file:///private/var/containers/Bundle/Brumo.app/main.jsbundle', 'http://localhost:4100'],
])('an application whose script is %s uses %s', (scriptURL, services) => {
  // The deployment is worked out on import, so each case needs a fresh module, loaded after the
  // registry is mocked.
  jest.isolateModules(() => {
    const { TurboModuleRegistry } = require('react-native') as typeof import('react-native');
    const getConstants = () => ({ scriptURL });
    jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ getConstants });
    const { deployment } = require('./deployment') as typeof import('./deployment');
    expect(deployment.localServices).toBe(services);
  });
});
