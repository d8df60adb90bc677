/** Browsers make the page smaller instead. */
export const useKeyboardHeight = () => 0;
