import { I18n } from '@/localization';
import type { Notification } from '@/model/records';

/** What a notification says, after the name of its author, in the rider's language. */
export function notificationText({ localized, body }: Pick<Notification, 'localized' | 'body'>): string {
  if (!localized?.key) return body;
  const values = Object.entries(localized.data ?? {})
    .filter(([name, value]) => name && value !== null && value !== '')
    // Only the domain has to be translated: all other values are names, or texts by riders.
    .map(([name, value]) => [name, name === 'domain' ? translateDomain(String(value)) : value]);
  return I18n.tWithFallback(localized.key, body, Object.fromEntries(values));
}

/** Translates the server's name for a type of content, such as "club-post". */
const translateDomain = (value: string) =>
  I18n.tWithFallback(`server.notifications.dataParams.${value}`, value);
