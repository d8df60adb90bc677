import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { limitTotalAvailable, see } from './consumables';

const hint = (key: string, priority: number): Consumable => ({
  key,
  priority,
  type: ConsumableType.TOOLTIP,
  data: { text: key },
});
const keys = (consumables: readonly Consumable[]) => consumables.map(({ key }) => key);

test('a screen has one hint at a time: the next one comes when the rider has seen it', () => {
  const atFirst = limitTotalAvailable([
    hint('clubs-screen/onboarding', 1),
    hint('feed-screen/filter-feed', 2),
    hint('feed-screen/onboarding', 3),
    hint('feed-screen/compose', 1),
  ]);
  expect(keys(atFirst.available)).toEqual(['feed-screen/onboarding', 'clubs-screen/onboarding']);

  const then = see(atFirst, 'feed-screen/onboarding');
  expect(keys(then.available)).toEqual(['clubs-screen/onboarding', 'feed-screen/filter-feed']);
  expect(keys(then.pending)).toEqual(['feed-screen/compose']);
  expect(see(then, 'feed-screen/onboarding')).toEqual(then);
});

test('of ten hints the two least urgent are never shown', () => {
  const ten = Array.from({ length: 10 }, (_, priority) => hint(`screen${priority}/hint`, priority));
  const { available, pending } = limitTotalAvailable(ten);
  expect(keys(available)).toEqual(keys(ten.slice(2).reverse()));
  expect(pending).toEqual([]);
});
