import { type EnglishTexts, languages } from './languages';
import { Translator } from './translator';

/** The source of all texts and formatted dates in the user interface. */
export const I18n = new Translator<EnglishTexts>(languages);
