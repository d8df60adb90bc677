import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { pushApiAction } from '@/api/actions';
import { isAlreadyGone } from '@/api/command';
import { outbox } from '@/api/outbox';
import shortId from '@/api/shortId';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Room } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { FindRidersEmptyState } from '@/shared/profile/FindRidersEmptyState';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { useIsRoomHidden } from '../useIsRoomHidden';
import { useSentMessages } from '../useSentMessages';
import { RoomItem } from './RoomItem';
import { type ListedRoom, toRooms } from './toRooms';

/** The list of conversations, the latest first. */
export function ChatScreen() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const me = useMyProfileId();
  const isHidden = useIsRoomHidden();
  const { data, isFromCache, isMissing, isLoadingMore, requestNextPage, requestReset } = useDatabasePages<
    readonly Room[]
  >(
    {
      ref: databasePath('chats', 'rooms', me),
      orderByChild: 'updatedAt',
      isCached: true,
      isPaused: !isFocused,
    },
    orderedTransform,
  );
  const sent = useSentMessages();
  const [isDeleted, deleteRoom] = useDeleteRoom(me, data);

  const removeDelivered = useEffectEvent(() => {
    for (const { _id, state } of sent) if (state === 'delivered') outbox.remove(_id);
  });
  useEffect(() => {
    // Delivered messages are included in the list that the server sends afterwards.
    if (data && !isFromCache) removeDelivered();
  }, [data, isFromCache]);

  useEffect(() => {
    if (isFocused)
      Analytics.logEvent(Prefixes.SCREEN).loaded('chat').sendWithParameters({ screenName: 'chat' });
  }, [isFocused]);

  const rooms = toRooms(data ?? [], sent).filter((room) => !isDeleted(room) && !isHidden(room._id));
  if (!data && rooms.length === 0)
    return (
      <ThemedBackground>
        {isMissing ? <ResponseError error={null} onReload={requestReset} /> : <DatabaseLoading />}
      </ThemedBackground>
    );
  if (rooms.length === 0)
    return (
      <ThemedBackground>
        <FindRidersEmptyState text={I18n.t('client.emptyStates.loggedInUser.chatHelpMessage')} />
      </ThemedBackground>
    );
  return (
    <ThemedBackground testID="rooms-list">
      <VirtualList
        data={rooms}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          // A room that cannot be rendered is left out.
          <LocalErrorBoundary>
            <RoomItem
              room={item}
              onPress={() =>
                navigation.navigate(SignedInRoutes.Conversation, {
                  receiverId: item._id,
                  userName: item.userName,
                  profileId: me,
                })
              }
              onDelete={() => void deleteRoom(item)}
            />
          </LocalErrorBoundary>
        )}
        onEndReached={requestNextPage}
        ListFooterComponent={!data || isLoadingMore ? <DatabaseLoading /> : null}
      />
    </ThemedBackground>
  );
}

/**
 * Returns `isDeleted` and `deleteRoom`. The deletion is optimistic: the room comes back when the server refuses. It is
 * kept here, because the rooms are in the Realtime Database and not in the store.
 */
function useDeleteRoom(me: string, rooms: readonly Room[] | undefined) {
  /** The room's `updatedAt` at its deletion, by room id. A newer message brings the room back. */
  const [deleted, setDeleted] = useState<Readonly<Record<string, number>>>({});
  const notificationBar = useNotificationBar();
  const isDeleted = ({ _id, updatedAt }: Room) => updatedAt <= (deleted[_id] ?? 0);
  const latestRooms = useRef(rooms);
  useEffect(() => {
    latestRooms.current = rooms;
  }, [rooms]);

  async function deleteRoom({ _id: roomId, updatedAt, sent }: ListedRoom): Promise<void> {
    setDeleted((others) => ({ ...others, [roomId]: updatedAt }));
    notificationBar.success(I18n.t('client.chat.notificationMessages.delete'));
    Analytics.logEvent(Prefixes.CHAT).delete_room().sendWithParameters({ userId: me, roomId });
    try {
      // A new id for each try: after a lost response the partner may have written again, and the server ignores
      // known ids.
      await pushApiAction({ type: ActionTypes.DELETE_CHATROOM, data: { roomId } }, undefined, shortId());
    } catch (error) {
      // The room may have been deleted although the response got lost.
      const isGone = latestRooms.current?.every(({ _id }) => _id !== roomId) ?? false;
      if (!isGone && !isAlreadyGone(error)) {
        setDeleted((others) => ({ ...others, [roomId]: 0 }));
        notificationBar.error(error, I18n.t('client.errors.general'));
        return;
      }
    }
    for (const { _id } of sent) outbox.remove(_id);
  }
  return [isDeleted, deleteRoom] as const;
}
