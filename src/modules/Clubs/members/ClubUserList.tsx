import { IconNames } from '@/model/drawings';
import type { Club, ClubEntry } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { DatabaseWaiting } from '@/shared/components/DatabaseWaiting';
import { EmptyState } from '@/shared/components/EmptyState';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { type Paging, withFirebase } from '@/shared/withFirebase';
import { UserContextOptions } from './memberActions';
import { UserContext } from './UserContext';

interface ClubUserListProps {
  /** The path of the list in the Realtime Database. */
  refPath: string | null;
  /** Shown when the list is empty. */
  notFoundMessage: string;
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
    notFoundComponent: <EmptyState icon={IconNames.Club} text={notFoundMessage} />,
  }),
  orderedTransform,
)(Users);

interface UsersProps extends ClubUserListProps, Paging {
  users?: readonly ClubEntry[];
}

function Users({ users = [], club, contextOptions, isLoadingMore, requestNextPage }: UsersProps) {
  const moderators = useDatabaseValue<object>(databasePath('clubs', 'member-roles', club._id, 'moderator'));
  const canPromote = contextOptions.includes(UserContextOptions.PROMOTE);
  const isModerator = ({ userId }: ClubEntry) => canPromote && Object.hasOwn(moderators ?? {}, userId);
  return (
    <VirtualList
      data={users.filter(({ userId }) => userId)}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => (
        <UserListItem
          user={item}
          isOwner={item.userId === club.owner.userId}
          isModerator={isModerator(item)}
          action={
            <UserContext
              user={item}
              club={club}
              options={isModerator(item) ? contextOptions.map(demoteInstead) : contextOptions}
            />
          }
        />
      )}
      onEndReached={requestNextPage}
      ListFooterComponent={isLoadingMore ? <DatabaseWaiting /> : null}
    />
  );
}

/** A moderator's menu offers to demote them instead of promoting them. */
const demoteInstead = (option: UserContextOptions) =>
  option === UserContextOptions.PROMOTE ? UserContextOptions.DEMOTE : option;
