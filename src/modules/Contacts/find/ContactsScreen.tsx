/** Finds the riders whom the rider knows already. */
export const ContactsScreen = () => null;
