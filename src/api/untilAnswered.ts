import { isUnanswered } from './command';
import { restBeforeRetry } from './restBeforeRetry';
import { forCurrentRider } from './sessionConnection';

/**
 * For what goes on behind the screens and takes a while on a bad line: a tunnel must not end it, only a refusal or a logout
 * does. The server carries each command out once.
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
