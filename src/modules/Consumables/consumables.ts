import type { Consumable } from '@/model/records';

/** The tooltips and popups that the rider has not seen yet, the most urgent first. */
export interface Consumables {
  /** May be shown now: one for each part of the application. */
  readonly available: readonly Consumable[];
  /** Each waits until the available one of the same part was seen. */
  readonly pending: readonly Consumable[];
}

const MOST = 8;

/** Limits the total, as riders will not see more than the most urgent ones. */
export function limitTotalAvailable(all: readonly Consumable[]): Consumables {
  const chosen = [...all].sort((one, other) => other.priority - one.priority).slice(0, MOST);
  const isFirst = (consumable: Consumable) =>
    chosen.find(({ key }) => getPrefix(key) === getPrefix(consumable.key)) === consumable;
  return { available: chosen.filter(isFirst), pending: chosen.filter((consumable) => !isFirst(consumable)) };
}

/** Replaces the one that was seen by the next one of the same part. */
export function see({ available, pending }: Consumables, seen: string): Consumables {
  const left = available.filter(({ key }) => key !== seen);
  // Two quick touches may close the same one twice.
  if (left.length === available.length) return { available, pending };
  const next = pending.find(({ key }) => getPrefix(key) === getPrefix(seen));
  return {
    available: next ? [...left, next] : left,
    pending: pending.filter((consumable) => consumable !== next),
  };
}

/** "feed-screen" of "feed-screen/compose" */
const getPrefix = (key: string) => key.split('/')[0];
