/*
 * Offers the riders whom the signed-in rider follows as candidates for an invitation.
 * LocalStateList fetches them through a callback that takes a cursor, and each row becomes an
 * InviteUser. The club does not influence which riders are fetched; it is just passed to the rows.
 */
import type { Club } from '@/model/records';
import { EmptyFollowingList } from '@/modules/Profile/follows/EmptyFollowingList';
import { fetchFollowingList } from '@/modules/Profile/follows/fetchFollows';
import { LocalStateList } from '@/shared/lists/LocalStateList';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { InviteUser } from './InviteUser';

/** Riders whom the signed-in rider follows. */
export function MyFollowingTab({ club }: { club: Club }) {
  const me = useMyProfileId();
  return (
    <LocalStateList
      listKey={me}
      fetchData={(cursor) => fetchFollowingList(me, cursor)}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <InviteUser rider={item} club={club} />}
      bounces={false}
      notFoundComponent={<EmptyFollowingList isMyProfile />}
    />
  );
}
