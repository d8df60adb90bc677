import { Superseded } from '@/core/sessionEnded';
import { currentRider, forCurrentRider } from './sessionConnection';

/** The newest command of each rider and subject, until it is answered. */
const newest = new Map<string, Promise<unknown>>();

/**
 * Sends commands about the same thing in order: each leaves when the one before was answered or has failed. Of those
 * that wait only the newest is sent, so each has to contain the whole state: "follow" or "don't follow", the whole
 * place, this one setting. The others reject with `Superseded` when it is their turn. At a logout, those that wait
 * reject with `SessionEnded`.
 *
 * `subject` identifies what is changed, such as "follow:" and a rider's id. `send` has to settle, as every call
 * through `http` does.
 */
export const sendInOrder = <Answer>(subject: string, send: () => Promise<Answer>) =>
  waitForTurn(subject, (isNewest) => {
    if (isNewest()) return send();
    throw new Superseded('A newer choice counts');
  });

/** The same for commands that all have to arrive, such as messages. */
export const sendEachInOrder = <Answer>(subject: string, send: () => Promise<Answer>) =>
  waitForTurn(subject, send);

async function waitForTurn<Answer>(
  subject: string,
  send: (isNewest: () => boolean) => Promise<Answer>,
): Promise<Answer> {
  const key = `${currentRider()} ${subject}`;
  const turn = forCurrentRider(Promise.allSettled([newest.get(key)]));
  const command: Promise<Answer> = turn.then(() => send(() => newest.get(key) === command));
  newest.set(key, command);
  try {
    return await command;
  } finally {
    if (newest.get(key) === command) newest.delete(key);
  }
}
