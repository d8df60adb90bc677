import { languages } from '../languages';
import type { MessageCatalogue } from '../translator';
import * as english from './en';

/** Every key with what its text has to hold besides words: placeholders, and the support address. */
function fixedParts(texts: MessageCatalogue, path = ''): [key: string, parts: string[]][] {
  return Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string'
      ? [[path + name, text.match(/%?\{.*?\}|%n|\w+@[\w.]+\w/g)?.sort() ?? []]]
      : fixedParts(text, `${path}${name}.`),
  );
}

test.each(Object.entries(languages))('%s has every text and placeholder', async (tag, entry) => {
  const { texts, dateRules } = typeof entry.language === 'function' ? await entry.language() : entry.language;
  const parts = Object.fromEntries(fixedParts(texts));
  expect(parts).toEqual(Object.fromEntries(fixedParts(english.texts)));
  for (const key of Object.keys(parts).filter((name) => name.endsWith('.one'))) {
    expect(parts).toHaveProperty([key.replace(/one$/, 'other')]);
  }
  expect(parts).toHaveProperty([`client.languages.settings.options.${tag}`]);
  expect(dateRules.code.slice(0, 2)).toBe(tag);
});
