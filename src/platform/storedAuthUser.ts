/** Whether Firebase may have a stored session. Phones always ask the SDK, which is part of their bundle. */
export const hasStoredAuthUser = (): boolean => true;

/**
 * Deletes the stored session if that is possible without the SDK, and returns whether it was. On phones it
 * never is.
 */
export const deleteStoredAuthUser = (): boolean => false;
