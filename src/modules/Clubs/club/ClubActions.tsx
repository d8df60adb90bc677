import { useNavigation } from '@react-navigation/native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { ClubRoleStatus, Permissions } from '@/model/community';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { getUserCurrentRoleStatus } from '@/shared/clubs/permissions';
import { useClubPermissions } from '@/shared/clubs/useClubPermissions';
import { IconButton } from '@/shared/components/IconButton';
import { LoadingIcon } from '@/shared/components/LoadingIcon';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { withClub } from '../withClub';
import { canShareClub } from './canShareClub';
import { useShareClub } from './useShareClub';

/** What a rider can do with a club, beside the page's title: share it, and whatever the role allows. */
export const ClubActions = withClub(() => ({ dataOnly: true }))(({ club }) => {
  const navigation = useNavigation();
  const { _id: profileId, isAdmin } = useMyProfile();
  const { SHARING_ENABLED } = useConfig();
  const share = useShareClub(club);
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(club._id, profileId);
  if (isLoading || club.archived) return null;

  const { _id: clubId, owner } = club;
  const role = getUserCurrentRoleStatus(userClubRole);
  const params = { clubId, clubOwnerId: owner.userId, club };
  const button = (icon: IconNames, label: string, onPress: () => void) => (
    <IconButton variant="nakedSubtle" icon={icon} accessibilityLabel={label} onPress={onPress} />
  );
  function renderManaging() {
    if (userPermissions.includes(Permissions.adminDashboard))
      return button(IconNames.Gear, I18n.t('client.clubs.clubAdminLanding.title'), () =>
        navigation.navigate(SignedInRoutes.ClubAdminLanding, params),
      );
    if (role === ClubRoleStatus.moderator)
      return button(IconNames.Gear, I18n.t('client.clubs.clubManageMembers.title'), () =>
        navigation.navigate(SignedInRoutes.ClubManageMembers, params),
      );
    if (role === ClubRoleStatus.member)
      return button(IconNames.Plus, I18n.t('client.clubs.clubInviteScreen.title'), () =>
        navigation.navigate(SignedInRoutes.ClubInvite, { clubId }),
      );
    return null;
  }
  return (
    <>
      {(isAdmin || (SHARING_ENABLED && canShareClub(club, role))) && (
        <LoadingIcon onPress={share}>
          {(start) => button(IconNames.Share, I18n.t('client.newsFeedTab.actionSheet.share'), start)}
        </LoadingIcon>
      )}
      {renderManaging()}
    </>
  );
});
