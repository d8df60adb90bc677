import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';

/** Repeats a failing operation at once, and rejects with the last failure. */
export async function retry<Args extends readonly unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  args: Args,
  retries = 3,
): Promise<Result> {
  try {
    return await operation(...args);
  } catch (error) {
    if (retries <= 0 || error instanceof SessionEnded) throw error;
    // Without the arguments: they may hold what nobody else should read.
    logger.tag('retry-util').warn(`retrying function: ${operation.name}`);
    return retry(operation, args, retries - 1);
  }
}
