import { logger, tags } from '@/core/logger';

/**
 * Resolves with what went wrong with a request for something of a garage, if anything did, and logs it. React's compiler
 * leaves out a hook that catches by itself, and whatever draws its list would draw all of it each time.
 */
export async function failureOf(request: () => Promise<void>): Promise<unknown> {
  try {
    await request();
  } catch (error) {
    logger.tag(tags.garage).error(error);
    return error;
  }
}
