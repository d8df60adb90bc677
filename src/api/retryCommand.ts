import { networkState } from '@/platform/networkState';
import { type ActionResult, type Command, isUnanswered, postCommand } from './command';
import { RequestFailure } from './http';
import { assertSameRider, currentRider } from './sessionConnection';

const FIRST_PAUSE_MS = 500;
/** How long a rider waits behind a button before they are told that there is no connection. Tests wait less. */
export const patience = { ms: 10_000 };

/** Sends a command for which a rider waits. */
export const retryCommand = <Answer>(command: Command): Promise<ActionResult<Answer>> =>
  retryUnanswered(() => postCommand<Answer>(command));

/**
 * Sends what may be sent again. A lost answer is asked for again, since the server may have done it; without a connection
 * nothing is sent, and this rejects at once.
 */
export async function retryUnanswered<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const requester = currentRider();
  if (!(await networkState.fetch())) throw new RequestFailure('Network Error', '', 'ERR_NETWORK');
  const givesUpAt = Date.now() + patience.ms;
  for (let pause = FIRST_PAUSE_MS; ; pause *= 2) {
    try {
      return await send();
    } catch (error) {
      // One that has timed out gets a second try all the same.
      const isOver = pause > FIRST_PAUSE_MS && Date.now() + pause > givesUpAt;
      if (isOver || !isUnanswered(error)) throw error;
    }
    await new Promise((done) => setTimeout(done, pause));
    assertSameRider(requester);
  }
}
