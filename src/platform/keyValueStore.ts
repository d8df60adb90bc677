import AsyncStorage from '@react-native-async-storage/async-storage';

export interface KeyValueStore {
  /** `null` when nothing is kept under the key. */
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Storage that survives a restart. It is not encrypted: secrets belong in `secureStore`. */
export const keyValueStore: KeyValueStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
};
