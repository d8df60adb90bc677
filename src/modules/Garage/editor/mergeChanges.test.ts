/*
 * Runs mergeChanges on small products that share one starting version, first with changes from
 * another device alone, then with changes from both sides, and compares the whole result.
 */
import type { Gear } from '@/model/records';
import { mergeChanges } from './mergeChanges';

const photo = (key: string, more = {}) => ({ key, url: null, ...more });
const gloves = (media: object[], more = {}) =>
  ({ name: 'Gloves', description: 'Warm', mediaGallery: { media }, ...more }) as unknown as Gear;
const initial = gloves([photo('a'), photo('b')]);

// In the second row b goes because the form dropped it, c stays because the form never had it, and
// the failed d goes.
test.each([
  [
    'what another device has changed',
    initial,
    gloves([], { name: 'Mittens' }),
    gloves([], { name: 'Mittens' }),
  ],
  [
    'what the rider has changed',
    gloves([photo('a', { caption: 'New' })], { name: 'Mine' }),
    gloves([photo('a', { url: 'sent' }), photo('b'), photo('c'), photo('d', { uploadStatus: 'failed' })], {
      name: 'Theirs',
    }),
    gloves([photo('a', { url: 'sent', caption: 'New' }), photo('c')], { name: 'Mine' }),
  ],
])('saving a form keeps %s', (_, edited, current, expected) => {
  expect(mergeChanges(initial, edited, current)).toEqual(expected);
});
