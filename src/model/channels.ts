import { ChannelDomains, ChannelQualifiers } from './notifications';

/** The key of a channel: its domain, the id of what it is about, and a qualifier, as far as they are there. */
const key = (...parts: (string | undefined)[]) => parts.filter(Boolean).join('-');

/** Builds the keys of the notification channels, by domain. */
export const channels = {
  club: {
    posts: (clubId: string) => key(ChannelDomains.club, clubId, ChannelQualifiers.posts),
    membership: (clubId: string) => key(ChannelDomains.club, clubId, ChannelQualifiers.membership),
    admin: (clubId: string) => key(ChannelDomains.club, clubId, ChannelQualifiers.admin),
  },
  /** Without an id: the channel of all events. */
  event: {
    scheduling: (eventId?: string) => key(ChannelDomains.event, eventId, ChannelQualifiers.scheduling),
    recommendations: (eventId?: string) =>
      key(ChannelDomains.event, eventId, ChannelQualifiers.recommendations),
    invites: (eventId?: string) => key(ChannelDomains.event, eventId, ChannelQualifiers.invites),
  },
  message: (profileId: string) => key(ChannelDomains.message, profileId),
  mention: (id: string) => key(ChannelDomains.mention, id),
  post: (postId: string) => key(ChannelDomains.post, postId),
  user: (profileId: string) => key(ChannelDomains.user, profileId),
  followers: () => key(ChannelDomains.followers),
  comments: () => key(ChannelDomains.comments),
  messages: () => key(ChannelDomains.messages),
  mentions: () => key(ChannelDomains.mentions),
  likes: () => key(ChannelDomains.likes),
  admin: () => key(ChannelDomains.admin),
  clubinvites: () => key(ChannelDomains.clubinvites),
} as const;

interface ChannelParts {
  readonly domain?: ChannelDomains;
  readonly entityId?: string;
  readonly qualifier?: readonly ChannelQualifiers[];
}

/**
 * Splits a channel key into its parts. "posts", "likes" and others are both a domain and a qualifier, and an id may
 * contain dashes, so the position decides: the domain comes first, qualifiers come last, and the id is in between.
 */
export function channelKeyToParts(channelKey: string): ChannelParts {
  const parts = channelKey.split('-');
  const domain = isOneOf(ChannelDomains, parts[0]) ? parts[0] : undefined;
  const rest = domain ? parts.slice(1) : parts;
  const qualifier: ChannelQualifiers[] = [];
  for (let last = rest.at(-1); isOneOf(ChannelQualifiers, last); last = rest.at(-1)) {
    qualifier.unshift(last);
    rest.pop();
  }
  const entityId = rest.join('-');
  return {
    ...(domain && { domain }),
    ...(entityId && { entityId }),
    ...(qualifier.length > 0 && { qualifier }),
  };
}

function isOneOf<T extends string>(names: Readonly<Record<string, T>>, text?: string): text is T {
  return Object.values<string | undefined>(names).includes(text);
}
