/** Whether Firebase has kept somebody, who is then found here by `authPersistence`. */
export const hasStoredAuthUser: typeof import('./storedAuthUser').hasStoredAuthUser = () =>
  Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser:'));
