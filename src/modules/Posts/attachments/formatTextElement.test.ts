/*
 * Checks that valid times are formatted, while unreadable ones fall back to their own text or to
 * nothing.
 */
import type { TextElement } from '@/model/records/attachment';
import { formatTextElement } from './formatTextElement';

// `Date` counts months from 0, so 4 is May. Neither of the first two values has a time zone, so
// both are local times and expect the same text.
test.each<[unknown, unknown, string]>([
  ['time', new Date(2027, 4, 3, 9, 30).getTime(), 'May 3, 2027, 9:30 AM'],
  ['time', '2027-05-03T09:30:00', 'May 3, 2027, 9:30 AM'],
  ['time', 'next Sunday', 'next Sunday'],
  ['time', Number.NaN, ''],
  ['time', null, ''],
  ['plaintext', 'Sunday ride', 'Sunday ride'],
])('%s %j', (as, value, text) => {
  expect(formatTextElement({ as, value } as TextElement)).toBe(text);
});
