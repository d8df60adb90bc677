/*
 * Reads notifications with plain requests, and changes them with commands sent through
 * `createAction`. The unread count is requested through `startupCache`, whereas pages go straight
 * to `http`. A page's cursors have the type that the next request accepts as parameters.
 */
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import { Paths } from '@/model/paths';
import type { Notification, PageCursor } from '@/model/records';
import { type ActionResult, createAction } from './actions';
import { http } from './http';
import { startupCache } from './startupCache';
import { v2ApiUrl } from './urls';

interface Count {
  readonly count: number;
}

export async function fetchUnreadCount(): Promise<number> {
  const { data } = await startupCache.hit<Count>({ url: `${v2ApiUrl}${Paths.NOTIFICATIONS}/count` });
  return data.count;
}

interface NotificationsPage {
  readonly data: readonly Notification[];
  /** Lead to the pages before and after this one. */
  readonly cursors: PageCursor;
}

export async function fetchNotifications(
  params: PageCursor & { readonly limit?: number } = {},
): Promise<NotificationsPage> {
  // The caller's values come last and win: `{ limit: 1 }` requests one, no argument 25. A `limit`
  // explicitly set to undefined would also replace the 25.
  const { data } = await http.get<NotificationsPage>(v2ApiUrl + Paths.NOTIFICATIONS, {
    params: { limit: 25, ...params },
  });
  return data;
}

/** The result's `data.count` is how many unread ones are left. */
export function deleteNotification(id: string): Promise<ActionResult<Count>> {
  // Read once, so that the logged event and the command name the same rider.
  const userId = getCurrentUserId();
  Analytics.logEvent(Prefixes.NOTIFICATIONS).delete().sendWithParameters({ userId });
  return createAction(ActionTypes.DELETE_NOTIFICATION, { id, userId });
}

/** The result's `data.count` is how many unread ones are left. */
export const markAsRead = (ids: readonly string[]): Promise<ActionResult<Count>> =>
  createAction(ActionTypes.MARK_AS_READ, ids);

export const markAllAsRead = () => createAction(ActionTypes.MARK_ALL_AS_READ, {});
