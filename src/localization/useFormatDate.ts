import { useSyncExternalStore } from 'react';
import { timeZone } from '@/platform/timeZone';
import { I18n } from '.';

type FormatDate = typeof I18n.formatDate;

/** A text that changes with the phone's time zone. As a `key`, it makes a component show its times anew. */
export const useTimeZone = (): string => useSyncExternalStore(timeZone.subscribe, timeZone.current);

/**
 * Returns `I18n.formatDate`, as a new function after each change of the time zone. Compiled components keep a text as
 * long as its inputs stay the same, and so would go on showing the old time. A change of the language needs no such
 * hook: `InCurrentLanguage` remounts the screens.
 */
export function useFormatDate(): FormatDate {
  return formatIn(useTimeZone());
}

const formatIn =
  (_timeZone: string): FormatDate =>
  (date, pattern) =>
    I18n.formatDate(date, pattern);
