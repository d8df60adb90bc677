import { randomUUID } from 'node:crypto';
import { channelKeyToParts } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import type { NotificationCategories } from '../../src/model/notifications';
import type { Notification } from '../../src/model/records';
import type { SignedInRoutes } from '../../src/model/routes';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { showPage } from '../core/paging';
import type { Services } from '../core/services';
import type { StoredNotification } from '../core/tables';
import { type Language, textsIn } from '../core/texts';
import { avatarOf } from './avatars';
import { getLocalizedNotification } from './getLocalizedNotification';
import {
  continuesName,
  fillInNotification,
  listText,
  type NotificationKey,
  type TextValues,
} from './notificationTexts';
import { canSee } from './visibleRiders';

export const notifications: Feature = {
  requests: {
    'GET api/v2/notifications/count': ({ rider, services }) => unreadCount(services, rider),

    'GET api/v2/notifications': ({ rider, query, services }) =>
      showPage(query, notificationsOf(services, rider), {
        time: ({ createdAt }) => createdAt,
        show: (notification) => withAuthor(services, notification),
      }),
  },
  commands: {
    // The data is the list of ids itself.
    [ActionTypes.MARK_AS_READ]: (ids, { rider, services }) => {
      const { notifications: all } = services.tables;
      for (const id of Object.values(ids).map(asText))
        if (all.get(id)?.to === rider) all.update(id, { isViewed: true });
      return unreadCount(services, rider);
    },

    [ActionTypes.MARK_ALL_AS_READ]: (_, { rider, services: { tables } }) => {
      for (const { id, to, isViewed } of tables.notifications.values())
        if (to === rider && !isViewed) tables.notifications.update(id, { isViewed: true });
    },

    [ActionTypes.DELETE_NOTIFICATION]: ({ id }, { rider, services }) => {
      const { notifications: all } = services.tables;
      if (all.get(asText(id))?.to === rider) all.delete(asText(id));
      return unreadCount(services, rider);
    },

    [ActionTypes.SAVE_REGISTRATION_TOKEN]: ({ token }, { rider, services: { database } }) =>
      database.set(`/users/${rider}/config/instanceId`, asText(token) || null),
  },
};

export interface NewNotification {
  /** The recipient. */
  readonly to: string;
  readonly key: NotificationKey;
  /** The values of the text's placeholders. `domain` is the server's word for a kind of thing, such as "posts". */
  readonly data?: Readonly<Record<string, string>>;
  readonly category: NotificationCategories;
  /** The rider who caused the notification. */
  readonly author?: string;
  /** Shows a button to follow the author. */
  readonly canFollow?: boolean;
  /** The screen that a tap opens. */
  readonly route?: SignedInRoutes;
  readonly params?: Readonly<Record<string, string | number | boolean>>;
  /** The channels of this notification. A rider who has muted one of them, or its domain, gets no push message. */
  readonly channels: readonly string[];
  /** False for notifications that are only pushed, such as chat messages. */
  readonly isListed?: boolean;
}

/** Notifies a rider: in their list of notifications, and with a push message. */
export function notify(services: Services, notification: NewNotification): void {
  const { tables, pushes, now } = services;
  const { to, author, key, data = {}, route, params, channels, isListed = true } = notification;
  const canNotify = author === undefined || (author !== to && canSee(services, author, to));
  if (!canNotify || !tables.profiles.has(to)) return;

  const name = (author && tables.profiles.get(author)?.username) || 'Brumo';
  const pushed = { username: name, authorName: name, ...data };
  const { pushNotification } = getLocalizedNotification({
    body: listKey(notification),
    pushNotification: {
      title: { key: `native.notifications.${key}.title`, data: pushed },
      body: { key: `native.notifications.${key}.body`, data: pushed },
      opts: pushTextsIn(tables.languages.get(to)?.tag, key, pushed),
    },
  });
  const id = randomUUID();
  if (isListed) tables.notifications.put(id, listEntry(notification, id, now()));

  const settings = tables.settings.get(to)?.channels ?? {};
  const isMuted = (channel = '') => settings[channel]?.subscribed === false;
  if (channels.some((channel) => isMuted(channel) || isMuted(channelKeyToParts(channel).domain))) return;
  pushes.send(to, {
    notification: pushNotification,
    data: {
      ...Object.fromEntries(Object.entries(params ?? {}).map(([name, value]) => [name, String(value)])),
      ...(route && { route }),
      ...(isListed && { id }),
      isVisible: String(isListed),
      channels: channels.join(','),
    },
  });
}

const listKey = ({ key, data = {} }: Pick<NewNotification, 'key' | 'data'>) => ({
  key: `server.notifications.${key}`,
  data,
});

/** An unread notification for its recipient's list. */
export function listEntry(
  notification: Omit<NewNotification, 'channels' | 'isListed'>,
  id: string,
  createdAt: number,
): StoredNotification {
  const { body, localized } = getLocalizedNotification({ body: listKey(notification) });
  return {
    id,
    to: notification.to,
    createdAt,
    isViewed: false,
    category: notification.category,
    body,
    localized,
    authorId: notification.author,
    actionButton: notification.canFollow,
    navigationRoute: notification.route,
    navigationParams: notification.params,
  };
}

/**
 * Push texts only exist in English. In other languages a push message uses the text of the list, below the author's name
 * if it continues that.
 */
function pushTextsIn(
  language: Language = 'en',
  key: NotificationKey,
  data: TextValues & { username: string },
) {
  if (language === 'en') return undefined;
  const texts = textsIn(language);
  const body = fillInNotification(listText(texts, key), data, texts);
  return continuesName(`server.notifications.${key}`) ? { title: data.username, body } : { body };
}

/** Leaves out notifications from riders who were blocked since. */
const notificationsOf = (services: Services, rider: string) =>
  services.tables.notifications.filter(
    ({ to, authorId }) => to === rider && (!authorId || canSee(services, rider, authorId)),
  );

const unreadCount = (services: Services, rider: string) => ({
  count: notificationsOf(services, rider).filter(({ isViewed }) => !isViewed).length,
});

/**
 * Adds the author's current picture, and the name if the text continues it: the application puts the name of the
 * author before every text.
 */
function withAuthor(services: Services, { to: _, ...stored }: StoredNotification): Notification {
  const { authorId, ...notification } = stored;
  const author = authorId && services.tables.profiles.get(authorId);
  if (!author) return stored;
  return {
    ...notification,
    ...(continuesName(stored.localized?.key) && { authorId, authorName: author.username }),
    authorAccountTypes: author.accountTypes,
    avatarUrl: avatarOf(services, author._id),
  };
}
