import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { getUserCurrentRoleStatus } from '@/shared/clubs/clubPermissions';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, joinClub } from './commands';

/**
 * Returns `join`, which joins a club or asks to join, and the status to show. While a command is pending, every screen
 * shows the expected status. Errors are reported to the rider.
 */
export function useJoinClub(
  { _id, name, isPrivate }: ClubSummary,
  userClubRole: UserClubRole | null | undefined,
) {
  const me = useMyProfile();
  const pendingCommand = usePendingClubCommand(_id, me._id);
  const [join] = useAsyncTask(() => joinClub(clubUserOf(me), _id, name), I18n.t('client.errors.general'));
  const expectedStatuses: Partial<Record<ActionTypes, ClubRoleStatus>> = {
    [ActionTypes.JOIN_CLUB]: isPrivate ? ClubRoleStatus.requestedJoin : ClubRoleStatus.member,
    [ActionTypes.LEAVE_CLUB]: ClubRoleStatus.guest,
  };
  return {
    join,
    shownStatus:
      (pendingCommand && expectedStatuses[pendingCommand]) ?? getUserCurrentRoleStatus(userClubRole),
  };
}
