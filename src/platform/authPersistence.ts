import * as auth from 'firebase/auth';
import { retryStorage } from './retryStorage';
import { secureStore } from './secureStore';

/** The phones' build of the SDK has this function; its published types leave it out. */
interface PhoneAuth {
  getReactNativePersistence(storage: {
    getItem(key: string): Promise<string | null>;
    setItem(key: string, text: string): Promise<void>;
    removeItem(key: string): Promise<void>;
  }): auth.Persistence;
}

/**
 * Keeps the rider signed in between launches. The stored tokens give access to the account, so they go to the secure
 * store. What can't be read or stored counts as missing: otherwise all sign-ins would fail, and Brumo's own session
 * brings the SDK's back.
 */
export const authPersistence = (auth as unknown as PhoneAuth).getReactNativePersistence({
  getItem: (key) => secureStore.get(toSecureName(key)).catch(() => null),
  setItem: (key, text) => retryStorage(() => secureStore.set(toSecureName(key), text)).catch(() => {}),
  removeItem: (key) => retryStorage(() => secureStore.remove(toSecureName(key))),
});

/** The SDK's keys, such as "firebase:authUser:key:[DEFAULT]", contain characters that the secure store refuses. */
const toSecureName = (key: string) => key.replace(/[^\w.-]/g, '_');
