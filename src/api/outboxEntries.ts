import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Command } from './command';

/** Something that a rider wrote or chose, and that the server has not answered yet. */
export interface QueuedCommand {
  readonly rider: string;
  readonly command: Command;
  /** The server did not take it. Only what the rider wrote stays then. */
  readonly isRefused?: true;
  /** The server has it, and no screen has seen it there yet. */
  readonly isAnswered?: true;
}

const STORED = 'outbox';

/** Of all riders of this device, oldest first. A new list at each change. */
let entries: readonly QueuedCommand[] = [];
let reading: Promise<void> | undefined;
const listeners = new Set<() => void>();

/** What is in the outbox, here and on the device. */
export const outboxEntries = {
  all: () => entries,

  change(next: readonly QueuedCommand[]): void {
    entries = next;
    void write();
    for (const listener of listeners) listener();
  },

  /** Adds what an earlier run has left. */
  restore(): Promise<void> {
    reading ??= read();
    return reading;
  },

  /** Returns what ends the listening. */
  listen(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

async function read(): Promise<void> {
  try {
    const earlier = JSON.parse((await keyValueStore.get(STORED)) ?? '[]') as readonly QueuedCommand[];
    const isNew = ({ command }: QueuedCommand) => !entries.some((entry) => entry.command.id === command.id);
    outboxEntries.change([...earlier.filter(isNew), ...entries]);
  } catch (error) {
    logger.warn(error);
  }
}

/** In browsers this is over before anything else happens, as it must be when the page is closing. */
async function write(): Promise<void> {
  try {
    // What an earlier run has left must not be written over.
    await outboxEntries.restore();
    await keyValueStore.set(STORED, JSON.stringify(entries.filter(({ isAnswered }) => !isAnswered)));
  } catch (error) {
    // The next change writes everything again.
    logger.warn(error);
  }
}
