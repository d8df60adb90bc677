import type { SecureStore } from './secureStore';

/**
 * Browsers have no storage that is safe from other scripts and other users of the computer. So only the
 * session and harmless settings survive a reload. Everything else, above all a remembered password, is kept
 * in memory.
 */
const OUTLIVING_THE_PAGE: readonly string[] = [
  'session.accessToken',
  'session.refreshToken',
  'session.firebaseToken',
  // No secret at all.
  'holidaySetting',
];

const memory = new Map<string, string>();

export const secureStore: SecureStore = {
  async set(name, text) {
    if (OUTLIVING_THE_PAGE.includes(name)) localStorage.setItem(name, text);
    else memory.set(name, text);
  },
  async get(name) {
    return OUTLIVING_THE_PAGE.includes(name) ? localStorage.getItem(name) : (memory.get(name) ?? null);
  },
  async remove(name) {
    if (OUTLIVING_THE_PAGE.includes(name)) localStorage.removeItem(name);
    else memory.delete(name);
  },
};
