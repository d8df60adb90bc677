/*
 * Logs the analytics event, then hands the message to the outbox together with a copy of the
 * sender's avatar and name. A failure ends up in the notification bar instead of rejecting, so
 * `sendEarlierDrafts` can start several sends without awaiting them.
 */
import type { Store } from '@reduxjs/toolkit';
import { pushApiAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { RootState } from '@/store/state';

/** Sends a message through the outbox, which keeps it until it has arrived. Refused messages stay there. */
export async function sendMessage(
  store: Store<RootState>,
  partner: string,
  text: string,
  id?: string,
): Promise<void> {
  const { myProfile } = store.getState();
  Analytics.logEvent(Prefixes.CHAT)
    .message_created()
    .sendWithParameters({ userId: getCurrentUserId(), receiverId: partner });
  const avatar = getUserAvatarUrl(myProfile);
  const data = { receiverId: partner, text, avatar, userName: myProfile.username };
  try {
    // Without an `id`, `undefined` is passed on. `sendEarlierDrafts` passes the old one, so that
    // `toRows` can drop the queued message if its copy has already arrived.
    await pushApiAction({ type: ActionTypes.SEND_MESSAGE, data }, undefined, id);
  } catch (error) {
    store.dispatch(notificationBar.addError(error, I18n.t('client.errors.general')));
  }
}
