import type { IncomingHttpHeaders } from 'node:http';
import de from '../../src/model/serverTexts/de.json';
import en from '../../src/model/serverTexts/en.json';
import es from '../../src/model/serverTexts/es.json';
import fr from '../../src/model/serverTexts/fr.json';
import it from '../../src/model/serverTexts/it.json';
import nl from '../../src/model/serverTexts/nl.json';
import pl from '../../src/model/serverTexts/pl.json';
import pt from '../../src/model/serverTexts/pt.json';
import hints from './hints.json';
import refusals from './refusals.json';

/** The server's texts in one language: the application's catalogue, and texts that only the server has. */
export type Texts = typeof en & { readonly refusals: typeof refusals.en; readonly hints: typeof hints.en };

const languages = withSupportAddress({ de, en, es, fr, it, nl, pl, pt });
export type Language = keyof typeof languages;

const isLanguage = (tag: string): tag is Language => Object.hasOwn(languages, tag);

/** The first supported language of an `Accept-Language` header such as "de-AT,en;q=0.8"; otherwise English. */
export function languageOf({ 'accept-language': accepted = '' }: IncomingHttpHeaders): Language {
  const tags = accepted.split(',').map((tag) => tag.trim().slice(0, 2).toLowerCase());
  return tags.find(isLanguage) ?? 'en';
}

export const textsIn = (language: Language): Texts => ({
  ...languages[language],
  refusals: refusals[language],
  hints: hints[language],
});

/** Fills in placeholders, written as in "%{email}". */
export const fillIn = (text: string, values: Readonly<Record<string, unknown>>): string =>
  text.replace(/%\{(\w+)\}/g, (_, name: string) => String(values[name] ?? ''));

function withSupportAddress<All extends object>(texts: All): All {
  return JSON.parse(JSON.stringify(texts).replaceAll('{supportEmail}', 'support@brumo.example'));
}
