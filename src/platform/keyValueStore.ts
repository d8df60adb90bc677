import AsyncStorage from '@react-native-async-storage/async-storage';

export interface KeyValueStore {
  /** `null` when nothing is kept under the key. */
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** What outlives the application's run, readable to whoever holds the device. Secrets go to `secureStore`. */
export const keyValueStore: KeyValueStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
};
