/** Whether Firebase may know who stayed signed in. Phones have its package at hand, so they ask it. */
export const hasStoredAuthUser = (): boolean => true;

/** Forgets who stayed signed in, where that can be done without Firebase's package. Phones leave it to the package. */
export const forgetStoredAuthUser = (): boolean => false;
