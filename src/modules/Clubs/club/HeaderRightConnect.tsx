/*
 * Draws up to two icon buttons for a club: one that shares a link to it, and one that opens a
 * screen to manage the club, manage its members or invite riders. The signed-in rider's club role
 * and permissions are loaded first. `canShareClub` then decides on the share button, and
 * `clubViewByRole` names the other one or none. Nothing is drawn while the permissions load or
 * when the club is archived.
 */
import { useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { getUserCurrentRoleStatus } from '@/shared/clubs/clubPermissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { IconButton } from '@/shared/components/IconButton';
import { LoadingIcon } from '@/shared/components/LoadingIcon';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { withClubProfile } from '../withClubProfile';
import { canShareClub } from './canShareClub';
import { clubViewByRole } from './clubViewByRole';
import { useShareClub } from './useShareClub';

/** The buttons in the club page's header: share, and the one that the rider's role allows. */
export const HeaderRightConnect = withClubProfile(() => ({ dataOnly: true }))(({ club }) => {
  const navigation = useNavigation();
  const { _id: profileId, isAdmin } = useMyProfile();
  const { SHARING_ENABLED: isEnabled } = useConfig();
  const share = useShareClub(club);
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(club._id, profileId);
  // React needs the same hooks in the same order on each render, so this early return has to stay
  // below all of them.
  if (isLoading || club.archived) return null;

  const { _id: clubId, owner } = club;
  const role = getUserCurrentRoleStatus(userClubRole);
  const params = { clubId, clubOwnerId: owner.userId, club };
  const renderButton = (icon: IconNames, label: string, onPress: () => void) => (
    <IconButton variant="nakedSubtle" icon={icon} accessibilityLabel={label} onPress={onPress} />
  );
  // The keys are the names that `clubViewByRole` can return as `headerButton`, so a new name there
  // needs an entry here. The entries are functions, so that only the chosen button is built.
  const renderHeaderButton = {
    manageClub: () =>
      renderButton(IconNames.Gear, I18n.t('client.clubs.clubAdminLanding.title'), () =>
        navigation.navigate(SignedInRoutes.ClubAdminLanding, params),
      ),
    manageMembers: () =>
      renderButton(IconNames.Gear, I18n.t('client.clubs.clubManageMembers.title'), () =>
        navigation.navigate(SignedInRoutes.ClubManageMembers, params),
      ),
    invite: () =>
      renderButton(IconNames.Plus, I18n.t('client.clubs.clubInviteScreen.title'), () =>
        navigation.navigate(SignedInRoutes.ClubInvite, { clubId }),
      ),
  };
  // A moderator gets `manageMembers`, but `manageClub` once the permissions include
  // `adminDashboard`. A guest without that permission gets no button here.
  const { headerButton } = clubViewByRole(club, role, userPermissions);
  return (
    <>
      {canShareClub({ isAdmin, role, isEnabled }, club) && (
        <LoadingIcon onPress={share}>
          {(start) => renderButton(IconNames.Share, I18n.t('client.newsFeedTab.actionSheet.share'), start)}
        </LoadingIcon>
      )}
      {headerButton && renderHeaderButton[headerButton]()}
    </>
  );
});
