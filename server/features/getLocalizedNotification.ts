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
    /** Further fields of the push message. They also take the place of those made here. */
    readonly opts?: Readonly<Record<string, unknown>>;
  };
}

export interface LocalizedNotification {
  /** In English, for applications that do not know the key. */
  readonly body: string;
  readonly localized: { readonly key: string; readonly data: TextValues };
  /** Only when both a title and a body are asked for. */
  readonly pushNotification?: PushTexts;
}

/** Words a notification for the rider's list, and for the push message that tells of it. */
export function getLocalizedNotification({
  body,
  pushNotification,
}: NotificationKeys): LocalizedNotification {
  const { text, ...localized } = resolve(body, 'server.notifications.fallback');
  const { title, body: details, opts } = pushNotification ?? {};
  if (!title || !details) return { body: text, localized };

  const pushedTitle = resolve(title, 'native.notifications.fallback.title');
  const pushedBody = resolve(details, 'native.notifications.fallback.body');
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

/** A text that reads like the fallback is the fallback: phones need to know one key for both. */
function resolve({ key, data = {} }: KeyedText, fallbackKey: string) {
  const fallback = englishTexts.get(fallbackKey) ?? '';
  const text = fillInNotification(englishTexts.get(key) ?? fallback, data, english);
  return text === fallback ? { text, key: fallbackKey, data: {} } : { text, key, data };
}

const toArguments = (data: TextValues) => Object.values(data).map((value) => String(value ?? ''));
