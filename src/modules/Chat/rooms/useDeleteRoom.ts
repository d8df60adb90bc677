import { useSyncExternalStore } from 'react';
import { createAction } from '@/api/actions';
import { outbox } from '@/api/outbox';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Room } from '@/model/records';
import { createObservable } from '@/platform/observable';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import type { ListedRoom } from './toRooms';

/**
 * The `updatedAt` of each room at its deletion, by rider and room. A newer message brings the room back. Kept here, as
 * rooms are in the Realtime Database and not in the store, and the rider may leave the list before the server responds.
 */
const deletions = createObservable<Readonly<Record<string, number>>>({});
const keyOf = (me: string, roomId: string) => `${me} ${roomId}`;
const setDeletion = (key: string, updatedAt: number) =>
  deletions.set({ ...deletions.get(), [key]: updatedAt });

/** Returns `isDeleted` and `deleteRoom`. The deletion is optimistic: the room comes back when the server refuses. */
export function useDeleteRoom(me: string) {
  const deleted = useSyncExternalStore(deletions.subscribe, deletions.get);
  const notificationBar = useNotificationBar();
  const isDeleted = ({ _id, updatedAt }: Room) => updatedAt <= (deleted[keyOf(me, _id)] ?? 0);

  async function deleteRoom({ _id: roomId, updatedAt, queued }: ListedRoom): Promise<void> {
    setDeletion(keyOf(me, roomId), updatedAt);
    Analytics.logEvent(Prefixes.CHAT).delete_room().sendWithParameters({ userId: me, roomId });
    try {
      await createAction(ActionTypes.DELETE_CHATROOM, { roomId });
    } catch (error) {
      setDeletion(keyOf(me, roomId), 0);
      notificationBar.error(error, I18n.t('client.errors.general'));
      return;
    }
    for (const { _id } of queued) outbox.remove(_id);
    notificationBar.success(I18n.t('client.chat.notificationMessages.delete'));
  }
  return [isDeleted, deleteRoom] as const;
}
