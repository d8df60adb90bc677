import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { delay } from '@/platform/delay';
import { NO_CONNECTION } from '@/platform/failure';
import { networkState } from '@/platform/networkState';
import { whenConnected } from '@/platform/whenConnected';
import { withRetries } from '@/platform/withRetries';
import { isOutcomeUnknown } from './command';
import { RequestFailure } from './http';
import { assertSameRider, forCurrentRider, getSessionRiderId } from './sessionConnection';
import { waitBeforeRetry } from './waitBeforeRetry';

const FIRST_PAUSE_MS = 500;
/** How long `retryBriefly` retries. Tests set a shorter time. */
export const retryLimit = { ms: 10_000 };

/**
 * For requests behind a button, where a rider waits: retries for some seconds while there is no response. Without a
 * connection nothing is sent, and this rejects at once. The first request may have arrived, so a repetition must do no
 * harm.
 */
export async function retryBriefly<Result>(request: () => Promise<Result>): Promise<Result> {
  const requester = getSessionRiderId();
  if (!(await networkState.fetch())) throw new RequestFailure('Network Error', '', NO_CONNECTION);
  const deadline = Date.now() + retryLimit.ms;
  return withRetries(request, async (error, retries) => {
    const pause = FIRST_PAUSE_MS * 2 ** retries;
    // A request that took long to time out still gets a second try.
    const isTimeUp = retries > 0 && Date.now() + pause > deadline;
    if (isTimeUp || !isOutcomeUnknown(error)) throw error;
    await delay(pause);
    assertSameRider(requester);
  });
}

/**
 * For requests in the background, such as uploads: waits for a connection, and retries until there is a response. Only
 * a refusal or a logout ends it. Here too, a repetition must do no harm.
 */
export async function retryUntilResponse<Result>(request: () => Promise<Result>): Promise<Result> {
  await forCurrentRider(whenConnected());
  return withRetries(request, async (error, retries) => {
    if (!isOutcomeUnknown(error)) throw error;
    await forCurrentRider(waitBeforeRetry(retries));
  });
}

/**
 * For requests that may fail on the server by chance: repeats a refused one at once, and rejects with the last error.
 * Rejects immediately when there is no response: that is for the two functions above.
 */
export const retry = <Args extends readonly unknown[], Result>(
  operation: (...args: Args) => Promise<Result>,
  args: Args,
  limit = 3,
): Promise<Result> =>
  withRetries(
    () => operation(...args),
    async (error, retries) => {
      if (retries >= limit || error instanceof SessionEnded || isOutcomeUnknown(error)) throw error;
      // Don't log the arguments: they may contain secrets.
      logger.tag('retry-util').warn(`retrying function: ${operation.name}`);
    },
  );
