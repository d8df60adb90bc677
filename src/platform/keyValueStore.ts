import AsyncStorage from '@react-native-async-storage/async-storage';
import { retryStorage } from './retryStorage';

export interface KeyValueStore {
  /** `null` when nothing is kept under the key. Rejects when it can't be read, which doesn't mean that it is empty. */
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Storage that survives a restart. It is not encrypted: secrets belong in `secureStore`. */
export const keyValueStore: KeyValueStore = {
  get: (key) => retryStorage(() => AsyncStorage.getItem(key)),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
};
