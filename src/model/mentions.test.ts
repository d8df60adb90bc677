/*
 * Checks that entities written as mention tokens are read back unchanged, and that missing fields,
 * unknown kinds and broken encoding give defined results instead of errors.
 */
import {
  formatLink,
  mentionsRegx,
  parseDisplayName,
  parseId,
  parsePath,
  reverseRichText,
  richTextFormatToData,
  toEntityType,
} from './mentions';

const roadKing = '<@brumo://user?id=5f2a&username=Road%20King>';

test.each([
  ['user', { _id: '5f2a', username: 'Road King' }, roadKing, 'Profile'],
  ['club', { _id: 'c7', name: 'Dawn Patrol' }, '<@brumo://club?id=c7&name=Dawn%20Patrol>', 'Club'],
  [
    'event',
    { id: 'e&1', title: 'Käse > #1 = ok?' },
    expect.stringContaining('<@brumo://event?id=e%261&title='),
    'Event',
  ],
])('a mention of a %s reads back as it was written', (kind, entity, token, type) => {
  const written = formatLink(kind, entity) ?? '';
  expect(written).toEqual(token);
  // One match equal to the input shows that the ">" in the event's title was encoded and did not
  // close the token early.
  expect(written.match(mentionsRegx)).toEqual([written]);
  expect([parsePath(written), toEntityType(written)]).toEqual([kind, type]);
  // Each entity lists its id before its name, because `Object.values` keeps that order.
  expect([parseId(written), parseDisplayName(written)]).toEqual(Object.values(entity));
});

test('what is missing is left out, and an unknown kind gives no token', () => {
  expect(formatLink('user', { _id: '5f2a', username: '' })).toBe('<@brumo://user?id=5f2a>');
  expect(formatLink('user', {})).toBe('<@brumo://user?>');
  expect(formatLink('bike', { _id: '1' })).toBeNull();
  // Every plain object inherits `constructor`, so only own keys may count as kinds.
  expect(formatLink('constructor', { _id: '1' })).toBeNull();
});

test.each([
  [`Ride with ${roadKing} today`, 'Ride with @Road King today'],
  [`${roadKing}${roadKing}`, '@Road King@Road King'],
  ['a <@brumo://bike?id=1&name=x> b', 'a @x b'],
  ['<@brumo://user?id=5f2a> and <@brumo://user?id=1&username=%E0>', '@ and @'],
  ['<@brumo://user?id=1\n> <@brumo://> <@brumo://7>', '<@brumo://user?id=1\n> <@brumo://> <@brumo://7>'],
  ['', ''],
  [undefined, undefined],
])('%j reads as %j', (rich, plain) => {
  expect(reverseRichText(rich)).toBe(plain);
});

test('a broken name does not hide behind a half-read record', () => {
  // `%E0` is an incomplete UTF-8 sequence, so decoding the name throws and the readable id "1" is
  // dropped too.
  expect(richTextFormatToData('<@brumo://user?id=1&username=%E0>')).toEqual({});
});
