import type { Club, ClubEntry } from '@/model/records';
import { RowList } from '@/platform/RowList';
import { orderedTransform } from '@/shared/clubs/orderedTransform';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { withFirebase } from '@/shared/withFirebase';
import type { UserContextOptions } from './memberActions';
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
    notFoundMessage,
  }),
  orderedTransform,
)(Users);

interface UsersProps extends ClubUserListProps {
  users?: readonly ClubEntry[];
  requestNextPage: () => void;
}

function Users({ users = [], club, contextOptions, requestNextPage }: UsersProps) {
  return (
    <RowList
      data={users.filter(({ userId }) => userId)}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => (
        <UserListItem
          user={item}
          isOwner={item.userId === club.owner.userId}
          action={<UserContext user={item} club={club} options={contextOptions} />}
        />
      )}
      onEndReached={requestNextPage}
    />
  );
}
