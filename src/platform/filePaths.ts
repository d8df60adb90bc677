/**
 * Updates the paths of picked files in a stored JSON text. Only needed on iOS, where an update of the
 * application moves them.
 */
export const updateFilePaths = (stored: string): string => stored;
