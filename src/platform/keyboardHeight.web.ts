/** Browsers shrink the page instead. */
export const useKeyboardHeight = () => 0;
