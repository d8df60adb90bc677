/** Nothing to preload: on phones, all code is in one bundle. */
export {};
