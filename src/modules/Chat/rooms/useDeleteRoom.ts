import { useState } from 'react';
import { createAction } from '@/api/actions';
import { isAlreadyGone } from '@/api/command';
import { outbox } from '@/api/outbox';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Room } from '@/model/records';
import { useLatest } from '@/shared/hooks/useLatest';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import type { ListedRoom } from './toRooms';

/**
 * Returns `isDeleted` and `deleteRoom`. The deletion is optimistic: the room comes back when the server refuses. The
 * deleted rooms are remembered here, because rooms are in the Realtime Database and not in the store.
 */
export function useDeleteRoom(me: string, rooms: readonly Room[] | undefined) {
  /** The room's `updatedAt` at its deletion, by room id. A newer message brings the room back. */
  const [deleted, setDeleted] = useState<Readonly<Record<string, number>>>({});
  const notificationBar = useNotificationBar();
  const isDeleted = ({ _id, updatedAt }: Room) => updatedAt <= (deleted[_id] ?? 0);
  const latestRooms = useLatest(rooms);

  async function deleteRoom({ _id: roomId, updatedAt, queued }: ListedRoom): Promise<void> {
    setDeleted((others) => ({ ...others, [roomId]: updatedAt }));
    Analytics.logEvent(Prefixes.CHAT).delete_room().sendWithParameters({ userId: me, roomId });
    try {
      await createAction(ActionTypes.DELETE_CHATROOM, { roomId });
    } catch (error) {
      // The room may have been deleted although the response got lost.
      const isGone = latestRooms.current?.every(({ _id }) => _id !== roomId) ?? false;
      if (!isGone && !isAlreadyGone(error)) {
        setDeleted((others) => ({ ...others, [roomId]: 0 }));
        notificationBar.error(error, I18n.t('client.errors.general'));
        return;
      }
    }
    for (const { _id } of queued) outbox.remove(_id);
    notificationBar.success(I18n.t('client.chat.notificationMessages.delete'));
  }
  return [isDeleted, deleteRoom] as const;
}
