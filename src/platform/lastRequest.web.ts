import type { LastRequest } from './lastRequest';

/** A browser breaks off the requests of a page that it closes, unless they say that they must go on. */
export const lastRequest = (): LastRequest =>
  document.visibilityState === 'hidden' ? { adapter: 'fetch', fetchOptions: { keepalive: true } } : {};
