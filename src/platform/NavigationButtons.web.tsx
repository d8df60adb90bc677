export const NavigationButtons: typeof import('./NavigationButtons').NavigationButtons = () => null;
