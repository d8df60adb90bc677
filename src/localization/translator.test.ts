/*
 * Checks the translator with a small English catalogue and an even smaller Polish one. Each test
 * builds its own translator, because the chosen locale and the loaded languages are state of the
 * instance. Keys are looked up in the current language first and then in English.
 */
import { enUS, pl } from 'date-fns/locale';
import { Translator } from './translator';

const texts = {
  client: {
    members: { one: '%{count} Member', other: '%{count} Members' },
    prompt: { title: 'Sure?', confirm: 'Yes' },
    comment: '%{author}: %{text}',
    skills: { Welder: 'Welder' },
    gift: '',
  },
};
/**
 * Has nothing but `members`, so that the prompt's title has to come from English.
 */
const polish = {
  texts: { client: { members: { one: '%{count} Członek', other: '%{count} Członkowie' } } },
  dateRules: pl,
};

const createTranslator = () =>
  new Translator<typeof texts>({
    pl: { isRTL: false, language: async () => polish },
    en: { isRTL: false, language: { texts, dateRules: enUS } },
  });

test('texts, plural forms and dates follow the language; missing texts are in English', async () => {
  const translator = createTranslator();
  const formatAll = () => [
    ...[1, 0, 2].map((count) => translator.t('client.members', { count })),
    translator.t('client.prompt.title'),
    translator.keyExists('client.prompt.title'),
    translator.formatDate(new Date(2027, 4, 3), 'PPP'),
    translator.formatDistanceDateStrict(0, 3 * 86_400_000, { addSuffix: true }),
  ];
  expect(formatAll()).toEqual([
    '1 Member',
    '0 Members',
    '2 Members',
    'Sure?',
    true,
    'May 3rd, 2027',
    '3 days ago',
  ]);

  // Has to come before `setLocale`, which only switches the tag: until Polish is loaded, texts and
  // dates would still be English.
  await translator.load('pl');
  translator.setLocale('pl');
  expect(formatAll()).toEqual([
    '1 Członek',
    '0 Członkowie',
    '2 Członkowie',
    'Sure?',
    false,
    '3 maja 2027',
    '3 dni temu',
  ]);

  // The tag is checked before the locale is assigned, so the failed call leaves Polish in place.
  expect(() => translator.setLocale('xx')).toThrow('Cannot change locale, unsupported locale given: xx');
  expect(translator.getLocale()).toEqual({ languageTag: 'pl', isRTL: false });
});

test('what riders write stays as they wrote it', () => {
  const translator = createTranslator();
  // The author's name looks like a placeholder itself. It must not be filled in a second time with
  // the comment's text.
  const comment = { author: '%{text}', text: "$& costs $1 %{author} $'" };
  expect(translator.t('client.comment', comment)).toBe("%{text}: $& costs $1 %{author} $'");
  // "constructor" and "toString" are inherited by every object, "Welder.length" goes on into a
  // string, and the dots of the last one split it into several segments.
  for (const skill of ['constructor', 'Welder.length', 'toString', '', 'Wheelies. Lots.']) {
    expect(translator.tWithFallback(`client.skills.${skill}`, skill)).toBe(skill);
  }
});

test('a section comes as a whole, an empty text as it is, and a wrong key shows', () => {
  const translator = createTranslator();
  expect(translator.t('client.prompt')).toEqual({ title: 'Sure?', confirm: 'Yes' });
  expect(translator.t('client.gift')).toBe('');
  // An empty text counts as a translation, so the fallback is not used.
  expect(translator.tWithFallback('client.gift', 'Gift')).toBe('');
  // @ts-expect-error: no such key.
  expect(translator.t('client.promt')).toContain('[missing ');
});
