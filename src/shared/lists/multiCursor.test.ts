/*
 * Checks how the cursors of one or several sources become numeric times and the parameters for the
 * next page.
 */
import { toMultiCursor } from './multiCursor';

const DAY = 86_400_000;
const newest = 100 * DAY;

test.each([
  ['of new posts', `${newest}`, ['global:new', 'near', 'ended']],
  ['of new posts, which has ended', '', ['global:new', 'near', 'far', 'ended']],
])('sources that are far behind the one %s are not requested yet', (_, after, requested) => {
  // 44 days behind is within the configured limit and 46 is beyond it. Without a time for new
  // posts nothing is compared, so 'far' is requested too.
  const cursor = toMultiCursor([
    { feedKey: 'global:new', before: '300', after, limit: 20 },
    { feedKey: 'near', before: '400', after: `${newest - 44 * DAY}`, limit: 5 },
    { feedKey: 'far', after: newest - 46 * DAY },
    { feedKey: 'ended', after: '' },
  ]);
  expect(cursor.toAfterApiOptions()).toEqual({
    cursor: requested.map((feedKey) => expect.objectContaining({ feedKey })),
  });
  // 'far' still sets the oldest time, even in the case that leaves it out of the request.
  expect([cursor.toBefore(), cursor.toAfter()]).toEqual([400, newest - 46 * DAY]);
});

test('times of a single cursor are numbers, and an empty one counts as missing', () => {
  const cursor = toMultiCursor({ before: '5', after: '' });
  expect([cursor.toBefore(), cursor.hasAfter(), cursor.hasPrevious()]).toEqual([5, false, undefined]);
  expect(cursor.toAfterApiOptions()).toEqual({ after: '' });
});
