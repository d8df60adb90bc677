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
  /** Of the list in the Realtime Database. */
  refPath: string | null;
  /** Is said when nobody is in it. */
  notFoundMessage: string;
  club: Club;
  /** What can be done with each rider. */
  contextOptions: readonly UserContextOptions[];
}

/** One of a club's lists of riders, live, for those who manage the club. */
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
              options={isModerator(item) ? contextOptions.map(takeBack) : contextOptions}
            />
          }
        />
      )}
      onEndReached={requestNextPage}
      ListFooterComponent={isLoadingMore ? <DatabaseWaiting /> : null}
    />
  );
}

/** Who is a moderator can't be made one. */
const takeBack = (option: UserContextOptions) =>
  option === UserContextOptions.PROMOTE ? UserContextOptions.DEMOTE : option;
