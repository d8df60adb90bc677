/*
 * Lists the management pages that the rider may open for a club. The screen hands the id from the
 * route to the menu, which gets the club from its wrapper, waits for the rider's permissions and
 * then shows a row for each page they allow.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Fragment } from 'react';
import { I18n } from '@/localization';
import { Permissions } from '@/model/community';
import { SignedInRoutes } from '@/model/routes';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { LineWithLeftMargin } from '@/shared/components/lines';
import { MenuRow } from '@/shared/components/MenuRow';
import { ThemedBackground, ThemedScrollView } from '@/shared/components/themedContainers';
import { useScreenView } from '@/shared/hooks/useScreenView';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { withClubProfile } from '../withClubProfile';

type ScreenProps = NativeStackScreenProps<SignedInParams, 'ClubAdminLanding'>;

/** The menu for those who manage a club. */
export function ClubAdminLandingScreen({ route, navigation }: ScreenProps) {
  useScreenView('club_admin_landing');
  return (
    <ThemedBackground>
      <Menu clubId={route.params.clubId} navigation={navigation} />
    </ThemedBackground>
  );
}

/**
 * The wrapper takes `clubId` and supplies the `club` that the inner component reads, so the
 * permissions hook below can rely on a loaded club.
 */
const Menu = withClubProfile<Pick<ScreenProps, 'navigation'> & { clubId: string }>(() => ({
  notFoundMessage: I18n.t('client.clubs.clubScreen.notFound'),
}))(({ club, navigation }) => {
  const { isLoading, userPermissions } = useClubPermissions(club._id, useMyProfileId());
  // The rows are chosen from the permissions, so nothing is decided until these have loaded.
  if (isLoading) return <DatabaseLoading />;
  const { _id: clubId, owner, archived } = club;
  // Archiving removes the first two rows whatever the rider's role. With all three permissions, an
  // active club shows three rows and an archived one only `settings`, which stays because the club
  // is unarchived from there. Each title is also the end of a translation key.
  const rows = [
    {
      title: 'manageMembers',
      isOffered: !archived && userPermissions.includes(Permissions.changeRole),
      open: () =>
        navigation.navigate(SignedInRoutes.ClubManageMembers, { clubId, clubOwnerId: owner.userId, club }),
    },
    {
      title: 'editClub',
      isOffered: !archived && userPermissions.includes(Permissions.editClub),
      // The id is enough: without `addClub` in the parameters, that screen loads the club and
      // edits it.
      open: () => navigation.navigate(SignedInRoutes.AddEditClub, { clubId }),
    },
    {
      title: 'settings',
      isOffered: userPermissions.includes(Permissions.archiveClub),
      open: () => navigation.navigate(SignedInRoutes.ClubSettings, { clubId }),
    },
  ] as const;
  return (
    <ThemedScrollView>
      {rows.map(
        ({ title, isOffered, open }) =>
          isOffered && (
            <Fragment key={title}>
              <MenuRow title={I18n.t(`client.clubs.clubAdminLanding.${title}`)} onPress={open} />
              <LineWithLeftMargin />
            </Fragment>
          ),
      )}
    </ThemedScrollView>
  );
});
