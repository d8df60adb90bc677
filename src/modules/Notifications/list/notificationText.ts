import { I18n } from '@/localization';
import type { Notification } from '@/model/records';

/** What a notification says, after the name of its author, in the rider's language. */
export function notificationText({ localized, body }: Pick<Notification, 'localized' | 'body'>): string {
  if (!localized?.key) return body;
  const values = Object.entries(localized.data ?? {})
    .filter(([name, value]) => name && value !== null && value !== '')
    // The domain is a word of the server's. All other values are names, or what riders wrote.
    .map(([name, value]) => [name, name === 'domain' ? inOwnLanguage(String(value)) : value]);
  return I18n.tWithFallback(localized.key, body, Object.fromEntries(values));
}

/** Translates a server's word for a kind of thing, such as "club-post". */
const inOwnLanguage = (value: string) =>
  I18n.tWithFallback(`server.notifications.dataParams.${value}`, value);
