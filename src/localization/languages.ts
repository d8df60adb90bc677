import { lazyLoad } from '@/platform/lazyLoad';
import * as english from './catalogues/en';
import type { LanguageEntry, LocaleKey } from './translator';

export type EnglishTexts = typeof english.texts;

/**
 * The languages to choose from, in the order of the picker. English has to be there at once, since the application
 * starts in it and it stands in for texts that another language lacks; the others are fetched when they are chosen.
 */
export const languages: Record<LocaleKey, LanguageEntry> = {
  de: { isRTL: false, language: lazyLoad(() => import('./catalogues/de')) },
  en: { isRTL: false, language: english },
  es: { isRTL: false, language: lazyLoad(() => import('./catalogues/es')) },
  fr: { isRTL: false, language: lazyLoad(() => import('./catalogues/fr')) },
  it: { isRTL: false, language: lazyLoad(() => import('./catalogues/it')) },
  nl: { isRTL: false, language: lazyLoad(() => import('./catalogues/nl')) },
  pl: { isRTL: false, language: lazyLoad(() => import('./catalogues/pl')) },
  pt: { isRTL: false, language: lazyLoad(() => import('./catalogues/pt')) },
};
