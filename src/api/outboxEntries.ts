import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import { createListeners } from '@/platform/listeners';
import { createObservable } from '@/platform/observable';
import { onStoredByOtherTab } from '@/platform/otherTabs';
import { type ActionEnvelope, markAsUnconfirmed } from './command';

/** Something that a rider wrote or chose and that the server has not confirmed yet. */
export interface QueuedCommand {
  readonly rider: string;
  readonly command: ActionEnvelope;
  /** The server has refused it. Only what the rider wrote is kept after that. */
  readonly isRefused?: true;
  /** When the server has accepted it. It stays here until a screen has received it from there. */
  readonly deliveredAt?: number;
  /**
   * The server can't have it: it was not posted yet, or turned away each time. This is for the next run, since the
   * application may end during any request. What is posted at once is stored without it, and so needs no second write.
   */
  readonly isUnposted?: true;
}

const STORAGE_KEY = 'outbox';

/** The entries of all riders of this device, oldest first. Each change makes a new list. */
const entries = createObservable<readonly QueuedCommand[]>([]);
/** The ids of all commands that were in the outbox during this run. */
const knownIds = new Set<string>();
/** The ids of the stored commands, as of the last time that this run has read or written them. */
let storedIds: ReadonlySet<string> = new Set();
let latestWrite = Promise.resolve();
const removals = createListeners<[removed: QueuedCommand]>();

/** The content of the outbox, in memory and on the device. */
export const outboxEntries = {
  all: entries.get,
  subscribe: entries.subscribe,

  change(next: readonly QueuedCommand[]): void {
    for (const { command } of next) knownIds.add(command.id);
    entries.set(next);
    latestWrite = write();
  },

  /** Resolves when the latest change is on the device. */
  whenStored: (): Promise<void> => latestWrite,

  /** Adds the stored commands of an earlier run, or of another tab of the browser. */
  async restore(): Promise<void> {
    try {
      const others = (await readStored()).filter(isNewToThisRun);
      for (const { command, isUnposted } of others) if (!isUnposted) markAsUnconfirmed(command.id);
      if (others.length > 0) outboxEntries.change([...others, ...entries.get()].sort(byAge));
    } catch (error) {
      // They stay on the device.
      logger.warn(error);
    }
  },

  /** Calls `listener` for each command that another tab of the browser has removed: it was sent or deleted there. */
  onRemovedByOtherTab: removals.subscribe,
};

onStoredByOtherTab(STORAGE_KEY, () => void followOtherTab());

/** Takes over which commands the server has refused, and which of those the rider has sent again. */
async function followOtherTab(): Promise<void> {
  const stored = new Map((await readStored()).map((entry) => [entry.command.id, entry]));
  entries.set(
    entries.get().map((entry) => {
      const other = stored.get(entry.command.id);
      return other && other.isRefused !== entry.isRefused ? other : entry;
    }),
  );
}

const byAge = (one: QueuedCommand, other: QueuedCommand) =>
  one.command.action.createdAt - other.command.action.createdAt;

/** Whether the entry was never in the outbox during this run. */
const isNewToThisRun = ({ command }: QueuedCommand) => !knownIds.has(command.id);

const idsOf = (list: readonly QueuedCommand[]) => new Set(list.map(({ command }) => command.id));

/** Rejects when the storage can't be read. Invalid data counts as nothing, since it stays invalid. */
async function readStored(): Promise<readonly QueuedCommand[]> {
  const storedBefore = storedIds;
  const text = await keyValueStore.get(STORAGE_KEY);
  if (text === null) return [];
  try {
    const stored: readonly QueuedCommand[] = JSON.parse(text);
    storedIds = idsOf(stored);
    forgetRemoved(storedBefore, storedIds);
    return stored;
  } catch (error) {
    logger.warn(error);
    return [];
  }
}

/** Forgets what another tab has removed from the storage. Otherwise this tab would send and store it again. */
function forgetRemoved(before: ReadonlySet<string>, now: ReadonlySet<string>): void {
  const all = entries.get();
  const removed = all.filter(
    ({ command: { id }, deliveredAt }) => !deliveredAt && before.has(id) && !now.has(id),
  );
  if (removed.length === 0) return;
  entries.set(all.filter((entry) => !removed.includes(entry)));
  for (const entry of removed) removals.notify(entry);
}

/** In browsers this finishes before the next event, so it also works while the page is closing. */
async function write(): Promise<void> {
  try {
    const stored = await readStored();
    // Keeps what is stored from an earlier run and not restored yet, and what another tab has stored since.
    const merged = [
      ...stored.filter(isNewToThisRun),
      ...entries.get().filter(({ deliveredAt }) => !deliveredAt),
    ];
    await keyValueStore.set(STORAGE_KEY, JSON.stringify(merged));
    storedIds = idsOf(merged);
  } catch (error) {
    // The next change writes everything again.
    logger.warn(error);
  }
}
