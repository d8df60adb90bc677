/*
 * Lists the riders who have an open invitation to a club. withFirebase reads the club's invites
 * and passes them on as users along with the paging props, and reaching the end of the list
 * requests the next page. The rows carry no action.
 */
import { I18n } from '@/localization';
import type { Club, ClubEntry } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { type Paging, withFirebase } from '@/shared/withFirebase';

/** Riders with a pending invitation. */
export const InvitesTab = withFirebase<{ club: Club }, 'users', readonly ClubEntry[]>(
  ({ club }) => ({
    ref: databasePath('clubs', 'invites', club._id),
    propName: 'users',
    orderByChild: 'userName',
    direction: 'asc',
    limit: 200,
    notFoundMessage: I18n.t('client.clubs.clubManageMembers.tabs.invites.notFoundMessage'),
  }),
  orderedTransform,
)(Invited);

/**
 * The users prop is optional because it can be absent before data arrives; the list then falls
 * back to an empty array.
 */
interface InvitedProps extends Paging {
  users?: readonly ClubEntry[];
}

/**
 * Entries without a userId are dropped, since it serves as the row key. The filter returns a new
 * array, so sorting leaves the prop untouched. The second sort matters because the database
 * compares character codes: it puts "Zoe" before "adam", while localeCompare puts "adam" first.
 */
function Invited({ users = [], isLoadingMore, requestNextPage }: InvitedProps) {
  return (
    <VirtualList
      data={users.filter(({ userId }) => userId).sort((a, b) => a.userName.localeCompare(b.userName))}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => <UserListItem user={item} />}
      onEndReached={requestNextPage}
      ListFooterComponent={isLoadingMore ? <DatabaseLoading /> : null}
    />
  );
}
