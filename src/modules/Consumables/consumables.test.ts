import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { availableNow, mostUrgent } from './consumables';

const hint = (key: string, priority: number): Consumable => ({
  key,
  priority,
  type: ConsumableType.TOOLTIP,
  data: { text: key },
});
const keys = (consumables: readonly Consumable[]) => consumables.map(({ key }) => key);

test('a screen has one hint at a time, the most urgent first', () => {
  const consumables = mostUrgent([
    hint('clubs-screen/onboarding', 1),
    hint('feed-screen/filter-feed', 2),
    hint('feed-screen/onboarding', 3),
  ]);
  expect(keys(availableNow(consumables))).toEqual(['feed-screen/onboarding', 'clubs-screen/onboarding']);
  expect(keys(availableNow(consumables.slice(1)))).toEqual([
    'feed-screen/filter-feed',
    'clubs-screen/onboarding',
  ]);
});

test('of ten hints the two least urgent are never shown', () => {
  const ten = Array.from({ length: 10 }, (_, priority) => hint(`screen${priority}/hint`, priority));
  expect(keys(mostUrgent(ten))).not.toContain('screen1/hint');
  expect(availableNow(mostUrgent(ten))).toHaveLength(8);
});
