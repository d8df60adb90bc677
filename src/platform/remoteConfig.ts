/** Configuration that can be changed without a new release. All values are strings. */
export interface RemoteConfig {
  /** Values of keys that the server doesn't set. */
  setDefaults(texts: Readonly<Record<string, string>>): void;
  /**
   * Fetches the values, unless they were fetched within this time; 0 always fetches. They take effect with
   * `activate`.
   */
  fetch(expirySeconds: number): Promise<void>;
  /** Applies the values that were fetched last. */
  activate(): Promise<void>;
  getAll(): Readonly<Record<string, string>>;
}

/** Loaded on first use: the package needs its native part as soon as it is imported, and tests have none. */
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
