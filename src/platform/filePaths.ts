/** Gives a stored JSON text with the paths that picked files have by now. Only iPhones move them. */
export const updateFilePaths = (stored: string): string => stored;
