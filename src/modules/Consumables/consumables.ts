import type { Consumable } from '@/model/records';

/** The tooltips and popups that the rider has not seen yet, the most urgent first. */
export interface Consumables {
  /** May be shown now: one for each part of the application. */
  readonly available: readonly Consumable[];
  /** Each waits until the available one of the same part was seen. */
  readonly pending: readonly Consumable[];
}

const MAX_TOTAL = 8;

/** Limits the total, as riders will not see more than the most urgent ones. */
export function limitTotalAvailable(all: readonly Consumable[]): Consumables {
  const mostUrgent = [...all].sort((a, b) => b.priority - a.priority).slice(0, MAX_TOTAL);
  const isFirst = (consumable: Consumable) =>
    mostUrgent.find(({ key }) => getPrefix(key) === getPrefix(consumable.key)) === consumable;
  return {
    available: mostUrgent.filter(isFirst),
    pending: mostUrgent.filter((consumable) => !isFirst(consumable)),
  };
}

/** Replaces the one that was seen by the next one of the same part. */
export function replaceSeen({ available, pending }: Consumables, seen: string): Consumables {
  const remaining = available.filter(({ key }) => key !== seen);
  // Two quick touches may close the same one twice.
  if (remaining.length === available.length) return { available, pending };
  const next = pending.find(({ key }) => getPrefix(key) === getPrefix(seen));
  return {
    available: next ? [...remaining, next] : remaining,
    pending: pending.filter((consumable) => consumable !== next),
  };
}

/** "feed-screen" of "feed-screen/compose" */
const getPrefix = (key: string) => key.split('/')[0];
