/*
 * Checks how the server's list is split into available and pending consumables, and how a seen one
 * is replaced. The helpers build tooltips from a key and a priority and reduce the results to
 * keys, so that the expectations show the order.
 */
import { ConsumableType } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { limitTotalAvailable, replaceSeen } from './consumables';

const tooltip = (key: string, priority: number): Consumable => ({
  key,
  priority,
  type: ConsumableType.TOOLTIP,
  data: { text: key },
});
const keys = (consumables: readonly Consumable[]) => consumables.map(({ key }) => key);

test('a screen has one tooltip at a time: the next one is available when the rider has seen it', () => {
  // By priority the order is 3, 2, 1, 1. The filter tooltip and the compose tooltip wait, as the
  // feed already has its first.
  const initial = limitTotalAvailable([
    tooltip('clubs-screen/onboarding', 1),
    tooltip('feed-screen/filter-feed', 2),
    tooltip('feed-screen/onboarding', 3),
    tooltip('feed-screen/compose', 1),
  ]);
  expect(keys(initial.available)).toEqual(['feed-screen/onboarding', 'clubs-screen/onboarding']);

  // The successor goes to the end of the list, behind the clubs tooltip, although its priority is
  // higher.
  const next = replaceSeen(initial, 'feed-screen/onboarding');
  expect(keys(next.available)).toEqual(['clubs-screen/onboarding', 'feed-screen/filter-feed']);
  expect(keys(next.pending)).toEqual(['feed-screen/compose']);
  expect(replaceSeen(next, 'feed-screen/onboarding')).toEqual(next);
});

test('of ten tooltips the two least urgent are never shown', () => {
  // Each has a prefix of its own, so only the limit of eight applies: priorities 9 to 2 remain.
  const ten = Array.from({ length: 10 }, (_, priority) => tooltip(`screen${priority}/tooltip`, priority));
  const { available, pending } = limitTotalAvailable(ten);
  expect(keys(available)).toEqual(keys(ten.slice(2).reverse()));
  expect(pending).toEqual([]);
});
