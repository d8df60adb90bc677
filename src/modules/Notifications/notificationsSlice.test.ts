/*
 * Runs short series of actions through the reducer and compares the resulting keys, cursors and
 * suppressor.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { actionCreators as act, notificationsReducer } from './notificationsSlice';

const reducer = notificationsReducer as Reducer;
const first = act.appendKeys(['3', '2'], { before: 'top', after: 'end' });

// Pages may overlap: the repeated "2" is kept once, and when it is prepended it moves ahead of
// "3". Appending leaves `before` at "top", and prepending leaves `after` at "end".
test.each<[string, UnknownAction[], object]>([
  ['the first page', [first], { keys: ['3', '2'], cursors: { before: 'top', after: 'end' } }],
  [
    'the last page',
    [first, act.appendKeys(['2', '1'], { before: 'other' })],
    { keys: ['3', '2', '1'], cursors: { before: 'top', after: null } },
  ],
  [
    'newer ones',
    [first, act.prependKeys(['4', '2'], { before: 'newer', after: 'other' })],
    { keys: ['4', '2', '3'], cursors: { before: 'newer', after: 'end' } },
  ],
  ['a new list', [first, act.setKeys(['9'], { after: 'x' })], { keys: ['9'], cursors: { after: 'x' } }],
  [
    'suppressed push messages',
    [act.setSuppressor(['chat']), act.setSuppressedNotifications(['1'])],
    { suppressor: { channels: ['chat'], notifications: ['1'] } },
  ],
  [
    'nothing is suppressed any more',
    [act.setSuppressor(['chat']), act.clearSuppressor()],
    { suppressor: { channels: [], notifications: [] } },
  ],
])('%s', (_, actions, expected) => {
  // An unknown action on an undefined state yields the initial state, from which each case starts.
  // `toMatchObject` then compares just the fields that the case names.
  const state = actions.reduce(reducer, reducer(undefined, { type: 'start' }));
  expect(state).toMatchObject(expected);
});
