import { useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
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
  const placeIn = (list: string) => databasePath('clubs', list, club._id, rider._id);
  const member = useDatabaseValue(placeIn('members'));
  const invitation = useDatabaseValue(placeIn('invites'));
  // From then on the database says what has become of it.
  if (isInvited && (invitation || member)) setInvited(false);
  if (member === undefined || invitation === undefined) return null;
  const state = member ? 'alreadyJoined' : invitation || isInvited ? 'alreadyInvited' : 'invitable';
  const title = I18n.t(`client.clubs.clubInviteScreen.inviteButtonLabel.${state}`);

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
      disabled={state !== 'invitable'}
      viewStyles={{ paddingRight: 0 }}
      onPress={invite}
    />
  );
}
