/*
 * Gives a club's managers four lists of riders, each with its own set of menu actions. The club id
 * leads to a club record, which must pass the archive check and then the changeRole permission
 * before the lists appear. One table ties each tab to its database path and its actions, and
 * ClubUserList does the loading and drawing. The route parameters travel down the whole way
 * because they can select a tab.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import type { Club } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { ClubGatedContent } from '@/shared/clubs/ClubGatedContent';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { NotFoundBanner } from '@/shared/components/NotFoundBanner';
import { StyledTabBar } from '@/shared/components/StyledTabBar';
import { SwipingTabs } from '@/shared/components/SwipingTabs';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useWindowBreadth } from '@/shared/utilities/window';
import { withArchiveCheck } from '../club/ArchivedMessage';
import { withClubProfile } from '../withClubProfile';
import { ClubUserList } from './ClubUserList';
import { UserContextOptions } from './memberActions';
import { useInviteButton } from './useInviteButton';

const texts = 'client.clubs.clubManageMembers';

/**
 * Describes a tab completely, so a new list needs an entry in the table and its translations, but
 * no change to the rendering code.
 */
interface ManagementTab {
  readonly key: string;
  /** The path of the tab's list in the Realtime Database, below "clubs". */
  readonly pathOf: (clubId: string) => readonly string[];
  /**
   * These are the actions the tab can offer at most; ClubUserList narrows them for each rider.
   */
  readonly options: readonly UserContextOptions[];
}

const { PROMOTE, DEMOTE, BAN, UNBAN, APPROVE_INVITE, DECLINE_INVITE } = UserContextOptions;

/** Push messages name a tab by its index here: keep the order. */
const managementTabs = [
  { key: 'members', pathOf: (club) => ['members', club], options: [PROMOTE, BAN] },
  { key: 'moderators', pathOf: (club) => ['member-roles', club, 'moderator'], options: [DEMOTE, BAN] },
  { key: 'pending', pathOf: (club) => ['pending', club], options: [APPROVE_INVITE, DECLINE_INVITE] },
  { key: 'banned', pathOf: (club) => ['banned', club], options: [UNBAN] },
] as const satisfies readonly ManagementTab[];

type ScreenProps = NativeStackScreenProps<SignedInParams, 'ClubManageMembers'>;
type RouteParams = ScreenProps['route']['params'];

/** Where managers of a club accept, promote, remove and ban riders. */
export function ClubManageMembersScreen({ route: { params } }: ScreenProps) {
  useScreenView('club_manage_users');
  return (
    <ThemedBackground>
      <Management clubId={params.clubId} routeParams={params} />
    </ThemedBackground>
  );
}

/**
 * The whole params object is passed on, not just the tab, because Lists compares its identity to
 * notice a new navigation.
 */
interface ManagementProps {
  clubId: string;
  routeParams: RouteParams;
}

/**
 * ManagedClub is used here before its definition, so it has to remain a hoisted function
 * declaration.
 */
const Management = withClubProfile<ManagementProps>(() => ({
  notFoundMessage: I18n.t('client.clubs.clubScreen.notFound'),
}))(withArchiveCheck(ManagedClub));

function ManagedClub({ club, routeParams }: ManagementProps & { club: Club }) {
  // This hook runs before the permission gate below, and so also for riders who are then denied
  // the lists.
  useInviteButton(club);
  const profileId = useMyProfileId();
  return (
    <ClubGatedContent
      clubId={club._id}
      profileId={profileId}
      permissionsCheck={[Permissions.changeRole]}
      render={() => <Lists club={club} routeParams={routeParams} />}
      loadingComponent={() => <DatabaseLoading />}
      permissionDeniedComponent={() => (
        <NotFoundBanner message={I18n.t(`${texts}.manageMembersPermissionDenied`)} />
      )}
    />
  );
}

function Lists({ club, routeParams }: { club: Club; routeParams: RouteParams }) {
  const breadth = useWindowBreadth();
  const [index, setIndex] = useState(0);
  // Holds the params that were last turned into a tab. It starts as undefined, so the first render
  // applies the route's tab as well.
  const [appliedParams, setAppliedParams] = useState<RouteParams>();
  // A push message about a join request switches to its tab, even when this screen is already open.
  if (appliedParams !== routeParams) {
    // Setting state during rendering makes React render again at once, before the children.
    // Storing the params first is what ends the loop, as the next pass finds them equal. Later
    // swipes change the index alone, so they are not overridden.
    setAppliedParams(routeParams);
    // In a link the index is a string.
    const tabIndex = Number(routeParams.tabKey ?? 0);
    // The table lookup guards the range: "2" becomes 2 and opens the pending tab, while "7" finds
    // no entry and "abc" becomes NaN, so both open the first tab.
    setIndex(managementTabs[tabIndex] ? tabIndex : 0);
  }
  // For a window 400 wide the tab bar gets a width of 160. The page for a key is found by scanning
  // the table, and its path is built from the club id: for moderators the parts are clubs,
  // member-roles, the id and moderator.
  return (
    <SwipingTabs
      tabs={managementTabs.map(({ key }) => ({ key, title: I18n.t(`${texts}.tabs.${key}.title`) }))}
      index={index}
      onIndexChange={setIndex}
      renderTabBar={(bar) => <StyledTabBar {...bar} width={breadth / 2.5} />}
      renderPage={(page) =>
        managementTabs.map(
          ({ key, pathOf, options }) =>
            key === page && (
              <ClubUserList
                key={key}
                refPath={databasePath('clubs', ...pathOf(club._id))}
                notFoundMessage={I18n.t(`${texts}.tabs.${key}.notFoundMessage`)}
                club={club}
                contextOptions={options}
              />
            ),
        )
      }
    />
  );
}
