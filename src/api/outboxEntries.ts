import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Command } from './command';

/** Something that a rider wrote or chose and that the server has not answered yet. */
export interface QueuedCommand {
  readonly rider: string;
  readonly command: Command;
  /** The server has refused it. Only what the rider wrote is kept after that. */
  readonly isRefused?: true;
  /** The server has it, but no screen has received it from there yet. */
  readonly isAnswered?: true;
}

const STORED = 'outbox';

/** The entries of all riders of this device, oldest first. Each change makes a new list. */
let entries: readonly QueuedCommand[] = [];
let reading: Promise<void> | undefined;
const listeners = new Set<() => void>();

/** The content of the outbox, in memory and on the device. */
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

  /** Returns the unsubscribe function. */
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

/** In browsers this finishes before the next event, so it also works while the page is closing. */
async function write(): Promise<void> {
  try {
    // Reads the entries of an earlier run first, because this would overwrite them.
    await outboxEntries.restore();
    await keyValueStore.set(STORED, JSON.stringify(entries.filter(({ isAnswered }) => !isAnswered)));
  } catch (error) {
    // The next change writes everything again.
    logger.warn(error);
  }
}
