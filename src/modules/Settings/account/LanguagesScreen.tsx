/** Chooses the language of the application. */
export const LanguagesScreen = () => null;
