/*
 * Shows the rider's conversations by merging two sources: the rooms in the Realtime Database,
 * loaded page by page, and the messages still in the outbox. `toRooms` joins and sorts them, then
 * deleted and hidden rooms are filtered out, and each remaining one becomes a `RoomItem`. Once a
 * list has come from the server and not from the cache, executed messages leave the outbox.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { outbox } from '@/api/outbox';
import { isExecuted } from '@/api/pendingRequests';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Room } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { useIsRoomHidden } from '../useIsRoomHidden';
import { useQueuedMessages } from '../useQueuedMessages';
import { RoomItem } from './RoomItem';
import { toRooms } from './toRooms';
import { useDeleteRoom } from './useDeleteRoom';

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
      step: 1,
      isCached: true,
      isPaused: !isFocused,
    },
    orderedTransform,
  );
  const queued = useQueuedMessages();
  const [isDeleted, deleteRoom] = useDeleteRoom(me);

  // An effect event, so that it reads the current `queued` without making the effect below depend
  // on it. With that dependency, a message that has just been delivered would be removed at once,
  // while `data` is still the list from before it, and the row would fall back to the older
  // preview.
  const removeExecuted = useEffectEvent(() => {
    for (const { _id, deliveredAt } of queued) if (isExecuted(deliveredAt)) outbox.remove(_id);
  });
  useEffect(() => {
    // The list that the server sends afterwards includes them.
    if (data && !isFromCache) removeExecuted();
  }, [data, isFromCache]);

  // Logged again each time the screen regains focus, for example on the way back from a
  // conversation.
  useEffect(() => {
    if (isFocused)
      Analytics.logEvent(Prefixes.SCREEN).loaded('chat').sendWithParameters({ screenName: 'chat' });
  }, [isFocused]);

  // Merging has to come before filtering, because a queued message can raise a room's `updatedAt`.
  // A room deleted at 500 with a new message queued at 600 is compared as 600 <= 500, so it is
  // listed again.
  const rooms = toRooms(data ?? [], queued).filter((room) => !isDeleted(room) && !isHidden(room._id));
  // Queued messages alone are enough for a list: this branch is only for when there are neither
  // loaded rooms nor any from the outbox to show.
  if (!data && rooms.length === 0)
    return (
      <ThemedBackground>
        {isMissing ? <ResponseError error={null} onReload={requestReset} /> : <DatabaseLoading />}
      </ThemedBackground>
    );
  if (rooms.length === 0)
    return (
      <ThemedBackground>
        <EmptyList text={I18n.t('client.emptyStates.loggedInUser.chatHelpMessage')} />
      </ThemedBackground>
    );
  // While `data` is still missing, the rooms from the outbox are shown with the loading indicator
  // below them.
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
        onEndReachedThreshold={0.8}
        ListFooterComponent={!data || isLoadingMore ? <DatabaseLoading /> : null}
      />
    </ThemedBackground>
  );
}
