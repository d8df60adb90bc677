/*
 * Runs `toRows` once on a conversation that crosses midnight and has one message both known and
 * queued, then compares each row's id and marks as a short string, newest first.
 */
import { toRows } from './toRows';

test('marks where days and turns begin, and leaves out messages without a text', () => {
  const message = (_id: string, hour: number, userId: string, text = _id) => ({
    _id,
    text,
    userId,
    createdAt: new Date(2027, 0, 1, hour).getTime(),
    userName: '',
    avatar: '',
  });
  const known = [
    message('late', 23, 'bob'),
    message('after midnight', 24, 'bob'),
    message('empty', 25, 'me', ''),
    message('again', 26, 'bob'),
    message('mine', 27, 'me'),
  ];
  // 'mine' is also among the known messages, so its queued copy with time 0 must vanish; otherwise
  // it would show up as a second, oldest row.
  const queued = [
    { _id: 'mine', createdAt: 0 },
    { _id: 'on its way', createdAt: new Date(2027, 0, 2, 4).getTime() },
  ].map((message) => ({ ...message, text: message._id, partner: 'bob', state: 'waiting' as const }));
  const rows = toRows(known, queued, 'me').map((row) => [
    row._id,
    row.startsDay && 'day',
    row.startsTurn && 'first',
    row.endsTurn && 'last',
    row.state === 'waiting' && 'waits',
  ]);
  // Hour 24 of 1 January is 0:00 on the 2nd, so bob's 'late' and 'after midnight' are separate
  // turns. The empty message between 'after midnight' and 'again' doesn't split theirs.
  expect(rows.map((row) => row.filter(Boolean).join())).toEqual([
    'on its way,last,waits',
    'mine,first',
    'again,last',
    'after midnight,day,first',
    'late,day,first,last',
  ]);
});
