import { currentRider, forCurrentRider } from './sessionConnection';

/** The newest command of each rider for each subject, until it was answered. */
const newest = new Map<string, Promise<unknown>>();

/**
 * Keeps commands about the same thing in order: each leaves once the one before was answered, or has failed. Of those that
 * wait, only the newest is sent, so it has to say all that counts: "follow" or "don't", the whole place, this one setting.
 * The others give nothing as soon as it is their turn. At a logout those that wait reject with `SessionEnded`.
 *
 * `subject` names what is changed, such as "follow:" and a rider's id. `send` must come to an end, as each call does that
 * goes through `http`.
 */
export const sendInOrder = <Answer>(subject: string, send: () => Promise<Answer>) =>
  waitForTurn<Answer | undefined>(subject, async (isNewest) => (isNewest() ? send() : undefined));

/** The same for commands of which each counts, such as messages. */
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
