/** Phones have all of the application at hand. */
export {};
