// The preset mocks the network; tests here talk to the real local services.
for (const [name, value] of Object.entries(globalThis.__nodeNetwork)) {
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}

// Requests go through React Native's own XMLHttpRequest, as on phones. Only its native part is replaced.
jest.mock('react-native/Libraries/Network/NativeNetworkingIOS', () => ({
  __esModule: true,
  default: require('./phoneNetwork'),
}));
Object.defineProperty(globalThis, 'XMLHttpRequest', {
  get: () => jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default,
  set: (value) => Object.defineProperty(globalThis, 'XMLHttpRequest', { value }),
  configurable: true,
});

if (globalThis.__localServices) {
  // The services respond in real time.
  beforeAll(() => jest.useRealTimers());
  // Responses update components outside of `act`, which React would warn about.
  beforeEach(() => {
    globalThis.IS_REACT_ACT_ENVIRONMENT = false;
  });
  jest.mock('../src/platform/deployment', () => {
    const { localDeployment } = jest.requireActual('../src/platform/localDeployment');
    return { deployment: localDeployment(globalThis.__localServices.services.origin) };
  });
  // Firebase's native part is missing: Remote Config is read from the local services, as in browsers.
  jest.mock('../src/platform/remoteConfig', () => jest.requireActual('../src/platform/remoteConfig.web'));
}

// Jest loads the Node build of Firebase's SDK, which differs from the phones' build in two places.
jest.mock('firebase/auth', () => {
  const sdk = jest.requireActual('firebase/auth');
  return { ...sdk, getReactNativePersistence: () => sdk.inMemoryPersistence };
});
jest.mock('firebase/firestore', () => {
  const sdk = jest.requireActual('../node_modules/@firebase/firestore/dist/index.cjs.js');
  // The Node build has no XMLHttpRequest, but streams.
  const initializeFirestore = (app) => sdk.initializeFirestore(app, { useFetchStreams: true });
  return { ...sdk, initializeFirestore };
});

// The native part of the analytics is missing, too: nothing is recorded.
const ANALYTICS = [
  'getAnalytics',
  'logEvent',
  'setAnalyticsCollectionEnabled',
  'setUserId',
  'setUserProperties',
  'setUserProperty',
];
jest.mock('@react-native-firebase/analytics', () =>
  Object.fromEntries(ANALYTICS.map((name) => [name, () => {}])),
);
