import { EntityType, parse } from './entities';
import { truncateRichText } from './truncateRichText';

const { MENTION } = EntityType;
const king = '<@brumo://user?id=5f2a&username=Road%20King>';

/** The entities of a text: "@" for a mention, "#" for a hashtag, "/" for a link. */
const parsed = (text: string, enabled?: EntityType[]) => {
  const signs = { mention: '@', hashtag: '#', hyperlink: '/', plain: '' };
  return parse(text, enabled).map(({ type, entity }) => signs[type] + entity);
};

test('a text is split without a gap, in 16-bit units', () => {
  const text = `🏍 with ${king}${king} to #Alps24, see (https://brumo.test/a?b=c#top), all`;
  const entities = parse(text);
  expect(entities.map(({ indices }) => text.slice(...indices)).join('')).toBe(text);
  expect(parsed(text)).toEqual([
    '🏍 with ',
    `@${king}`,
    `@${king}`,
    ' to ',
    '#Alps24',
    ', see (',
    '/https://brumo.test/a?b=c#top',
    '), all',
  ]);
});

test.each<[text: string, found: string[]]>([
  ['Ride on', ['Ride on']],
  ['', ['']],
  ['Https://WWW.Brumo.Test.', ['/Https://WWW.Brumo.Test.']],
  ['http://localhost:4100 http://127.0.0.1/a', ['http://localhost:4100 http://127.0.0.1/a']],
  // A "#" in a link is part of the link.
  ['https://brumo.test/#Alps #Alps', ['/https://brumo.test/#Alps', ' ', '#Alps']],
  ['#größe #バイク, #été', ['#größe', ' ', '#バイク', ', ', '#été']],
  ['#1 a#b &#39; #a#b #ftp://c #️⃣', ['#1 a#b &#39; #a#b #ftp://c #️⃣']],
])('%s', (text, found) => expect(parsed(text)).toEqual(found));

test('kinds that are not enabled count as plain text', () => {
  const text = `${king} #Alps https://brumo.test`;
  expect(parsed(text, [MENTION])).toEqual([`@${king}`, ' #Alps https://brumo.test']);
  expect(parsed(text, [])).toEqual([text]);
});

test('the beginning of a text has no half mentions', () => {
  const beginnings = [4, 40, 4 + king.length, 400].map((length) =>
    truncateRichText(`Hi, ${king} <3`, length),
  );
  expect(beginnings).toEqual(['Hi, ', 'Hi, ', `Hi, ${king}`, `Hi, ${king} <3`]);
});

test('texts that were made to be slow are parsed quickly', () => {
  const start = performance.now();
  for (const text of ['#1', '#a', 'http://a', '<@brumo://a', 'a.']) parse(`${text.repeat(5_000)}#`);
  parse(`#${'a'.repeat(50_000)}#`);
  parse('<@brumo://a'.repeat(50_000));
  parse(`http://${'a.'.repeat(50_000)}`);
  expect(performance.now() - start).toBeLessThan(2_000);
});
