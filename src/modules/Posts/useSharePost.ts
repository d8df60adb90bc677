import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { Post } from '@/model/records';
import { share } from '@/platform/shareSheet';
import { dynamicLinks } from '@/shared/dynamicLinks/dynamicLinks';
import { logShareFailure } from '@/shared/dynamicLinks/logShareFailure';
import { useStartWaiting } from '@/shared/navigation/useStartWaiting';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { postOwner } from './postOwner';

/** Where sharing began: in the post's menu, or with the icon below it. */
type ShareSource = 'context' | 'icon';

/** Returns a function that opens the phone's share sheet with a link to a post. It shows its own errors. */
export function useSharePost(): (post: Post, source: ShareSource) => Promise<void> {
  const notificationBar = useNotificationBar();
  const startWaiting = useStartWaiting();

  return async (post, source) => {
    const { id: postId, ownerId, data, media, authorName } = post;
    const locationId = postOwner(post);
    const parameters = { userId: getCurrentUserId(), postId, ownerId, postType: data.type, shareType: '' };
    try {
      const isAwaited = startWaiting();
      const url = await dynamicLinks.createLinkTo().post(locationId, postId, data.type);
      if (!isAwaited()) return;
      const message = I18n.t('client.newsFeedTab.sharing.message');
      const shared = await share({ url, message, title: authorName });
      if (!shared) return;
      parameters.shareType = shared.target;
    } catch (error) {
      logShareFailure(error, 'trying to share a post', { ...parameters, mediaType: 'none' });
      notificationBar.error(error, I18n.t('client.newsFeedTab.sharing.error'));
      return;
    }

    const events = Analytics.logEvent(Prefixes.SHARE);
    events.post().sendWithParameters({ ...parameters, source, mediaType: media?.type ?? 'none' });
    events[`post_${source}`]().sendWithParameters({ ...parameters, mediaType: 'none' });
    Analytics.setUserProperty('hasShared', 'true');
    // The link is shared even if this command fails. The failure is logged already.
    createAction(ActionTypes.SOCIAL_SHARE_POST, { ownerId, locationId, itemId: postId }).catch(() => {});
  };
}
