import type { SecureStore } from './secureStore';

/**
 * Browsers have no storage that is safe from other scripts and other users of the computer. So only the
 * session and harmless settings survive a reload. Everything else, above all a remembered password, is kept
 * in memory.
 */
const PERSISTENT_NAMES: readonly string[] = [
  'session.accessToken',
  'session.refreshToken',
  'session.firebaseToken',
  // No secret at all.
  'holidaySetting',
];

const memory = new Map<string, string>();

export const secureStore: SecureStore = {
  async set(name, text) {
    if (PERSISTENT_NAMES.includes(name)) localStorage.setItem(name, text);
    else memory.set(name, text);
  },
  async get(name) {
    return PERSISTENT_NAMES.includes(name) ? localStorage.getItem(name) : (memory.get(name) ?? null);
  },
  async remove(name) {
    if (PERSISTENT_NAMES.includes(name)) localStorage.removeItem(name);
    else memory.delete(name);
  },
};
