/*
 * Creates a link to a club, hands it to the share sheet and logs the share once it has been made.
 * The work starts when the returned function is called, not on rendering. A failure at any step is
 * both logged and shown in the notification bar, so the returned promise does not reject for it.
 */
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import type { Club } from '@/model/records';
import { share } from '@/platform/shareSheet';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';
import { logShareFailure } from '@/shared/dynamicLinks/logShareFailure';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/** Returns a function that opens the phone's share sheet with a link to the club. Errors are reported to the rider. */
export function useShareClub({ _id: clubId, name }: Pick<Club, '_id' | 'name'>): () => Promise<void> {
  const notificationBar = useNotificationBar();
  const startWaiting = useStartWaiting();

  return async () => {
    const parameters = { userId: getCurrentUserId(), clubId, clubName: name };
    try {
      // This comes before the link is requested, so that the check after the `await` covers the
      // whole wait. If the answer is no longer awaited, the share sheet stays closed.
      const isAwaited = startWaiting();
      const url = await dynamicLinks.createLinkTo().club(clubId);
      if (!isAwaited()) return;
      const message = I18n.t('client.clubs.clubInfoScreen.socialShare.clubInvite');
      const shared = await share({ url, message, title: name });
      // Without a result there is no share to count, so neither the event nor the user property is
      // sent.
      if (!shared) return;
      Analytics.logEvent(Prefixes.SHARE)
        .club()
        .sendWithParameters({ ...parameters, shareType: shared.target });
      Analytics.setUserProperty('hasShared', 'true');
    } catch (error) {
      logShareFailure(error, 'trying to share a club error', parameters);
      notificationBar.error(error, I18n.t('client.clubs.clubInfoScreen.socialShare.error'));
    }
  };
}
