/** Changes the password. */
export const UpdatePasswordScreen = () => null;
