import { SessionEnded, Superseded } from '@/core/sessionEnded';
import { delay } from '@/platform/delay';
import { createListeners } from '@/platform/listeners';
import {
  type ActionEnvelope,
  type ActionResult,
  isAlreadyGone,
  isOutcomeUnknown,
  isUnconfirmed,
  postCommand,
} from './command';
import { outboxEntries, type QueuedCommand } from './outboxEntries';
import { findRule } from './outboxRules';
import { pauseReads } from './pausedReads';
import { reachability } from './reachability';
import { reportFailedAction } from './reportFailedAction';
import { assertSameRider, getSessionRiderId } from './sessionConnection';
import { waitBeforeRetry } from './waitBeforeRetry';

interface Caller {
  readonly resolve: (result: ActionResult) => void;
  readonly reject: (error: unknown) => void;
}

/** Commands about the same thing. */
interface Queue {
  /** Ends the pause before the next retry. */
  retryNow: () => void;
  /** Resolves when no command of the queue waits any more, or when its rider has signed out. */
  sending: Promise<void>;
}

/** How long reads wait at most for the commands that are sent on resuming. */
const CATCH_UP_MS = 3_000;

/** The callers that wait for a response, by command id. Commands from an earlier run have none. */
const callers = new Map<string, Caller>();
/** The ids of the commands that are being posted at the moment. */
const inFlight = new Set<string>();
/** The queues that are being sent, by name. */
const queues = new Map<string, Queue>();
let notifyRefusal: (error: unknown) => void = () => {};
const acceptances = createListeners<[accepted: ActionEnvelope]>();

/**
 * Keeps what riders write and choose on the device until the server has responded, over restarts and logouts. Commands
 * about the same thing are sent in order, as soon as there is a connection. Only a refusal ends the retries.
 */
export const outbox = {
  /**
   * Resolves with the server's response and rejects with its refusal, however long that takes. Rejects with
   * `SessionEnded` when the rider signs out meanwhile, or replaces or deletes the command.
   */
  send(command: ActionEnvelope): Promise<ActionResult> {
    const entry = createEntry(command);
    const others = outboxEntries.all().filter(({ command: { id } }) => id !== command.id);
    const outdated = others.filter((other) => replaces(entry, other));
    outboxEntries.change([...others.filter((other) => !outdated.includes(other)), entry]);
    for (const other of outdated)
      takeCaller(other.command.id)?.reject(new Superseded('A newer choice counts'));
    return new Promise((resolve, reject) => {
      callers.set(command.id, { resolve, reject });
      void sendQueue(queueOf(entry));
    });
  },

  /**
   * Sends the rider's remaining commands, when a session begins and when the connection is back. Reads wait for them,
   * for `CATCH_UP_MS` at most, so that lists include what the rider did.
   */
  resume(): void {
    pauseReads(Promise.race([sendRemaining(), delay(CATCH_UP_MS)]));
  },

  /** The rider's commands that an earlier run has not sent, and for which no caller waits. */
  async fromEarlierRun(): Promise<readonly ActionEnvelope[]> {
    return (await findWaiting()).map(({ command }) => command).filter(({ id }) => !callers.has(id));
  },

  /** Waits for the response to one of the commands of `fromEarlierRun`, as the promise of `send` does. */
  waitFor(id: string): Promise<ActionResult> {
    return new Promise((resolve, reject) => callers.set(id, { resolve, reject }));
  },

  /** Sends a refused command again, after all that are waiting. */
  retry(id: string): void {
    const all = outboxEntries.all();
    const refused = all.find(({ command }) => command.id === id);
    if (!refused?.isRefused) return;
    const { isRefused, ...entry } = refused;
    outboxEntries.change([...all.filter((other) => other !== refused), entry]);
    void sendQueue(queueOf(entry));
  },

  /** For a command that the rider deletes, or that is known to have arrived. */
  remove(id: string): void {
    outboxEntries.change(outboxEntries.all().filter(({ command }) => command.id !== id));
    takeCaller(id)?.reject(new Superseded('It was removed from the outbox'));
  },

  /** For an account that is deleted. */
  removeForRider(rider: string): void {
    outboxEntries.change(outboxEntries.all().filter((entry) => entry.rider !== rider));
  },

  /** Calls `listener` with each command that the server has accepted, also when no caller waits for the response. */
  onAccepted: acceptances.subscribe,

  /** Sets the callback that shows a refusal to the rider when no caller waits for the response. */
  setRefusalHandler(handler: (error: unknown) => void): void {
    notifyRefusal = handler;
  },
};

outboxEntries.onRemovedByOtherTab((entry) => {
  const { id } = entry.command;
  const caller = takeCaller(id);
  // What the rider wrote may have been deleted there.
  if (ruleOf(entry)?.isWritten) caller?.reject(new Superseded('Another tab has removed it'));
  else caller?.resolve({ id });
});

const ruleOf = ({ command }: QueuedCommand) => findRule(command.action);
const isWaiting = ({ isRefused, deliveredAt }: QueuedCommand) => !isRefused && !deliveredAt;

/** Returns the caller that waits for a command, and forgets it: its promise can only settle once. */
function takeCaller(id: string): Caller | undefined {
  const caller = callers.get(id);
  callers.delete(id);
  return caller;
}

