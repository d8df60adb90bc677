import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Room } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { RowList } from '@/platform/RowList';
import { databasePath } from '@/platform/realtimeDatabase';
import { DatabaseWaiting } from '@/shared/components/DatabaseWaiting';
import { Optional } from '@/shared/components/Optional';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDatabasePages } from '@/shared/hooks/useDatabasePages';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { LeadToRiders } from '@/shared/profile/LeadToRiders';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { useAppSelector } from '@/store/hooks';
import { RoomItem } from './RoomItem';

/** The riders with whom the rider has written, the latest first. */
export function ChatScreen() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const me = useAppSelector(({ auth }) => auth.user.profile);
  const { youBlocked } = useBlockedProfilesContext();
  const { data, isMissing, requestNextPage, requestReset } = useDatabasePages<readonly Room[]>(
    {
      ref: databasePath('chats', 'rooms', me),
      orderByChild: 'updatedAt',
      isRemembered: true,
      isPaused: !isFocused,
    },
    orderedTransform,
  );
  const [isDeleted, deleteRoom] = useDeletion(me);

  useEffect(() => {
    if (isFocused)
      Analytics.logEvent(Prefixes.SCREEN).loaded('chat').sendWithParameters({ screenName: 'chat' });
  }, [isFocused]);

  if (!data)
    return (
      <ThemedBackground>
        {isMissing ? <ResponseError error={null} onReload={requestReset} /> : <DatabaseWaiting />}
      </ThemedBackground>
    );
  const rooms = data
    .filter((room) => !isDeleted(room) && !youBlocked.some(({ _id }) => _id === room._id))
    .sort((one, other) => other.updatedAt - one.updatedAt);
  if (rooms.length === 0)
    return (
      <ThemedBackground>
        <LeadToRiders text={I18n.t('client.emptyStates.loggedInUser.chatHelpMessage')} />
      </ThemedBackground>
    );
  return (
    <ThemedBackground testID="rooms-list">
      <RowList
        data={rooms}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          // One that cannot be drawn is left out.
          <Optional>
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
          </Optional>
        )}
        onEndReached={requestNextPage}
      />
    </ThemedBackground>
  );
}

/** Gives whether a room is deleted, and what deletes one: it goes at once, and comes back when the server refuses. */
function useDeletion(me: string) {
  /** By room: its last change then. With the next message it is there again. */
  const [deleted, setDeleted] = useState<Readonly<Record<string, number>>>({});
  const notificationBar = useNotificationBar();
  const isDeleted = ({ _id, updatedAt }: Room) => updatedAt <= (deleted[_id] ?? 0);

  async function deleteRoom({ _id: roomId, updatedAt }: Room): Promise<void> {
    setDeleted((others) => ({ ...others, [roomId]: updatedAt }));
    notificationBar.success(I18n.t('client.chat.notificationMessages.delete'));
    Analytics.logEvent(Prefixes.CHAT).delete_room().sendWithParameters({ userId: me, roomId });
    try {
      await createAction(ActionTypes.DELETE_CHATROOM, { roomId });
    } catch (error) {
      setDeleted(({ [roomId]: _, ...others }) => others);
      notificationBar.error(error, I18n.t('client.errors.general'));
    }
  }
  return [isDeleted, deleteRoom] as const;
}
