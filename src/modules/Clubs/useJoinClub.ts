import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { getServersWords } from '@/store/notificationBar/getErrorMessage';
import { clubUserOf, joinClub } from './commands';

/**
 * Gives what makes the rider a member of a club, or asks for it. Resolves with whether the server has it: a refusal is told
 * to the rider.
 */
export function useJoinClub(): (club: Pick<Club, '_id' | 'name'>) => Promise<boolean> {
  const me = useMyProfile();
  const notificationBar = useNotificationBar();
  return async ({ _id, name }) => {
    try {
      await joinClub(clubUserOf(me), _id, name);
      return true;
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, getServersWords(error) ?? I18n.t('client.errors.general'));
      return false;
    }
  };
}
