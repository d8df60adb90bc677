/** New riders near by. */
export const WelcomeRiverRenderer = () => null;
