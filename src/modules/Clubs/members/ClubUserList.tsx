/*
 * Draws one list of a club's riders with an action menu in each row. withFirebase loads the
 * entries at the given path in pages, and Users combines them with the moderators, the owner and
 * the signed-in rider's id. From these facts actionsFor picks the menu entries, which UserContext
 * then shows and carries out.
 */
import type { Club, ClubEntry } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { type Paging, withFirebase } from '@/shared/withFirebase';
import { actionsFor, UserContextOptions } from './memberActions';
import { UserContext } from './UserContext';

interface ClubUserListProps {
  /** The path of the list in the Realtime Database. */
  refPath: string | null;
  /** Shown when the list is empty. */
  notFoundMessage: string;
  /**
   * Used for the owner's id, the moderators' path and the commands; the list itself comes from
   * refPath.
   */
  club: Club;
  /** The entries in each rider's menu. */
  contextOptions: readonly UserContextOptions[];
}

/** One of the lists of riders for those who manage a club, updated live. */
export const ClubUserList = withFirebase<ClubUserListProps, 'users', readonly ClubEntry[]>(
  ({ refPath, notFoundMessage }) => ({
    ref: refPath,
    propName: 'users',
    orderByChild: 'userName',
    direction: 'asc',
    notFoundMessage,
  }),
  orderedTransform,
)(Users);

interface UsersProps extends ClubUserListProps, Paging {
  users?: readonly ClubEntry[];
}

function Users({ users = [], club, contextOptions, isLoadingMore, requestNextPage }: UsersProps) {
  // The rows do not wait for this value. Until it arrives the fallback is an empty object, and the
  // marks follow with the next render.
  const moderators = useDatabaseValue<object>(databasePath('clubs', 'member-roles', club._id, 'moderator'));
  const myId = useMyProfileId();
  // Only the list of all members marks the moderators.
  const marksModerators = contextOptions.includes(UserContextOptions.PROMOTE);
  return (
    <VirtualList
      data={users.filter(({ userId }) => userId)}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => {
        // The mark depends on the tab as well as the rider: a moderator has isModerator true among
        // the members, whose options contain PROMOTE, but false in the other lists.
        const status = {
          isOwner: item.userId === club.owner.userId,
          isModerator: marksModerators && Object.hasOwn(moderators ?? {}, item.userId),
        };
        // isMe is added here and kept out of status, because status is also spread into the row's
        // props below.
        const options = actionsFor({ ...status, isMe: item.userId === myId }, contextOptions);
        return (
          <UserListItem
            user={item}
            {...status}
            action={<UserContext user={item} club={club} options={options} />}
          />
        );
      }}
      onEndReached={requestNextPage}
      ListFooterComponent={isLoadingMore ? <DatabaseLoading /> : null}
    />
  );
}
