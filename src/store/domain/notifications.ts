import type { Notification } from '@/model/records';
import { createEntityMap, type EntityMap, entriesOf, withRecords } from './entityMap';

export type NotificationMap = EntityMap<Notification>;

export const actionTypeKeys = {
  MARK_ALL_AS_READ: 'domain:notification/MARK_ALL_AS_READ',
  REMOVE: 'domain:notification/REMOVE',
  RESTORE: 'domain:notification/RESTORE',
} as const;

export const actionCreators = {
  /** Has an empty payload, because the entity store ignores actions without one. */
  markAllAsRead: () => ({ type: actionTypeKeys.MARK_ALL_AS_READ, payload: {} }),
  remove: (id: string) => ({ type: actionTypeKeys.REMOVE, payload: { id } }),
  restore: (id: string) => ({ type: actionTypeKeys.RESTORE, payload: { id } }),
};

type NotificationAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function notificationReducer(
  notifications: NotificationMap = createEntityMap(),
  action: NotificationAction,
): NotificationMap {
  switch (action.type) {
    case actionTypeKeys.MARK_ALL_AS_READ:
      return flag(
        notifications,
        // Notifications that are read already stay the same objects, so that they are not rendered again.
        entriesOf(notifications).flatMap(([id, { isViewed }]) => (isViewed ? [] : [id])),
        { isViewed: true },
      );
    case actionTypeKeys.REMOVE:
      return flag(notifications, [action.payload.id], { isDeleted: true });
    case actionTypeKeys.RESTORE:
      return flag(notifications, [action.payload.id], { isDeleted: false });
    default:
      return notifications;
  }
}

/** Sets a flag on the given notifications, as far as they are loaded. */
function flag(
  notifications: NotificationMap,
  ids: readonly string[],
  flags: Pick<Partial<Notification>, 'isViewed' | 'isDeleted'>,
): NotificationMap {
  return withRecords(
    notifications,
    ids.flatMap((id) => {
      const notification = notifications[id];
      return notification ? [[id, { ...notification, ...flags }]] : [];
    }),
  );
}
