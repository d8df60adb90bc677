import { deployment } from './deployment';
import type { RemoteConfig } from './remoteConfig';

type Texts = Readonly<Record<string, string>>;

let defaults: Texts = {};
let fetched: Texts = {};
let active: Texts = {};
let fetchedAt = Number.NEGATIVE_INFINITY;

/** Fetches the values from the local services and keeps them until the page closes. */
export const remoteConfig: RemoteConfig = {
  setDefaults(texts) {
    defaults = texts;
  },
  async fetch(expirySeconds) {
    if (Date.now() - fetchedAt < expirySeconds * 1000) return;
    const response = await fetch(`${deployment.localServices}/firebaseremoteconfig.googleapis.com/values`);
    if (!response.ok) throw new Error(`The remote configuration responded with ${response.status}`);
    fetched = await response.json();
    fetchedAt = Date.now();
  },
  async activate() {
    active = fetched;
  },
  getAll: () => ({ ...defaults, ...active }),
};
