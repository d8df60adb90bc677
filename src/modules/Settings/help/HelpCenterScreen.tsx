/** The ways to get help. */
export const HelpCenterScreen = () => null;
