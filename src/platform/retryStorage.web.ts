import type * as Phones from './retryStorage';

/** A browser that refuses its storage does so every time. */
export const retryStorage: typeof Phones.retryStorage = (work) => work();