/** The name of a command's queue. Commands about the same thing share one. */
const queueOf = (entry: QueuedCommand): string =>
  `${entry.rider} ${ruleOf(entry)?.subject(entry.command.action.data as never)}`;

/** A newer choice replaces an older one, unless that is being posted: the server may be executing it. */
const replaces = (newer: QueuedCommand, older: QueuedCommand): boolean =>
  Boolean(ruleOf(newer)?.isState) && queueOf(older) === queueOf(newer) && !inFlight.has(older.command.id);

function createEntry(command: ActionEnvelope): QueuedCommand {
  const entry = { rider: getSessionRiderId(), command };
  const isPostedNow = reachability.isConnected() && !queues.has(queueOf(entry));
  return isPostedNow || isUnconfirmed(command.id) ? entry : { ...entry, isUnposted: true };
}

/** The rider's commands that are still to be sent. */
async function findWaiting(): Promise<readonly QueuedCommand[]> {
  const rider = getSessionRiderId();
  await outboxEntries.restore();
  return outboxEntries.all().filter((entry) => entry.rider === rider && isWaiting(entry));
}

async function sendRemaining(): Promise<void> {
  const names = new Set((await findWaiting()).map(queueOf));
  await Promise.all([...names].map(sendQueue));
}

/** Sends the commands of a queue one after the other, until it is empty or their rider signs out. */
function sendQueue(name: string): Promise<void> {
  const existing = queues.get(name);
  if (existing) {
    // A new command is a reason to try again now.
    existing.retryNow();
    return existing.sending;
  }
  const queue: Queue = { retryNow() {}, sending: Promise.resolve() };
  queues.set(name, queue);
  queue.sending = sendAll(name, queue);
  return queue.sending;
}

/**
 * Not `withRetries`: a rider may replace or delete a command while it waits, so each try sends what is first by then.
 */
async function sendAll(name: string, queue: Queue): Promise<void> {
  const inQueue = () => outboxEntries.all().filter((entry) => isWaiting(entry) && queueOf(entry) === name);
  let lastAccepted: Accepted | undefined;
  let retries = 0;
  for (let [entry] = inQueue(); entry; [entry] = inQueue()) {
    try {
      lastAccepted = await post(entry, lastAccepted);
      retries = 0;
      handleResponse(entry, lastAccepted.result);
    } catch (error) {
      // The server may have executed it nevertheless.
      lastAccepted = undefined;
      if (error instanceof SessionEnded) {
        for (const { command } of inQueue()) takeCaller(command.id)?.reject(error);
        break;
      }
      if (!isUnconfirmed(entry.command.id)) mark(entry, { isUnposted: true });
      if (isOutcomeUnknown(error)) {
        await waitBeforeRetry(retries, (retryNow) => {
          queue.retryNow = retryNow;
        });
        retries += 1;
      } else {
        handleRefusal(entry, error);
      }
    }
  }
  queues.delete(name);
}

/** The command that the server accepted last. */
interface Accepted {
  readonly content: string;
  readonly result: ActionResult;
}

async function post(entry: QueuedCommand, lastAccepted: Accepted | undefined): Promise<Accepted> {
  const { command, rider } = entry;
  assertSameRider(rider);
  const { type, data } = command.action;
  const content = JSON.stringify([type, data]);
  // The rider has returned to the choice that the server has already.
  if (ruleOf(entry)?.isState && content === lastAccepted?.content) return lastAccepted;
  inFlight.add(command.id);
  try {
    if (entry.isUnposted && reachability.isConnected()) {
      mark(entry, { isUnposted: undefined });
      await outboxEntries.whenStored();
      assertSameRider(rider);
    }
    return { content, result: await postCommand(command) };
  } catch (error) {
    if (ruleOf(entry)?.isDeletion && isAlreadyGone(error)) return { content, result: { id: command.id } };
    throw error;
  } finally {
    inFlight.delete(command.id);
  }
}

function handleResponse(entry: QueuedCommand, result: ActionResult): void {
  const { id } = entry.command;
  // Taken first, because `remove` rejects a caller that still waits.
  const caller = takeCaller(id);
  if (ruleOf(entry)?.staysUntilShown) mark(entry, { deliveredAt: Date.now() });
  else outbox.remove(id);
  caller?.resolve(result);
  acceptances.notify(entry.command);
}

function handleRefusal(entry: QueuedCommand, error: unknown): void {
  const { id, action } = entry.command;
  reportFailedAction(error, action);
  const caller = takeCaller(id);
  const wasRemoved = !outboxEntries.all().some((other) => other.command.id === id);
  if (ruleOf(entry)?.isWritten) mark(entry, { isRefused: true });
  else outbox.remove(id);
  if (caller) caller.reject(error);
  // The rider needs no message about something that they have deleted meanwhile.
  else if (!wasRemoved) notifyRefusal(error);
}

/** Finds the entry by its id, since another tab may have replaced it. */
function mark({ command: { id } }: QueuedCommand, state: Partial<QueuedCommand>): void {
  outboxEntries.change(
    outboxEntries.all().map((other) => (other.command.id === id ? { ...other, ...state } : other)),
  );
}
