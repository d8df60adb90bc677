import { createContext, Fragment, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { setAcceptLanguage } from '@/api/acceptLanguage';
import { Analytics, Prefixes } from '@/core/analytics';
import { get, persist } from '@/core/jsonStore';
import { logger } from '@/core/logger';
import { findBestLanguage, forceTextDirection } from '@/platform/locale';
import { I18n } from '.';
import type { Locale } from './translator';

interface Localization {
  readonly currentLocale: Locale;
  /**
   * Resolves with false when the language could not be loaded, and never rejects. The change remounts all screens: if
   * `canShow` returns false by then, it waits for the next start.
   */
  readonly setLocale: (tag: string, canShow?: () => boolean) => Promise<boolean>;
  readonly locales: readonly Locale[];
}

const STORAGE_KEY = 'locale:userLocale';

const LocalizationContext = createContext<Localization | undefined>(undefined);

/**
 * Sets the rider's language: the one they chose last, or else the best match with their device. Renders nothing until
 * its texts are loaded.
 */
export function LocalizationProvider({ children }: { readonly children: ReactNode }) {
  const [currentLocale, setCurrentLocale] = useState<Locale>();

  // A layout effect runs before the first paint. The whole application waits for this.
  useLayoutEffect(() => {
    void startInUsersLanguage(setCurrentLocale).then(() => setCurrentLocale(I18n.getLocale()));
  }, []);

  if (!currentLocale) return null;
  const setLocale: Localization['setLocale'] = (tag, canShow) =>
    changeLanguage(tag, setCurrentLocale, canShow);
  const localization = { currentLocale, setLocale, locales: I18n.getLocales() };
  return <LocalizationContext value={localization}>{children}</LocalizationContext>;
}

export function useLocalization(): Localization {
  const localization = useContext(LocalizationContext);
  if (!localization) throw new Error('useLocalization needs a LocalizationProvider around it');
  return localization;
}

/**
 * Remounts its children when the language changes. Compiled components keep the texts of their first render, because
 * none of their inputs depends on the language.
 */
export function InCurrentLanguage({ children }: { readonly children: ReactNode }) {
  return <Fragment key={useContext(LocalizationContext)?.currentLocale.languageTag}>{children}</Fragment>;
}

async function startInUsersLanguage(setCurrentLocale: (locale: Locale) => void): Promise<void> {
  try {
    const locale = await getUsersLocale();
    if (!locale) throw new Error("None of this device's languages is supported");
    await changeLanguage(locale.languageTag, setCurrentLocale);
  } catch (error) {
    logger.tag('localization').error(error);
  }
}

async function getUsersLocale(): Promise<Locale | undefined> {
  const stored = (await get(STORAGE_KEY)) as Locale | null;
  return stored ?? findBestLanguage(I18n.getLocales().map(({ languageTag }) => languageTag));
}

/** The latest choice. An earlier one, whose texts may load later, must not replace it. */
let latestTag: string;

async function changeLanguage(
  tag: string,
  setCurrentLocale: (locale: Locale) => void,
  canShow = () => true,
): Promise<boolean> {
  const locale = I18n.getLocales().find(({ languageTag }) => languageTag === tag);
  if (!locale) return false;
  latestTag = tag;
  try {
    await I18n.load(tag);
    if (latestTag !== tag) return true;
    if (canShow()) {
      I18n.setLocale(tag);
      setCurrentLocale(locale);
      forceTextDirection(locale.isRTL);
      setAcceptLanguage(tag);
    }
    await persist(STORAGE_KEY, locale);
    Analytics.setUserProperty('locale', tag);
    Analytics.logEvent(Prefixes.LOCALIZATION)
      .saveLocale()
      .sendWithParameters({ ...locale });
    return true;
  } catch (error) {
    logger.tag('localization').error(error);
    Analytics.logEvent(Prefixes.LOCALIZATION).error().sendWithParameters({ context: 'set-locale' });
    return false;
  }
}
