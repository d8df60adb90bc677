import type { ReactNode } from 'react';
import type { Locale } from './translator';

export interface Localization {
  readonly currentLocale: Locale;
  /** Never rejects. A language that Brumo doesn't speak changes nothing. */
  setLocale(tag: string): Promise<void>;
  readonly locales: readonly Locale[];
}

/** Speaks the rider's language: the one they chose last, else the best match with their device. */
export function LocalizationProvider(_: { children: ReactNode }): ReactNode {
  throw new Error('LocalizationProvider is still being built');
}

export function useLocalization(): Localization {
  throw new Error('useLocalization is still being built');
}
