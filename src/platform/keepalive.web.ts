import type * as Phones from './keepalive';

/** In characters of up to three bytes. Browsers refuse `keepalive` requests of more than 64 kB. */
const MAX_LENGTH = 20_000;

/** Browsers cancel the requests of a closing page, except small ones with `keepalive`. */
export const keepaliveOption: typeof Phones.keepaliveOption = (body) =>
  document.visibilityState === 'hidden' && JSON.stringify(body).length <= MAX_LENGTH
    ? { keepalive: true }
    : {};
