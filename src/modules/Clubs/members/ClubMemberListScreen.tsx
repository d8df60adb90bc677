/*
 * Shows who belongs to a club, to riders who may see it. The club record comes from
 * withClubProfile, and PermittedList decides between the list, a loading indicator and a message
 * that the list is hidden. MemberList then reads the moderators while LiveMembers pages through
 * the members, and MemberRows merges both with the owner into one list.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import type { Club, ClubEntry, ClubUser } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { VirtualList } from '@/platform/VirtualList';
import { UserListItem } from '@/shared/clubs/UserListItem';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { orderedTransform } from '@/shared/utilities/orderedTransform';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { type Paging, withFirebase } from '@/shared/withFirebase';
import { withClubProfile } from '../withClubProfile';
import { canSeeMembers } from './canSeeMembers';
import { useInviteButton } from './useInviteButton';

const texts = 'client.clubs.memberListScreen';

/** The members of a club. */
export function ClubMemberListScreen({ route }: NativeStackScreenProps<SignedInParams, 'ClubMemberList'>) {
  useScreenView('club_member_list');
  return (
    <ThemedBackground>
      <Members clubId={route.params.clubId} />
    </ThemedBackground>
  );
}

const Members = withClubProfile(() => ({ notFoundMessage: I18n.t('client.clubs.clubScreen.notFound') }))(
  PermittedList,
);

/**
 * Passed to withClubProfile above while the module loads, so it must stay a hoisted function
 * declaration.
 */
function PermittedList({ club }: { club: Club }) {
  useInviteButton(club);
  const { isLoading, userClubRole } = useClubPermissions(club._id, useMyProfileId());
  // canSeeMembers is asked before the loading flag is checked. A club whose list is open to riders
  // without a role is therefore shown without waiting for the permissions; otherwise the hidden
  // message waits until loading ends.
  if (canSeeMembers(club, Boolean(userClubRole?.role))) return <MemberList club={club} />;
  return isLoading ? <DatabaseLoading /> : <NotFoundBanner message={I18n.t(`${texts}.hiddenList`)} />;
}

/** Loads the moderators and all members at the same time. */
function MemberList({ club }: { club: Club }) {
  // The record is keyed by user id, which MemberRows relies on when it marks moderators.
  const moderators = useDatabaseValue<Readonly<Record<string, ClubUser>>>(
    databasePath('clubs', 'member-roles', club._id, 'moderator'),
  );
  return <LiveMembers club={club} moderators={moderators} />;
}

interface LiveMembersProps {
  club: Club;
  /** `undefined` while loading. */
  moderators?: Readonly<Record<string, ClubUser>> | null;
}

/**
 * Ordering by userName in the query makes the pages arrive in name order, so MemberRows can append
 * them without sorting.
 */
const LiveMembers = withFirebase<LiveMembersProps, 'members', readonly ClubEntry[]>(
  ({ club }) => ({
    ref: databasePath('clubs', 'members', club._id),
    propName: 'members',
    orderByChild: 'userName',
    direction: 'asc',
    notFoundMessage: I18n.t(`${texts}.notFound`),
  }),
  orderedTransform,
)(MemberRows);

interface MemberRowsProps extends LiveMembersProps, Paging {
  members?: readonly ClubEntry[];
}

/** The owner comes first, then the moderators, then all other members by name. */
function MemberRows({ club: { owner }, moderators, members = [], ...paging }: MemberRowsProps) {
  // Waiting here keeps the order stable: without the moderators, they would first appear among the
  // members by name and then jump to the top. A null value means the club has none and is treated
  // as an empty record.
  if (moderators === undefined) return <DatabaseLoading />;
  const moderatorList = Object.values(moderators ?? {});
  // The order of the spread sets the order on screen, and it relies on uniqueBy keeping the first
  // occurrence. With owner A, moderator B and members A, B and C, the result is A, B, C. Without
  // this step A and B would appear twice with the same row key.
  const riders = uniqueBy<ClubUser>([owner, ...moderatorList, ...members], ({ userId }) => userId);
  return (
    <VirtualList
      data={riders.filter(({ userId }) => userId)}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => (
        <UserListItem
          user={item}
          isOwner={item.userId === owner.userId}
          isModerator={Object.hasOwn(moderators ?? {}, item.userId)}
        />
      )}
      onEndReached={paging.requestNextPage}
      ListFooterComponent={paging.isLoadingMore ? <DatabaseLoading /> : null}
    />
  );
}
