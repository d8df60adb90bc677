import { delay } from '@/platform/delay';
import { NO_CONNECTION } from '@/platform/failure';
import { networkState } from '@/platform/networkState';
import { type ActionResult, type Command, isUnanswered, postCommand } from './command';
import { RequestFailure } from './http';
import { assertSameRider, currentRider } from './sessionConnection';

const FIRST_PAUSE_MS = 500;
/** How long a command is retried while its rider waits behind a button. Tests set a shorter time. */
export const retryFor = { ms: 10_000 };

/** Sends a command for which a rider waits. */
export const retryCommand = <Answer>(command: Command): Promise<ActionResult<Answer>> =>
  retryUnanswered(() => postCommand<Answer>(command));

/**
 * Retries a request that the server executes only once. A request without an answer is sent again, since the server
 * may have executed it. Without a connection nothing is sent, and this rejects at once.
 */
export async function retryUnanswered<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const requester = currentRider();
  if (!(await networkState.fetch())) throw new RequestFailure('Network Error', '', NO_CONNECTION);
  const givesUpAt = Date.now() + retryFor.ms;
  for (let pause = FIRST_PAUSE_MS; ; pause *= 2) {
    try {
      return await send();
    } catch (error) {
      // A request that took long to time out still gets a second try.
      const isOver = pause > FIRST_PAUSE_MS && Date.now() + pause > givesUpAt;
      if (isOver || !isUnanswered(error)) throw error;
    }
    await delay(pause);
    assertSameRider(requester);
  }
}
