import { I18n } from '@/localization';
import type { Notification } from '@/model/records';

/**
 * Names of riders, clubs and events, and what riders wrote. All other values are the server's words, which get
 * translated.
 */
const OWN_WORDS: ReadonlySet<string> = new Set([
  'text',
  'title',
  'club',
  'username',
  'authorName',
  'message',
]);

/** What a notification says, after the name of its author, in the rider's language. */
export function notificationText({ localized, body }: Pick<Notification, 'localized' | 'body'>): string {
  if (!localized?.key) return body;
  const values = Object.entries(localized.data ?? {})
    .filter(([name, value]) => name && value !== null && value !== '')
    .map(([name, value]) => [name, OWN_WORDS.has(name) ? value : inOwnLanguage(String(value))]);
  return I18n.tWithFallback(localized.key, body, Object.fromEntries(values));
}

/** Translates a server's word for a kind of thing, such as "club-post". */
const inOwnLanguage = (value: string) =>
  I18n.tWithFallback(`server.notifications.dataParams.${value}`, value);
