import type { Notification } from '../../src/model/records';
import { asRecord, asText } from '../core/data';
import { fillIn, type Texts, textsIn } from '../core/texts';

/** The values of a text's placeholders, by name. */
export type TextValues = NonNullable<Notification['localized']>['data'];

/** The keys of all texts in a section of the catalogue. */
type TextKey<Section> = {
  [Name in keyof Section & string]: Section[Name] extends string ? Name : `${Name}.${TextKey<Section[Name]>}`;
}[keyof Section & string];

/** A kind of notification, such as "clubs.invite": the key of its text in the catalogue `src/model/serverTexts`. */
export type NotificationKey = TextKey<Omit<Texts['notifications'], 'fallback' | 'dataParams'>>;

/** The English texts of a push message. */
interface PushText {
  /** Defaults to the author's name. */
  readonly title?: string;
  /** Defaults to the text in the rider's list. */
  readonly body?: string;
}

const BY_BRUMO = { title: 'Brumo' };

const pushTexts: Readonly<Record<NotificationKey, PushText>> = {
  'post.video.finished': BY_BRUMO,
  'post.video.uploadError': BY_BRUMO,
  'post.violation': BY_BRUMO,
  'clubs.invite': {},
  'clubs.promoted': BY_BRUMO,
  'clubs.join': {},
  'clubs.joinRequest': { title: 'New join request', body: '%{username} has requested to join %{club}' },
  'clubs.accepted': { title: '%{club}' },
  'clubs.post': {},
  'clubs.pinned': { title: '%{authorName}', body: 'just made a Featured Post on %{club}' },
  'comments.comment': { title: '%{username} commented', body: '%{text}' },
  'comments.toThreadOwner': { title: '%{authorName} commented on your %{domain}', body: '%{text}' },
  'events.eventUpdate': { title: '%{title}', body: 'Event details have been updated' },
  'events.cancelled': { title: '%{title}', body: 'Event has been cancelled' },
  'events.invited': {},
  'events.startsReminder': { title: '%{title}', body: 'Event starts in %{time}' },
  'events.newReservation.accepted': {},
  'events.newReservation.interested': {},
  'events.newReservation.declined': {},
  'events.recommendations.createdNearby': {},
  'events.recommendations.created': {},
  'follows.follow': {},
  'likes.like': {},
  'mentions.mention': {},
  'newUserWelcome.welcome': {},
  'newUserWelcome.welcomeMessageConfirm': { ...BY_BRUMO, body: 'welcome sent to %{username}' },
  'chat.message': {},
  'announcements.search': BY_BRUMO,
};

export const english = textsIn('en');

/** All English texts by their full key. The application knows the keys of the server, phones may know the native ones. */
export const englishTexts: ReadonlyMap<string, string> = new Map([
  ['server.notifications.fallback', english.notifications.fallback],
  ['native.notifications.fallback.title', BY_BRUMO.title],
  ['native.notifications.fallback.body', 'You have a new message'],
  ...(Object.keys(pushTexts) as NotificationKey[]).flatMap((key) => {
    const { title = '%{username}', body } = pushTexts[key];
    const text = listText(english, key);
    return [
      [`server.notifications.${key}`, text],
      [`native.notifications.${key}.title`, title],
      [`native.notifications.${key}.body`, body ?? text],
    ] as const;
  }),
]);

/** Whether a text continues its author's name, as in "liked your post". Those begin in lower case, unlike sentences. */
export const continuesName = (key = ''): boolean => /^\p{Lowercase}/u.test(englishTexts.get(key) ?? '');

/** The text in the rider's list. */
export function listText({ notifications }: Texts, key: NotificationKey): string {
  return asText(key.split('.').reduce<unknown>((section, name) => asRecord(section)[name], notifications));
}

/**
 * Fills in the placeholders. Kinds of things are sent as the server's own words, such as "posts", and translated
 * here.
 */
export function fillInNotification(text: string, data: TextValues, { notifications }: Texts): string {
  const kinds: Readonly<Record<string, string>> = notifications.dataParams;
  return fillIn(text, { ...data, domain: kinds[String(data.domain)] ?? data.domain });
}
