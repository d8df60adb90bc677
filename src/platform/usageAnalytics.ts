/** Google Analytics. Calls return at once, and failures are only logged. */
export interface UsageAnalytics {
  logEvent(name: string, parameters?: Readonly<Record<string, unknown>>): void;
  logScreenView(screenName: string, screenClass: string): void;
  setUserId(id: string | null): void;
  setUserProperty(name: string, value: string): void;
  setUserProperties(properties: Readonly<Record<string, string>>): void;
}

type Sdk = typeof import('@react-native-firebase/analytics');
type Instance = ReturnType<Sdk['getAnalytics']>;

let loaded: readonly [sdk: Sdk, instance: Instance] | undefined;

function load() {
  if (!loaded) {
    // Loaded on first use: the package needs its native part as soon as it is imported, and tests have none.
    const sdk = require('@react-native-firebase/analytics') as Sdk;
    const instance = sdk.getAnalytics();
    loaded = [sdk, instance];
    // `firebase.json` turns automatic collection off until this call.
    void sdk.setAnalyticsCollectionEnabled(instance, true);
  }
  return loaded;
}

async function callSdk(work: (sdk: Sdk, instance: Instance) => unknown): Promise<void> {
  try {
    await work(...load());
  } catch (error) {
    console.warn('Usage analytics failed:', error);
  }
}

/**
 * The package converts a parameter named `index` to a number, so a text such as "clubs" would arrive as 0.
 */
function withReadableIndex(parameters: Readonly<Record<string, unknown>> = {}) {
  const { index, ...others } = parameters;
  return typeof index === 'string' ? { ...others, search_index: index } : parameters;
}

export const usageAnalytics: UsageAnalytics = {
  logEvent: (name, parameters) =>
    void callSdk((sdk, instance) => sdk.logEvent(instance, name, withReadableIndex(parameters))),
  logScreenView: (screenName, screenClass) =>
    void callSdk((sdk, instance) =>
      sdk.logEvent(instance, 'screen_view', { screen_name: screenName, screen_class: screenClass }),
    ),
  setUserId: (id) => void callSdk((sdk, instance) => sdk.setUserId(instance, id)),
  setUserProperty: (name, value) =>
    void callSdk((sdk, instance) => sdk.setUserProperty(instance, name, value)),
  setUserProperties: (properties) =>
    void callSdk((sdk, instance) => sdk.setUserProperties(instance, properties)),
};
