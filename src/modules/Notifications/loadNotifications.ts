import { fetchNotifications, markAllAsRead } from '@/api/notifications';
import { actionCreators as domain } from '@/store/domain/entityStore';
import { normalize } from '@/store/domain/lists';
import { actionCreators as records } from '@/store/domain/notifications';
import type { useAppStore } from '@/store/hooks';
import { actionCreators as list, type NotificationsState } from './notificationsSlice';

type Store = ReturnType<typeof useAppStore>;

/** Whether the first page has come. Only the server says that there is nothing older. */
export const isLoaded = ({ keys, cursors }: NotificationsState): boolean =>
  keys.length > 0 || cursors.after === null;

/**
 * Brings what is newer than the list, or the first page of a list that is empty. `isAnew` begins it again: what the rider has
 * read or deleted on another device is so here as well.
 */
export async function loadLatest(store: Store, isAnew = false): Promise<void> {
  const { before } = store.getState().notifications.cursors;
  const top = isAnew ? undefined : before;
  const page = await load(top ? { before: top } : {});
  // Another answer came first. This one may know of more: what the list still misses is asked for.
  if (store.getState().notifications.cursors.before !== before) return loadLatest(store, isAnew);
  store.dispatch(domain.updateNotifications(page.entities));
  // With more than one page of newer ones, the list would have a gap.
  const isJoined = top && !page.cursors.after;
  store.dispatch((isJoined ? list.prependKeys : list.setKeys)(page.keys, page.cursors));
}

export async function loadOlder(store: Store): Promise<void> {
  const { after } = store.getState().notifications.cursors;
  if (!after) return;
  const page = await load({ after });
  if (store.getState().notifications.cursors.after !== after) return;
  store.dispatch(domain.updateNotifications(page.entities));
  store.dispatch(list.appendKeys(page.keys, page.cursors));
}

/** How often the rider has marked all as read. */
let readings = 0;

async function load(place: Parameters<typeof fetchNotifications>[0]) {
  const before = readings;
  const { data, cursors } = await fetchNotifications(place);
  if (!Array.isArray(data)) throw new Error('This is no page of notifications');
  // The page may be from before all were marked as read.
  if (before !== readings) return load(place);
  const { keys, entities } = normalize(data);
  // Where nothing is older, the server may leave the cursor out.
  return { keys: keys.filter(Boolean), entities, cursors: { ...cursors, after: cursors?.after || null } };
}

export async function readAll({ dispatch }: Store): Promise<void> {
  await markAllAsRead();
  readings += 1;
  dispatch(records.markAllAsRead());
}
