import { Analytics, Prefixes } from '@/core/analytics';
import { I18n } from '@/localization';
import type { Event } from '@/model/records';
import { share } from '@/platform/shareSheet';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';
import { useAsyncTask } from '@/shared/hooks/useAsyncTask';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';

/** Returns a function that opens the phone's share sheet with a link to the event. */
export function useShareLink({ id, ownerId, authorName }: Event): () => Promise<void> {
  const startWaiting = useStartWaiting();
  const [shareLink] = useAsyncTask(async () => {
    const isAwaited = startWaiting();
    const url = await dynamicLinks.createLinkTo().event(id);
    if (!isAwaited()) return;
    const message = I18n.t('client.events.sharing.message');
    const shared = await share({ url, message, title: authorName });
    if (!shared) return;
    Analytics.logEvent(Prefixes.SHARE)
      .event()
      // Always the organiser's id, whoever shares the event.
      .sendWithParameters({ userId: ownerId, eventId: id, shareType: shared.target });
  }, I18n.t('client.events.sharing.error'));
  return shareLink;
}
