import type { SecureStore } from './secureStore';

/**
 * A browser has no store that other scripts and people at the same computer cannot read. Only what keeps a rider
 * signed in over a reload is kept there, and harmless choices; everything else, above all a remembered password, ends with the page.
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
