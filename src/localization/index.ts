import * as english from './catalogues/en';
import { I18n as Translator } from './translator';

/** All texts that riders see come from here, and all dates. */
export const I18n = new Translator<typeof english.texts>({
  en: { isRTL: false, language: english },
});
