import { Superseded } from '@/core/sessionEnded';
import { forCurrentRider, getSessionRiderId } from './sessionConnection';

/** The newest command of each rider and subject, until the server has responded. */
const newest = new Map<string, Promise<unknown>>();

/**
 * Sends commands about the same thing in order: each leaves when the one before has its response or has failed. Of
 * those that wait only the newest is sent, so each has to contain the whole state: "follow" or "don't follow", the
 * whole place, this one setting. The others reject with `Superseded` when it is their turn. At a logout, those that
 * wait reject with `SessionEnded`.
 *
 * `subject` identifies what is changed, such as "follow:" and a rider's id. `send` has to settle, as every call
 * through `http` does.
 */
export const sendInOrder = <Result>(subject: string, send: () => Promise<Result>) =>
  waitForTurn(subject, (isNewest) => {
    if (isNewest()) return send();
    throw new Superseded('A newer choice counts');
  });

/** The same for commands that all have to arrive, such as messages. */
export const sendEachInOrder = <Result>(subject: string, send: () => Promise<Result>) =>
  waitForTurn(subject, send);

/**
 * For a command with a queue of its own, such as the outbox: sends it after the pending ones of this subject, since they
 * would undo it. Later ones don't wait for it.
 */
export function sendAfterPending<Result>(subject: string, send: () => Promise<Result>): Promise<Result> {
  const pending = newest.get(keyOf(subject));
  if (pending === undefined) return send();
  return forCurrentRider(Promise.allSettled([pending])).then(send);
}

const keyOf = (subject: string) => `${getSessionRiderId()} ${subject}`;

async function waitForTurn<Result>(
  subject: string,
  send: (isNewest: () => boolean) => Promise<Result>,
): Promise<Result> {
  const key = keyOf(subject);
  const turn = forCurrentRider(Promise.allSettled([newest.get(key)]));
  const command: Promise<Result> = turn.then(() => send(() => newest.get(key) === command));
  newest.set(key, command);
  try {
    return await command;
  } finally {
    if (newest.get(key) === command) newest.delete(key);
  }
}
