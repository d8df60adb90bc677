import type { PushTexts } from '../core/services';
import { english, englishTexts, fillInNotification, type TextValues } from './notificationTexts';

interface KeyedText {
  readonly key: string;
  readonly data?: TextValues;
}

interface NotificationKeys {
  readonly body: KeyedText;
  readonly pushNotification?: {
    readonly title?: KeyedText;
    readonly body?: KeyedText;
    /** Further fields of the push message, which override those set here. */
    readonly opts?: Readonly<Record<string, unknown>>;
  };
}

export interface LocalizedNotification {
  /** In English, for applications that do not know the key. */
  readonly body: string;
  readonly localized: { readonly key: string; readonly data: TextValues };
  /** Present if both a title and a body are given. */
  readonly pushNotification?: PushTexts;
}

/** Creates the texts of a notification: for the rider's list and for the push message. */
export function getLocalizedNotification({
  body,
  pushNotification,
}: NotificationKeys): LocalizedNotification {
  const { text, ...localized } = getTranslationWithFallback(body, 'server.notifications.fallback');
  const { title, body: details, opts } = pushNotification ?? {};
  if (!title || !details) return { body: text, localized };

  const pushedTitle = getTranslationWithFallback(title, 'native.notifications.fallback.title');
  const pushedBody = getTranslationWithFallback(details, 'native.notifications.fallback.body');
  return {
    body: text,
    localized,
    pushNotification: {
      title: pushedTitle.text,
      titleLocKey: pushedTitle.key,
      titleLocArgs: toArguments(pushedTitle.data),
      body: pushedBody.text,
      bodyLocKey: pushedBody.key,
      bodyLocArgs: toArguments(pushedBody.data),
      ...opts,
    },
  };
}

/** A text that equals the fallback gets the fallback's key, so that phones need only that one. */
function getTranslationWithFallback({ key, data = {} }: KeyedText, fallbackKey: string) {
  const fallback = englishTexts.get(fallbackKey) ?? '';
  const text = fillInNotification(englishTexts.get(key) ?? fallback, data, english);
  return text === fallback ? { text, key: fallbackKey, data: {} } : { text, key, data };
}

const toArguments = (data: TextValues) => Object.values(data).map((value) => String(value ?? ''));
