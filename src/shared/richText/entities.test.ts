import { EntityType, parse } from './entities';
import { truncateRichText } from './truncateRichText';

const { MENTION } = EntityType;
const king = '<@brumo://user?id=5f2a&username=Road%20King>';

/** The entities of a text: "@" for a mention, "#" for a hashtag, "/" for a link. */
const taken = (text: string, enabled?: EntityType[]) => {
  const signs = { mention: '@', hashtag: '#', hyperlink: '/', plain: '' };
  return parse(text, enabled).map(({ type, entity }) => signs[type] + entity);
};

test('a text is taken apart without a gap, in 16-bit units', () => {
  const text = `🏍 with ${king}${king} to #Alps24, see (https://brumo.test/a?b=c#top), all`;
  const entities = parse(text);
  expect(entities.map(({ indices }) => text.slice(...indices)).join('')).toBe(text);
  expect(taken(text)).toEqual([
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
])('%s', (text, found) => expect(taken(text)).toEqual(found));

test('only what is enabled is told from plain text', () => {
  const text = `${king} #Alps https://brumo.test`;
  expect(taken(text, [MENTION])).toEqual([`@${king}`, ' #Alps https://brumo.test']);
  expect(taken(text, [])).toEqual([text]);
});

test('the beginning of a text has no half mentions', () => {
  const beginnings = [4, 40, 4 + king.length, 400].map((length) =>
    truncateRichText(`Hi, ${king} <3`, length),
  );
  expect(beginnings).toEqual(['Hi, ', 'Hi, ', `Hi, ${king}`, `Hi, ${king} <3`]);
});

test('a text made to be slow is not', () => {
  const start = performance.now();
  for (const text of ['#1', '#a', 'http://a', '<@brumo://a', 'a.']) parse(`${text.repeat(5_000)}#`);
  parse(`#${'a'.repeat(50_000)}#`);
  parse('<@brumo://a'.repeat(50_000));
  parse(`http://${'a.'.repeat(50_000)}`);
  expect(performance.now() - start).toBeLessThan(2_000);
});
