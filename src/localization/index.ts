import { type EnglishTexts, languages } from './languages';
import { I18n as Translator } from './translator';

/** All texts that riders see come from here, and all dates. */
export const I18n = new Translator<EnglishTexts>(languages);
