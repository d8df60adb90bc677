import { useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { getUserCurrentRoleStatus } from '@/shared/clubs/permissions';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { isEqual } from '@/store/domain/isEqual';
import { clubUserOf, joinClub } from './commands';

/**
 * Gives what makes the rider a member of a club, or asks for it, and what to show them as: from the tap on what they are
 * about to be, until the server has made them that, or something else. A refusal is told to the rider.
 */
export function useJoinClub(
  { _id, name, isPrivate }: ClubSummary,
  standing: UserClubRole | null | undefined,
) {
  const me = useMyProfile();
  const notificationBar = useNotificationBar();
  /** What the rider was when they asked. All of it: who is declined at once is a guest before and after. */
  const [asked, setAsked] = useState<{ readonly as: typeof standing }>();
  const isAsking = asked !== undefined && isEqual(asked.as, standing);
  if (asked && !isAsking) setAsked(undefined);

  async function join(): Promise<void> {
    setAsked({ as: standing });
    try {
      await joinClub(clubUserOf(me), _id, name);
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, I18n.t('client.errors.general'));
      setAsked(undefined);
    }
  }
  const coming = isPrivate ? ClubRoleStatus.requestedJoin : ClubRoleStatus.member;
  return { join, shownStatus: isAsking ? coming : getUserCurrentRoleStatus(standing) };
}
