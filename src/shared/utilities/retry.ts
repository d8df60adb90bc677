import { isUnanswered } from '@/api/command';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';

/** Retries a refused operation without delay. Rejects with the last error, and at once when there is no answer. */
export async function retry<Args extends readonly unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  args: Args,
  retries = 3,
): Promise<Result> {
  try {
    return await operation(...args);
  } catch (error) {
    if (retries <= 0 || error instanceof SessionEnded || isUnanswered(error)) throw error;
    // Don't log the arguments: they may contain secrets.
    logger.tag('retry-util').warn(`retrying function: ${operation.name}`);
    return retry(operation, args, retries - 1);
  }
}
