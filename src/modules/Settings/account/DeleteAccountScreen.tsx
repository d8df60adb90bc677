/** Asks why, and deletes the account. */
export const DeleteAccountScreen = () => null;
