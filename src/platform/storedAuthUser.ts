/** Whether Firebase may know who stayed signed in. Phones have its package at hand, so they ask it. */
export const hasStoredAuthUser = (): boolean => true;
