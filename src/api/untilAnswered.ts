import { isUnanswered } from './command';
import { restBeforeRetry } from './restBeforeRetry';
import { forCurrentRider } from './sessionConnection';

/**
 * Retries background work, such as an upload, for as long as no answer comes. Only a refusal or a logout ends it. The
 * server executes each command only once, however often it is sent.
 */
export async function untilAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  for (let tries = 0; ; tries += 1) {
    try {
      return await ask();
    } catch (error) {
      if (!isUnanswered(error)) throw error;
    }
    await forCurrentRider(restBeforeRetry(tries));
  }
}
