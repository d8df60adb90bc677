/** Gives a ride its title, its text and its photos. */
export const Compose = () => null;
