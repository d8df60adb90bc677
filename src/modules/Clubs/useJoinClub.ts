import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { useClubChange } from '@/shared/clubs/clubChanges';
import { getUserCurrentRoleStatus } from '@/shared/clubs/permissions';
import { useAttempt } from '@/shared/hooks/useAttempt';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, joinClub } from './commands';

/**
 * Gives what makes the rider a member of a club, or asks for it, and what to show them as: from the tap on what they are
 * about to be, on every screen, until the server has made them that, or something else. A refusal is told to the rider.
 */
export function useJoinClub(
  { _id, name, isPrivate }: ClubSummary,
  standing: UserClubRole | null | undefined,
) {
  const me = useMyProfile();
  const change = useClubChange(_id, me._id);
  const [join] = useAttempt(() => joinClub(clubUserOf(me), _id, name), I18n.t('client.errors.general'));
  const coming: Partial<Record<ActionTypes, ClubRoleStatus>> = {
    [ActionTypes.JOIN_CLUB]: isPrivate ? ClubRoleStatus.requestedJoin : ClubRoleStatus.member,
    [ActionTypes.LEAVE_CLUB]: ClubRoleStatus.guest,
  };
  return { join, shownStatus: (change && coming[change]) ?? getUserCurrentRoleStatus(standing) };
}
