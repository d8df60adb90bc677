import { fetchNotifications, markAllAsRead } from '@/api/notifications';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import type { PageCursor } from '@/model/records';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { generateList, normalize } from '@/store/domain/lists';
import { actionCreators as records } from '@/store/domain/notifications';
import type { useAppStore } from '@/store/hooks';
import { actionCreators as list, type NotificationsState } from './notificationsSlice';

type Store = ReturnType<typeof useAppStore>;

/** Whether the first page has arrived. An `after` cursor of `null` means that the server has nothing older. */
export const isLoaded = ({ keys, cursors }: NotificationsState): boolean =>
  keys.length > 0 || cursors.after === null;

/** Loads notifications newer than the list, or the first page of an empty list. */
export async function loadLatest(store: Store): Promise<void> {
  const { before } = cursorsOf(store);
  const page = await fetchPage(before ? { before } : {});
  // Another response has changed the list meanwhile. This one may contain more, so whatever is still missing is
  // requested.
  if (cursorsOf(store).before !== before) return loadLatest(store);
  store.dispatch(domain.updateNotifications(page.entities));
  // When there is more than one page of newer notifications, prepending the first would leave a gap.
  const isAdjacent = before && !page.cursors.after;
  store.dispatch((isAdjacent ? list.prependKeys : list.setKeys)(page.keys, page.cursors));
}

export async function loadOlder(store: Store): Promise<void> {
  const { after } = cursorsOf(store);
  if (!after) return;
  const page = await fetchPage({ after });
  if (cursorsOf(store).after !== after) return;
  store.dispatch(domain.updateNotifications(page.entities));
  store.dispatch(list.appendKeys(page.keys, page.cursors));
}

/**
 * The cursors for newer and for older notifications. Where the server has sent none, the time of the newest and of the
 * oldest one in the list takes its place.
 */
function cursorsOf(store: Store): PageCursor {
  const { notifications, domain } = store.getState();
  const { before, after } = notifications.cursors;
  const loaded = generateList(notifications.keys, domain.notifications);
  return {
    before: before || loaded[0]?.createdAt,
    after: after === null ? null : after || loaded.at(-1)?.createdAt,
  };
}

/** Counts how often the rider has marked all as read. */
let timesMarkedAsRead = 0;

async function fetchPage(cursor: Parameters<typeof fetchNotifications>[0]) {
  const before = timesMarkedAsRead;
  const { data, cursors } = await fetchNotifications(cursor);
  if (!Array.isArray(data)) throw new Error('This is no page of notifications');
  // The page may be from before all notifications were marked as read.
  if (before !== timesMarkedAsRead) return fetchPage(cursor);
  const { keys, entities } = normalize(data);
  // Nothing is older than an empty page, whatever its cursors say.
  return {
    keys: keys.filter(Boolean),
    entities,
    cursors: data.length > 0 ? { ...cursors } : { ...cursors, after: null },
  };
}

export async function markAllNotificationsAsRead({ dispatch }: Store): Promise<void> {
  try {
    await markAllAsRead();
  } catch (error) {
    if (!(error instanceof SessionEnded)) logger.warn('Failed to mark all notifications as read');
    throw error;
  }
  timesMarkedAsRead += 1;
  dispatch(records.markAllAsRead());
}
