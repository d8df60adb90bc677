/*
 * Checks how events are grouped into columns and into months, with each event reduced to a letter
 * so that a group reads as a short string.
 */
import type { Event } from '@/model/records';
import { toColumns } from './HorizontalEventsView';
import { byMonth } from './PastEventsList';

/**
 * The cast is enough because the grouping reads only these two fields.
 */
const event = (id: string, end: Date) => ({ id, endDate: end.getTime() }) as Event;
const ids = (events: readonly Event[]) => events.map(({ id }) => id).join('');

test('up to four events are in one row, more of them in two', () => {
  const shown = (letters: string) => toColumns([...letters].map((id) => event(id, new Date()))).map(ids);
  expect(shown('')).toEqual([]);
  expect(shown('abcd')).toEqual(['a', 'b', 'c', 'd']);
  expect(shown('abcde')).toEqual(['ab', 'cd', 'e']);
});

test('past events are in pairs below their month, the newest month first', () => {
  // Months count from 0, so 2 is March. The April event stands between March ones to show that
  // months are collected and sorted.
  const events = [
    event('a', new Date(2026, 2, 28, 23, 59)),
    event('b', new Date(2026, 3, 1)),
    event('c', new Date(2026, 2, 3)),
    event('d', new Date(2026, 2, 1)),
    event('e', new Date(2025, 11, 31)),
  ];
  expect(byMonth(events).map((row) => ('month' in row ? row.month : ids(row.events)))).toEqual([
    'April 2026',
    'b',
    'March 2026',
    'ac',
    'd',
    'December 2025',
    'e',
  ]);
});
