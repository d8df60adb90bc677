import type * as Phones from './storedAuthUser';

const storedUsers = () => Object.keys(localStorage).filter((key) => key.startsWith('firebase:authUser:'));

/**
 * Whether Firebase has a stored session: looks for the entry that `authPersistence` writes, without loading
 * the SDK.
 */
export const hasStoredAuthUser: typeof Phones.hasStoredAuthUser = () => storedUsers().length > 0;

export const deleteStoredAuthUser: typeof Phones.deleteStoredAuthUser = () => {
  for (const key of storedUsers()) localStorage.removeItem(key);
  return true;
};
