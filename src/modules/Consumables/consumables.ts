import type { Consumable } from '@/model/records';

const MOST = 8;

/** The hints that have a chance to be seen, the most urgent first. */
export const mostUrgent = (consumables: readonly Consumable[]): readonly Consumable[] =>
  [...consumables].sort((one, other) => other.priority - one.priority).slice(0, MOST);

/** Each part of the application has one hint at a time: the next one waits until the rider has seen that. */
export const availableNow = (consumables: readonly Consumable[]): readonly Consumable[] =>
  consumables.filter(
    (consumable) => consumables.find((other) => partOf(other) === partOf(consumable)) === consumable,
  );

/** "feed-screen" of "feed-screen/compose" */
const partOf = ({ key }: Consumable) => key.split('/')[0];
