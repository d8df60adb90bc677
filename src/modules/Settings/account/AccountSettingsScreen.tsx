/** Who is signed in, and what can be done about it. */
export const AccountSettingsScreen = () => null;
