import type { readPickedFile as ReadPickedFile } from './readPickedFile';

/** Browsers have no such folder. */
export const readPickedFile: typeof ReadPickedFile = async () => {
  throw new Error('Only phones have picked files.');
};
