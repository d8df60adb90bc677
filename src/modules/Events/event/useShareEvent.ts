import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import type { Event } from '@/model/records';
import { share } from '@/platform/shareSheet';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';

/** Gives what hands a link to the event to the phone's share sheet. It tells the rider by itself when it fails. */
export function useShareEvent({ id, ownerId, authorName }: Event): () => Promise<void> {
  const notificationBar = useNotificationBar();
  return async () => {
    try {
      const result = await share({
        url: await dynamicLinks.createLinkTo().event(id),
        title: authorName,
        message: I18n.t('client.events.sharing.message'),
      });
      if (result === 'dismissed') return;
      Analytics.logEvent(Prefixes.SHARE)
        .event()
        // The organiser, whoever shares. No system tells to which application the link went.
        .sendWithParameters({ userId: ownerId, eventId: id, shareType: '' });
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, I18n.t('client.newsFeedTab.sharing.error'));
    }
  };
}
