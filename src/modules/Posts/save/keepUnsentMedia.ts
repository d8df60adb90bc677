import { logger } from '@/core/logger';
import { unsentFiles } from '@/platform/unsentFiles';
import type { RootState } from '@/store/state';
import { getAllDraftedMedia } from './unsentMediaDraft';

/** Keeps the files that are still to be sent over a restart, and deletes all others. */
export async function keepUnsentMedia(state: RootState): Promise<void> {
  // Files of riders who have signed out are kept too.
  const files = [state.posts.unsentMedia, ...getAllDraftedMedia(state)].flatMap(Object.values).flat();
  try {
    await unsentFiles.keep(files.map(({ path }) => path));
  } catch (error) {
    // The files can still be sent in this run.
    logger.warn(error);
  }
}
