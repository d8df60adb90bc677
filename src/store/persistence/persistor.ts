import type { Store } from '@reduxjs/toolkit';
import { logger } from '@/core/logger';
import { appState } from '@/platform/appState';
import type { RootState } from '@/store/state';
import { type Entry, entriesOf, type SliceFields } from './entries';
import { layers } from './layers';
import { restore } from './restore';

/** Keeps a few slices on the device, so that they outlive the application's run. */
export interface Persistor {
  /** Writes what changes, from now on. This is how it starts. */
  persist(): void;
  /** Nothing is written until `persist`. */
  pause(): void;
  /** Deletes everything that is stored. */
  purge(): Promise<void>;
  /** Writes what has changed without waiting for the end of the turn. */
  flush(): Promise<void>;
  isRestored(): boolean;
  /** Returns what ends the listening. */
  onRestored(listener: () => void): () => void;
}

/** So long a failed write waits until it is tried again: twice as long each time, up to the longest. */
const FIRST_RETRY_MS = 1_000;
const LONGEST_RETRY_MS = 60_000;

const plans = layers.map((layer) => ({ slice: layer.slice, entries: entriesOf(layer) }));

/** Restores the store at once. A store that refuses or holds nonsense never keeps the application from starting. */
export function createPersistor(store: Store<RootState>): Persistor {
  const listeners = new Set<() => void>();
  /** What the device is known to hold, by entry; `null` for nothing. */
  const stored = new Map<string, string | null>();
  /** The slices as they were last written, or as that failed. */
  const written = new Map<keyof RootState, unknown>();
  let retry: ReturnType<typeof setTimeout> | undefined;
  let retryMs = FIRST_RETRY_MS;
  let isRestored = false;
  let isPaused = false;
  let isScheduled = false;
  let isInBackground = false;

  /** One thing after the other: no entry is ever written twice at once, or while it is read or deleted. */
  let work = restoreAll();
  const enqueue = (task: () => Promise<void>): Promise<void> => {
    work = work.then(task);
    return work;
  };

  store.subscribe(schedule);
  appState.listen((state) => {
    isInBackground = state === 'background';
    schedule();
  });

  return {
    persist() {
      isPaused = false;
      schedule();
    },
    pause() {
      isPaused = true;
    },
    purge: () => enqueue(purgeAll),
    flush: () => enqueue(writeChanges),
    isRestored: () => isRestored,
    onRestored(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };

  async function restoreAll(): Promise<void> {
    const slices = await Promise.all(
      plans.map(async ({ slice, entries }) => [slice, await readLayer(entries)] as const),
    );
    const found = slices.filter(([, fields]) => fields);
    if (found.length > 0) store.dispatch(restore(Object.fromEntries(found)));
    isRestored = true;
    for (const listener of listeners) listener();
    schedule();
  }

  async function readLayer(entries: readonly Entry[]): Promise<SliceFields | undefined> {
    const [open, ...secrets] = await Promise.all(entries.map(readEntry));
    // iOS keeps secrets when the application is deleted, and a backup brings back everything but them. What then is
    // left of a session is of no use; the next write clears it away.
    if (!open || (secrets.length > 0 && !secrets.some(Boolean))) return undefined;
    return Object.assign({}, open, ...secrets);
  }

  async function readEntry({ name, store: device, toFields }: Entry): Promise<SliceFields | undefined> {
    try {
      const text = await device.get(name);
      stored.set(name, text);
      return text === null ? undefined : toFields(text);
    } catch (error) {
      logger.tag(`stored ${name}`).warn(error);
      return undefined;
    }
  }

  /** Many actions come in one turn; they make one write. */
  function schedule(): void {
    if (isPaused || !isRestored || !plans.some(hasChanged)) return;
    // Android stops all timers there, and may end the application.
    if (isInBackground) return void enqueue(writeChanges);
    if (isScheduled) return;
    isScheduled = true;
    setTimeout(() => {
      isScheduled = false;
      void enqueue(writeChanges);
    }, 0);
  }

  function hasChanged({ slice }: (typeof plans)[number]): boolean {
    return written.get(slice) !== store.getState()[slice];
  }

  async function writeChanges(): Promise<void> {
    for (const plan of plans.filter(hasChanged)) {
      const slice = store.getState()[plan.slice];
      for (const { name, store: device, toText } of plan.entries) {
        const text = toText(slice as unknown as SliceFields);
        if (text === stored.get(name)) continue;
        if (isPaused) return;
        await change(name, text, () => (text === null ? device.remove(name) : device.set(name, text)));
      }
      written.set(plan.slice, slice);
    }
    retryFailures();
  }

  /** Writes again what failed. The rider may change nothing more, and would lose it when the application ends. */
  function retryFailures(): void {
    if (plans.every(({ entries }) => entries.every(({ name }) => stored.has(name)))) {
      retryMs = FIRST_RETRY_MS;
      return;
    }
    if (retry) return;
    retry = setTimeout(() => {
      retry = undefined;
      written.clear();
      schedule();
    }, retryMs);
    retryMs = Math.min(2 * retryMs, LONGEST_RETRY_MS);
  }

  async function purgeAll(): Promise<void> {
    written.clear();
    const entries = plans.flatMap((plan) => plan.entries);
    await Promise.all(
      entries.map(({ name, store: device }) => change(name, null, () => device.remove(name))),
    );
  }

  async function change(name: string, text: string | null, write: () => Promise<void>): Promise<void> {
    // Until it has worked out, nobody knows what the entry holds.
    stored.delete(name);
    try {
      await write();
      stored.set(name, text);
    } catch (error) {
      logger.log('Persist write failed');
      logger.tag(`stored ${name}`).warn(error);
    }
  }
}
