// The preset replaces the network with fakes; tests here talk to the real local services.
for (const [name, value] of Object.entries(globalThis.__nodeNetwork)) {
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}

// Requests go the way that they go on phones, as far as it is there.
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
  // They answer in their own time.
  beforeAll(() => jest.useRealTimers());
  // What an answer changes is drawn whenever it comes, which React would take for an oversight.
  beforeEach(() => {
    globalThis.IS_REACT_ACT_ENVIRONMENT = false;
  });
  jest.mock('../src/platform/deployment', () => {
    const { localDeployment } = jest.requireActual('../src/platform/localDeployment');
    return { deployment: localDeployment(globalThis.__localServices.services.origin) };
  });
  // Firebase's native part is missing; browsers ask the local services.
  jest.mock('../src/platform/remoteConfig', () => jest.requireActual('../src/platform/remoteConfig.web'));
}

// Firebase's SDK comes in its form for Node, which differs from the phones' in two places.
jest.mock('firebase/auth', () => {
  const sdk = jest.requireActual('firebase/auth');
  return { ...sdk, getReactNativePersistence: () => sdk.inMemoryPersistence };
});
jest.mock('firebase/firestore', () => {
  const sdk = jest.requireActual('../node_modules/@firebase/firestore/dist/index.cjs.js');
  // Phones have XMLHttpRequest, Node has streams.
  const initializeFirestore = (app) => sdk.initializeFirestore(app, { useFetchStreams: true });
  return { ...sdk, initializeFirestore };
});

// Its native part is missing here too: nothing is measured.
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

// What the application still does when the last test is over fails, since its services are gone. Nobody needs to know.
afterAll(() => {
  for (const level of ['log', 'info', 'debug', 'warn', 'error']) console[level] = () => {};
});
