import { createListeners } from '@/platform/listeners';

/** Fetches the list of blocks again: somebody else may have blocked the rider. */
export const blocksReload = createListeners();
