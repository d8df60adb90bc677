import type { Notification } from '../../src/model/records';

/** The values of a text's placeholders, by name. */
export type TextValues = NonNullable<Notification['localized']>['data'];

/** A notification in English: in the list, where the author's name stands before it, and pushed. */
interface NotificationText {
  readonly text: string;
  /** Title of the push message; the author's name when there is none. */
  readonly title?: string;
  /** Body of the push message where it differs from `text`. */
  readonly body?: string;
}

const BY_BRUMO = { title: 'Brumo' };

/** The names are those under which the application's catalogues have the texts in the rider's language. */
const notificationTexts = {
  'post.video.finished': { text: 'Video finished uploading ✅', ...BY_BRUMO },
  'post.video.uploadError': {
    text: "Couldn't upload your video. Please try another video if this persists.",
    ...BY_BRUMO,
  },
  'post.violation': {
    text: 'Your post seems to violate our Community Guidelines. If you think this is a mistake, please contact support@brumo.example',
    ...BY_BRUMO,
  },
  'clubs.invite': { text: 'invited you to %{club}!' },
  'clubs.promoted': { text: "You've been made a moderator of %{club}", ...BY_BRUMO },
  'clubs.join': { text: 'joined %{club}' },
  'clubs.joinRequest': {
    text: 'has requested to join %{club}',
    title: 'New join request',
    body: '%{username} has requested to join %{club}',
  },
  'clubs.accepted': { text: 'Your request to join %{club} has been approved', title: '%{club}' },
  'clubs.post': { text: 'posted to %{club}' },
  'clubs.pinned': {
    text: '%{authorName} just made a Featured Post on %{club}',
    title: '%{authorName}',
    body: 'just made a Featured Post on %{club}',
  },
  'comments.comment': { text: 'commented: %{text}', title: '%{username} commented', body: '%{text}' },
  'comments.toThreadOwner': {
    text: 'commented on your %{domain}: %{text}',
    title: '%{authorName} commented on your %{domain}',
    body: '%{text}',
  },
  'events.eventUpdate': {
    text: 'Event %{title} details have been updated',
    title: '%{title}',
    body: 'Event details have been updated',
  },
  'events.cancelled': {
    text: 'Event %{title} has been cancelled',
    title: '%{title}',
    body: 'Event has been cancelled',
  },
  'events.invited': { text: 'invited you to the event %{title}' },
  'events.startsReminder': {
    text: 'Event %{title} starts in %{time}',
    title: '%{title}',
    body: 'Event starts in %{time}',
  },
  'events.newReservation.accepted': { text: 'reserved a spot to your event %{title}' },
  'events.newReservation.interested': { text: 'is interested in your event %{title}' },
  'events.newReservation.declined': { text: 'is unable to attend your event %{title}' },
  'events.recommendations.createdNearby': { text: 'created an event near you' },
  'events.recommendations.created': { text: 'created an event' },
  'follows.follow': { text: 'followed you' },
  'likes.like': { text: 'liked your %{domain}' },
  'mentions.mention': { text: 'mentioned you in a %{domain}' },
  'newUserWelcome.welcome': { text: 'welcomes you to Brumo' },
  'newUserWelcome.welcomeMessageConfirm': {
    text: 'welcome sent',
    body: 'welcome sent to %{username}',
    ...BY_BRUMO,
  },
  'chat.message': { text: '%{message}' },
  // The application has no text of its own for this one.
  'announcements.search': { text: 'You can now search for places and hashtags too', ...BY_BRUMO },
} satisfies Readonly<Record<string, NotificationText>>;

export type NotificationKey = keyof typeof notificationTexts;

/** Every text under its full key: the application knows those of the server, phones may know the native ones. */
export const englishTexts: ReadonlyMap<string, string> = new Map([
  ['server.notifications.fallback', 'You have a new notification'],
  ['native.notifications.fallback.title', BY_BRUMO.title],
  ['native.notifications.fallback.body', 'You have a new message'],
  ...Object.entries<NotificationText>(notificationTexts).flatMap(
    ([key, { text, title = '%{username}', body = text }]): [string, string][] => [
      [`server.notifications.${key}`, text],
      [`native.notifications.${key}.title`, title],
      [`native.notifications.${key}.body`, body],
    ],
  ),
]);

/** How a text names the kinds of things, which travel as the server's own words. */
const WORDS: ReadonlyMap<unknown, string> = new Map([
  ['club-post', 'club post'],
  ['club-rides', 'club ride'],
  ['posts', 'post'],
  ['rides', 'ride'],
  ['activities', 'ride'],
  ['activity', 'ride'],
  ['events', 'event'],
]);

/** The text with its placeholders filled in. */
export function fillIn(text: string, data: TextValues): string {
  return text.replace(/%\{(\w+)\}/g, (_, name: string) => {
    const value = data[name];
    return String((name === 'domain' && WORDS.get(value)) || (value ?? ''));
  });
}
