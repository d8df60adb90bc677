import type { Store } from '@reduxjs/toolkit';
import { logger } from '@/core/logger';
import { appState } from '@/platform/appState';
import { createObservable } from '@/platform/observable';
import { onStoredByOtherTab } from '@/platform/otherTabs';
import type { RootState } from '@/store/state';
import { type Entry, type SliceFields, storageEntriesOf } from './entries';
import { persistedSlices } from './persistedSlices';
import { restore } from './restore';

/** Stores some slices on the device, so that they survive a restart. */
export interface Persistor {
  /** Writes changes from now on. It also does so from the start, until `pause`. */
  persist(): void;
  /** Nothing is written until `persist`. */
  pause(): void;
  /** Deletes everything that is stored, except what outlives a logout. */
  purge(): Promise<void>;
  /** Writes all changes now. */
  flush(): Promise<void>;
  isRestored(): boolean;
  /** Whether all that was stored at the start could be read. */
  isComplete(): boolean;
  /** Returns the unsubscribe function. */
  onRestored(listener: () => void): () => void;
}

/** The delay before a failed write is retried. It doubles with each failure, up to the longest. */
const FIRST_RETRY_MS = 1_000;
const LONGEST_RETRY_MS = 60_000;

/** Each persisted slice with its entries in the device's storage. */
const plans = persistedSlices.map((persisted) => ({ ...persisted, entries: storageEntriesOf(persisted) }));
type Plan = (typeof plans)[number];

/**
 * Begins to restore the state at once. Storage that fails or contains invalid data never keeps the application from
 * starting.
 */
export function createPersistor(store: Store<RootState>): Persistor {
  const isRestored = createObservable(false);
  /** What each entry contains, as far as it is known; `null` for nothing. */
  const stored = new Map<string, string | null>();
  /** The slices as of the last write, whether it succeeded or failed. */
  const written = new Map<keyof RootState, unknown>();
  /** The slices of which an entry could not be read. */
  const unreadable = new Set<keyof RootState>();
  let retry: ReturnType<typeof setTimeout> | undefined;
  let retryMs = FIRST_RETRY_MS;
  let isPaused = false;
  let isScheduled = false;
  let isInBackground = false;

  /** Reads, writes and deletions run one after the other, so that no two touch the same entry at once. */
  let work = restoreAll();
  const enqueue = (task: () => Promise<void>): Promise<void> => {
    work = work.then(task);
    return work;
  };

  // From the start: a change that is missed would be overwritten by this tab.
  for (const plan of plans)
    if (plan.isSharedByTabs) onStoredByOtherTab(plan.slice, () => void enqueue(() => restoreSlice(plan)));
  store.subscribe(schedule);
  appState.subscribe((state) => {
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
    isRestored: isRestored.get,
    isComplete: () => unreadable.size === 0,
    onRestored: isRestored.subscribe,
  };

  async function restoreAll(): Promise<void> {
    const slices = await Promise.all(plans.map(async (plan) => [plan.slice, await readSlice(plan)] as const));
    const restored = slices.filter(([, fields]) => fields);
    if (restored.length > 0) store.dispatch(restore(Object.fromEntries(restored)));
    for (const plan of plans) if (unreadable.has(plan.slice)) treatAsStored(plan);
    isRestored.set(true);
    schedule();
  }

  /** Restores what another tab has stored. It is not written back, which could undo the tab's next change. */
  async function restoreSlice(plan: Plan): Promise<void> {
    const fields = await readSlice(plan);
    if (fields) store.dispatch(restore({ [plan.slice]: fields }, true));
  }

  async function readSlice({ slice, entries }: Plan): Promise<SliceFields | undefined> {
    const read = (entry: Entry) =>
      readEntry(entry).catch((error) => {
        logger.tag(`stored ${entry.name}`).warn(error);
        unreadable.add(slice);
        return undefined;
      });
    const [plain, ...secrets] = await Promise.all(entries.map(read));
    // iOS keeps the secure store when the application is deleted, and a backup restores everything but the secure
    // store. One half of a session is useless; the next write removes it.
    if (!plain || (secrets.length > 0 && !secrets.some(Boolean))) return undefined;
    return Object.assign({}, plain, ...secrets);
  }

  /** Rejects when the entry can't be read. One with invalid data counts as missing, since it stays invalid. */
  async function readEntry({ name, store: storage, toFields }: Entry): Promise<SliceFields | undefined> {
    const text = await storage.get(name);
    stored.set(name, text);
    try {
      return text === null ? undefined : toFields(text);
    } catch (error) {
      logger.tag(`stored ${name}`).warn(error);
      return undefined;
    }
  }

  /**
   * A slice that could not be read has its initial state. Treats that as stored, so that the entries are overwritten
   * only after a change: until then the next start may still be able to read them.
   */
  function treatAsStored({ slice, entries }: Plan): void {
    const initial = store.getState()[slice] as unknown as SliceFields;
    for (const { name, toText } of entries) stored.set(name, toText(initial));
  }

  /** Collects the changes of many actions into one write. */
  function schedule(): void {
    if (isPaused || !isRestored.get() || !plans.some(hasChanged)) return;
    // In the background Android stops all timers, and may end the application.
    if (isInBackground) return void enqueue(writeChanges);
    if (isScheduled) return;
    isScheduled = true;
    setTimeout(() => {
      isScheduled = false;
      void enqueue(writeChanges);
    }, 0);
  }

  function hasChanged({ slice }: Plan): boolean {
    return written.get(slice) !== store.getState()[slice];
  }

  async function writeChanges(): Promise<void> {
    for (const plan of plans.filter(hasChanged)) {
      const slice = store.getState()[plan.slice];
      for (const { name, store: storage, toText } of plan.entries) {
        const text = toText(slice as unknown as SliceFields);
        if (text === stored.get(name)) continue;
        if (isPaused) return;
        await updateEntry(name, text, () => (text === null ? storage.remove(name) : storage.set(name, text)));
      }
      written.set(plan.slice, slice);
    }
    retryFailures();
  }

  /** Retries failed writes. Without this they would wait for the next change, which may never come. */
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
    const entries = plans.filter((plan) => !plan.outlivesLogout).flatMap((plan) => plan.entries);
    await Promise.all(
      entries.map(({ name, store: storage }) => updateEntry(name, null, () => storage.remove(name))),
    );
  }

  async function updateEntry(name: string, text: string | null, write: () => Promise<void>): Promise<void> {
    // Until the write has succeeded, the content of the entry is unknown.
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
