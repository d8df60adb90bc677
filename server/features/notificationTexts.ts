/** The English texts of notifications: in the list, where the author's name stands before them, and pushed. */
export interface NotificationText {
  readonly text: string;
  /** Title of the push message; the author's name when there is none. */
  readonly title?: string;
  /** Body of the push message where it differs from `text`. */
  readonly body?: string;
}

const BY_BRUMO = { title: 'Brumo' };

/** The names are those under which the application's catalogues have the texts in the rider's language. */
export const notificationTexts = {
  'post.video.finished': { text: 'Video finished uploading ✅', ...BY_BRUMO },
  'post.video.uploadError': {
    text: "Couldn't upload your video. Please try another video if this persists.",
    ...BY_BRUMO,
  },
  'post.violation': {
    text: 'Your post seems to violate the Community Guidelines. If you disagree, please contact support.',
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
    body: 'just made a Featured Post on %{club}',
  },
  'comments.comment': { text: 'commented: %{text}', title: '%{username} commented', body: '%{text}' },
  'comments.toThreadOwner': {
    text: 'commented on your %{domain}: %{text}',
    title: '%{username} commented on your %{domain}',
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
} satisfies Readonly<Record<string, NotificationText>>;

export type NotificationKey = keyof typeof notificationTexts;

/** How a text names the kinds of things, which travel as the server's own words. */
const WORDS: Readonly<Record<string, string>> = {
  'club-post': 'club post',
  'club-posts': 'club post',
  'club-rides': 'club ride',
  posts: 'post',
  rides: 'ride',
  activities: 'ride',
  activity: 'ride',
  events: 'event',
};

/** The English text with its placeholders filled in. */
export function fillIn(text: string, data: Readonly<Record<string, string>>): string {
  return text.replace(/%\{(\w+)\}/g, (_, name: string) => {
    const value = data[name] ?? '';
    return name === 'domain' ? (WORDS[value] ?? value) : value;
  });
}
