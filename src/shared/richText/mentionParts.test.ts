import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getMentionPartSuggestionKeywords,
  mentionsOf,
  parseValue,
} from './mentionParts';

const token = (username: string) => `<@brumo://user?id=1&username=${encodeURIComponent(username)}>`;
/** Notation of these tests: "[Anna]" is a mention, and "|" the cursor. */
const rich = (text: string) => text.replace(/\[(.*?)\]/g, (_, name) => token(name));
const short = (richText: string | undefined) =>
  richText?.replace(/<@brumo:\/\/user\?id=\d&username=(.*?)>/g, (_, name) => `[${decodeURIComponent(name)}]`);

const FAR = 'through the hills '.repeat(30);

test.each<[what: string, before: string, shown: string, after: string]>([
  ['a letter at the end', 'Hi [Anna]', 'Hi @Annaa', 'Hi [Anna]a'],
  ['an "@" before a mention', '[Anna]', '@@Anna', '@[Anna]'],
  ['the "@" before it goes', '@[Anna]', '@Anna', '[Anna]'],
  ['a letter inside', '[Anna] [Bo]', '@Anina @Bo', '@Anina [Bo]'],
  ['a letter inside goes', '[Anna]', '@Ann', '@Ann'],
  ['a mention is selected and replaced', 'a [Anna] b', 'a x b', 'a x b'],
  ['words are corrected on both sides', 'teh [Anna] raod', 'the @Anna road', 'the [Anna] road'],
  ['so are they far apart', `teh [Anna] ${FAR} raod`, `the @Anna ${FAR} road`, `the [Anna] ${FAR} road`],
  ['emoji that begin alike', '😀 [Anna]', '😁 @Anna', '😁 [Anna]'],
  ['all goes', '[Anna] #Alps', '', ''],
  ['a hashtag grows', '#Alp [Anna]', '#Alps @Anna', '#Alps [Anna]'],
])('%s: %s', (_, before, shown, after) => {
  const { parts, plainText } = parseValue(rich(before));
  expect(short(generateValueFromPartsAndChangedText(parts, plainText, shown))).toBe(after);
});

test('pasting a long text over another does not block typing', () => {
  const [before, after] = ['ab ', 'ba, '].map((words) => words.repeat(5_000));
  const { parts, plainText } = parseValue(before ?? '');
  const start = performance.now();
  expect(generateValueFromPartsAndChangedText(parts, plainText, after ?? '')).toBe(after);
  expect(performance.now() - start).toBeLessThan(500);
});

const atCursor = (text: string) => {
  const cursor = parseValue(rich(text.slice(0, text.indexOf('|')))).plainText.length;
  return { ...parseValue(rich(text.replace('|', ''))), selection: { start: cursor, end: cursor } };
};

test.each<[text: string, keyword: string | undefined]>([
  ['@|', ''],
  ['Hi\n@ro|', 'ro'],
  ['@road ki|', 'road ki'],
  ['@road king |', undefined],
  ['@ro\nad|', undefined],
  ['me@ro|', undefined],
  ['|@ro', undefined],
  ['@ro|ad', 'ro'],
  ['#Alps @r|', 'r'],
  // After the space that follows a mention is deleted, another one can be chosen.
  ['[Anna]|', 'Anna'],
  ['[Anna] |', undefined],
])('%j: %j', (text, keyword) => {
  const { parts, plainText, selection } = atCursor(text);
  expect(getMentionPartSuggestionKeywords(parts, plainText, selection)).toBe(keyword);
});

test.each<[text: string, after: string | undefined]>([
  ['with @b|', 'with [Bo] '],
  ['with @b| today', 'with [Bo] today'],
  ['with @b|\ntoday', 'with [Bo] \ntoday'],
  ['[Anna] @b|[Cleo]', '[Anna] [Bo][Cleo]'],
  ['[Anna]|', '[Bo] '],
  ['nobody|', undefined],
])('%j: %j', (text, after) => {
  const { parts, plainText, selection } = atCursor(text);
  const item = { _id: '1', username: 'Bo' };
  expect(short(generateValueWithAddedSuggestion(parts, plainText, selection, 'user', item))).toBe(after);
});

test('mentions are listed with their positions in the displayed text', () => {
  const { parts, plainText } = parseValue(rich('🏍 [a] [b c]'));
  const mentions = mentionsOf(parts);
  expect(mentions.map(({ slug, position }) => [slug, position])).toEqual([
    ['@a', 0],
    ['@b c', 1],
  ]);
  expect(mentions.map((at) => plainText.slice(at.charPosition, at.endCharPosition))).toEqual(['@a', '@b c']);
  expect(mentions[1]?.rich).toBe('@brumo://user?id=1&username=b%20c');
});
