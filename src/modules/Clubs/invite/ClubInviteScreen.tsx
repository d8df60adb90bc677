/*
 * Lets a club's members pick riders to invite, from three swipeable tabs. The club id from the
 * route becomes a club record in withClubProfile, then passes the archive check and the membership
 * check before any tab is drawn. The tabs share that one record, and the selected index is kept
 * here in local state.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { withArchiveCheck } from '../club/ArchivedMessage';
import { withClubProfile } from '../withClubProfile';
import { InvitesTab } from './InvitesTab';
import { MyFollowingTab } from './MyFollowingTab';
import { SearchTab } from './SearchTab';

const texts = 'client.clubs.clubInviteScreen';

/** Where a club's members invite other riders. */
export function ClubInviteScreen({ route }: NativeStackScreenProps<SignedInParams, 'ClubInvite'>) {
  useScreenView('club_invite');
  return (
    <ThemedBackground>
      <Invitations clubId={route.params.clubId} />
    </ThemedBackground>
  );
}

/**
 * The wrapper is built while the module loads, which works because MembersOnly is a hoisted
 * function declaration. As a const arrow function further down it would not be initialised yet.
 */
const Invitations = withClubProfile(() => ({ notFoundMessage: I18n.t(`${texts}.notFound`) }))(
  withArchiveCheck(MembersOnly),
);

/** A link can open this screen for riders who are no members. Finer permissions are checked by the server. */
function MembersOnly({ club }: { club: Club }) {
  const { isLoading, userClubRole } = useClubPermissions(club._id, useMyProfileId());
  // A known role wins over the loading flag, so the tabs stay visible if the permissions load
  // again. The denial appears once loading has ended without a role.
  if (userClubRole?.role) return <Tabs club={club} />;
  return isLoading ? (
    <DatabaseLoading />
  ) : (
    <NotFoundBanner message={I18n.t('client.clubs.clubManageMembers.manageMembersPermissionDenied')} />
  );
}

/**
 * Each key identifies a page and also selects its title in the translations, so a renamed key
 * needs a matching text.
 */
const tabs = [
  { key: 'myFollowing', Page: MyFollowingTab },
  { key: 'search', Page: SearchTab },
  { key: 'invited', Page: InvitesTab },
] as const;

function Tabs({ club }: { club: Club }) {
  const [index, setIndex] = useState(0);
  // renderPage receives a key and goes through all tabs, but yields an element just for the match:
  // for 'search' the result is false, the search page, false.
  return (
    <SwipingTabs
      tabs={tabs.map(({ key }) => ({ key, title: I18n.t(`${texts}.tabs.${key}`) }))}
      index={index}
      onIndexChange={setIndex}
      renderPage={(page) => tabs.map(({ key, Page }) => key === page && <Page key={key} club={club} />)}
    />
  );
}
