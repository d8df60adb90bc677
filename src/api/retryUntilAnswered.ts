import { isUnanswered } from './command';
import { forCurrentRider } from './sessionConnection';
import { waitBeforeRetry } from './waitBeforeRetry';

/**
 * Retries background work, such as an upload, for as long as no answer comes. Only a refusal or a logout ends it. The
 * server executes each command only once, however often it is sent.
 */
export async function retryUntilAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  for (let tries = 0; ; tries += 1) {
    try {
      return await ask();
    } catch (error) {
      if (!isUnanswered(error)) throw error;
    }
    await forCurrentRider(waitBeforeRetry(tries));
  }
}
