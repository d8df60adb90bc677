import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Club } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { RiderItem } from '@/shared/profile/RiderItem';
import { RiderRowButton } from '@/shared/profile/RiderRowButton';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, inviteToClub } from '../commands';

/** A rider with an invite button. It is disabled for members and for riders who are invited already. */
export const InviteUser = ({ rider, club }: { rider: RiderSummary; club: Club }) => (
  <RiderItem rider={rider} action={<InviteButton rider={rider} club={club} />} />
);

function InviteButton({ rider, club }: { rider: RiderSummary; club: Club }) {
  const me = useMyProfile();
  const isInvited = usePendingClubCommand(club._id, rider._id) === ActionTypes.INVITE_TO_CLUB;
  const [invite] = useAsyncTask(() => {
    const { _id, username, profilePhotoUrl: avatarUrl } = rider;
    return inviteToClub(clubUserOf({ _id, username, avatarUrl }), club, clubUserOf(me));
  }, I18n.t('client.errors.general'));
  // Each row looks up its own rider: loading all lists of a large club would be slow, and they come in pages.
  const pathIn = (list: string) => databasePath('clubs', list, club._id, rider._id);
  const member = useDatabaseValue(pathIn('members'));
  const invitation = useDatabaseValue(pathIn('invites'));
  if (member === undefined || invitation === undefined) return null;
  const state = member ? 'alreadyJoined' : invitation || isInvited ? 'alreadyInvited' : 'invitable';

  return (
    <RiderRowButton
      title={I18n.t(`client.clubs.clubInviteScreen.inviteButtonLabel.${state}`)}
      username={rider.username}
      disabled={state !== 'invitable'}
      onPress={invite}
    />
  );
}
