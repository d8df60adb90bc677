import { useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ClubRoleStatus } from '@/model/community';
import type { ClubSummary } from '@/model/records';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { clubUserOf, joinClub } from './commands';

/**
 * Gives what makes the rider a member of a club, or asks for it, and what to show them as: from the tap on what they are
 * about to be, until the server has made them that, or something else. A refusal is told to the rider.
 */
export function useJoinClub({ _id, name, isPrivate }: ClubSummary, status: ClubRoleStatus) {
  const me = useMyProfile();
  const notificationBar = useNotificationBar();
  /** What the rider was when they asked. */
  const [askedAs, setAskedAs] = useState<ClubRoleStatus>();
  if (askedAs && askedAs !== status) setAskedAs(undefined);

  async function join(): Promise<void> {
    setAskedAs(status);
    try {
      await joinClub(clubUserOf(me), _id, name);
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, I18n.t('client.errors.general'));
      setAskedAs(undefined);
    }
  }
  const coming = isPrivate ? ClubRoleStatus.requestedJoin : ClubRoleStatus.member;
  return { join, shownStatus: askedAs === status ? coming : status };
}
