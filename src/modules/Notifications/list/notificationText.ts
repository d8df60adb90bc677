import { I18n } from '@/localization';
import type { Notification } from '@/model/records';

/** What a notification says, after the name of its author, in the rider's language. */
export function notificationText({ localized, body }: Pick<Notification, 'localized' | 'body'>): string {
  if (!localized?.key) return body;
  const values = Object.entries(localized.data ?? {})
    .filter(([name, value]) => name && value !== null && value !== '')
    .map(([name, value]) => [name, translateValue(String(value))]);
  return I18n.tWithFallback(localized.key, body, Object.fromEntries(values));
}

/** Translates the server's own words, such as "club-post". They can be in any value; names and riders' texts stay. */
const translateValue = (value: string) =>
  I18n.tWithFallback(`server.notifications.dataParams.${value}`, value);
