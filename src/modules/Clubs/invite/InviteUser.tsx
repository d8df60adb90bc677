import { useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { Club, UserClubRole } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { getUserCurrentRoleStatus } from '@/shared/clubs/permissions';
import { TextButton } from '@/shared/components/buttons';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { RiderItem, type RiderSummary } from '@/shared/profile/RiderItem';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { withName } from '@/shared/utilities/names';
import { clubUserOf, inviteToClub } from '../commands';

/** A rider who can be invited into a club, unless they have to do with it already. */
export const InviteUser = ({ rider, club }: { rider: RiderSummary; club: Club }) => (
  <RiderItem rider={rider} action={<InviteButton rider={rider} club={club} />} />
);

function InviteButton({ rider, club }: { rider: RiderSummary; club: Club }) {
  const me = useMyProfile();
  const notificationBar = useNotificationBar();
  const [isInvited, setInvited] = useState(false);
  // Each row asks for itself: the lists of a large club would take long, and reach only so far.
  const standing = useDatabaseValue<UserClubRole>(databasePath('clubs', 'user-roles', club._id, rider._id));
  if (standing === undefined) return null;

  const status = getUserCurrentRoleStatus(standing);
  const canBeInvited = status === ClubRoleStatus.guest && !isInvited;
  const title = labelOf(isInvited && status === ClubRoleStatus.guest ? ClubRoleStatus.invited : status);

  async function invite() {
    setInvited(true);
    try {
      const { _id, username, profilePhotoUrl: avatarUrl } = rider;
      await inviteToClub(clubUserOf({ _id, username, avatarUrl }), club, clubUserOf(me));
    } catch (error) {
      logger.error(error);
      setInvited(false);
      notificationBar.error(error, I18n.t('client.errors.general'));
    }
  }
  return (
    <TextButton
      size="sm"
      title={title}
      accessibilityLabel={withName(title, rider.username)}
      disabled={!canBeInvited}
      viewStyles={{ paddingRight: 0 }}
      onPress={invite}
    />
  );
}

function labelOf(status: ClubRoleStatus): string {
  const texts = 'client.clubs.clubInviteScreen.inviteButtonLabel';
  switch (status) {
    case ClubRoleStatus.guest:
    case ClubRoleStatus.banned:
      return I18n.t(`${texts}.invitable`);
    case ClubRoleStatus.invited:
      return I18n.t(`${texts}.alreadyInvited`);
    case ClubRoleStatus.requestedJoin:
      return I18n.t('client.clubs.clubScreen.pendingBtnLimited');
    default:
      return I18n.t(`${texts}.alreadyJoined`);
  }
}
