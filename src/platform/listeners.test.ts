/*
 * Checks what happens to the set of listeners when one of them changes it during a notification.
 */
import { createListeners } from './listeners';

test('listeners come and go while they are notified, and one that is subscribed twice leaves once', () => {
  const { subscribe, notify } = createListeners<[round: number]>();
  const calls: string[] = [];
  const call = (name: string) => (round: number) => calls.push(`${name}${round}`);
  const twice = call('twice');
  subscribe((round) => {
    calls.push(`first${round}`);
    removeOther();
    removeTwice();
    if (round === 1) subscribe(call('new'));
  });
  const removeOther = subscribe(call('other'));
  const removeTwice = subscribe(twice);
  subscribe(twice);
  // "other" is removed before its turn, one of the two "twice" stays, and "new" waits for round 2.
  notify(1);
  notify(2);
  expect(calls).toEqual(['first1', 'twice1', 'first2', 'twice2', 'new2']);
});
