/** Units, videos, theme and first feed. */
export const GeneralSettingsScreen = () => null;
