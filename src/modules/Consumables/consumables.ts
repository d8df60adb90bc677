import type { Consumable } from '@/model/records';

/** What the rider has not seen yet, the most urgent first. */
export interface Consumables {
  /** What may show now: one for each part of the application. */
  readonly available: readonly Consumable[];
  /** Each waits until the rider has seen that of its part. */
  readonly pending: readonly Consumable[];
}

const MOST = 8;

/** Only the most urgent ones have a chance to be seen. */
export function limitTotalAvailable(all: readonly Consumable[]): Consumables {
  const chosen = [...all].sort((one, other) => other.priority - one.priority).slice(0, MOST);
  const isFirst = (consumable: Consumable) =>
    chosen.find(({ key }) => getPrefix(key) === getPrefix(consumable.key)) === consumable;
  return { available: chosen.filter(isFirst), pending: chosen.filter((consumable) => !isFirst(consumable)) };
}

/** The next one of the same part takes the place of the one that the rider has seen. */
export function see({ available, pending }: Consumables, seen: string): Consumables {
  const left = available.filter(({ key }) => key !== seen);
  // Two touches may close one and the same.
  if (left.length === available.length) return { available, pending };
  const next = pending.find(({ key }) => getPrefix(key) === getPrefix(seen));
  return {
    available: next ? [...left, next] : left,
    pending: pending.filter((consumable) => consumable !== next),
  };
}

/** "feed-screen" of "feed-screen/compose" */
const getPrefix = (key: string) => key.split('/')[0];
