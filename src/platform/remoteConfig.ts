/** Configuration values that can be changed for applications that are out already. All are texts, by key. */
export interface RemoteConfig {
  /** What counts for keys that the services say nothing about. */
  setDefaults(texts: Readonly<Record<string, string>>): void;
  /** Asks the services, unless they were asked within this time; 0 always asks. Changes nothing yet. */
  fetch(expirySeconds: number): Promise<void>;
  /** Puts into effect what was fetched last. */
  activate(): Promise<void>;
  getAll(): Readonly<Record<string, string>>;
}

/** The package looks for its native part as soon as it is imported, which tests do not have. */
function load() {
  const sdk =
    require('@react-native-firebase/remote-config') as typeof import('@react-native-firebase/remote-config');
  return { ...sdk, config: sdk.getRemoteConfig() };
}

export const remoteConfig: RemoteConfig = {
  setDefaults(texts) {
    load().config.defaultConfig = texts;
  },
  async fetch(expirySeconds) {
    const { config, fetchConfig } = load();
    config.settings = { ...config.settings, minimumFetchIntervalMillis: expirySeconds * 1000 };
    await fetchConfig(config);
  },
  async activate() {
    const { activate, config } = load();
    await activate(config);
  },
  getAll() {
    const { config, getAll } = load();
    return Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()]));
  },
};
