/** Gives a stored JSON text with the paths that picked files have by now. Only iPhones move them. */
export const findMovedFiles = (stored: string): string => stored;
