import { lazyLoad } from '@/platform/lazyLoad';
import * as english from './catalogues/en';
import type { LanguageEntry, LocaleKey } from './translator';

export type EnglishTexts = typeof english.texts;

/**
 * The languages to choose from, in the order of the picker. English is bundled, because the application starts in it
 * and falls back to it for missing texts. The others are loaded when they are chosen.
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
