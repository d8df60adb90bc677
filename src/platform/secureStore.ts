import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { retryStorage } from './retryStorage';

export interface SecureStore {
  /** Stores a text on this device only. Names consist of letters, digits, ".", "-" and "_". */
  set(name: string, text: string): Promise<void>;
  /** `null` if there is no such entry. Rejects when it can't be read, which doesn't mean that there is none. */
  get(name: string): Promise<string | null>;
  remove(name: string): Promise<void>;
}

/**
 * Entries are excluded from backups. They can be read while the screen is locked, since a ride or a push
 * message may need the session then, but not before the first unlock after a restart.
 */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStore: SecureStore = {
  set: (name, text) => setItemAsync(name, text, options),
  get: (name) => retryStorage(() => getItemAsync(name, options)),
  remove: (name) => deleteItemAsync(name, options),
};
