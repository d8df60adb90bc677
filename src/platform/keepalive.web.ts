import type * as Phones from './keepalive';

/** In letters, of which each takes three bytes at most. Browsers refuse more than 64 kB. */
const LONGEST = 20_000;

/** A browser breaks off the requests of a page that it closes, unless they say that they must go on. Only small ones may. */
export const keepaliveOption: typeof Phones.keepaliveOption = (body) =>
  document.visibilityState === 'hidden' && JSON.stringify(body).length <= LONGEST ? { keepalive: true } : {};
