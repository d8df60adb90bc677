import { logger, tags } from '@/core/logger';

/**
 * Runs a garage request. Resolves with its error, which is logged, or with `undefined`. The `try` is here because
 * React's compiler skips hooks that contain one: their results would no longer be memoised.
 */
export async function captureError(request: () => Promise<void>): Promise<unknown> {
  try {
    await request();
  } catch (error) {
    logger.tag(tags.garage).error(error);
    return error;
  }
}
