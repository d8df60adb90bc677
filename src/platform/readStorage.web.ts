import type * as Phones from './readStorage';

/** A browser that refuses its storage does so every time. */
export const readStorage: typeof Phones.readStorage = (read) => read();
