/*
 * Connects push messages to the store, the navigator and the server. One effect saves the device's
 * token, another asks for permission once the rider is onboarded, and a third subscribes to
 * arriving and tapped messages. An arriving message is marked as read, shown or ignored depending
 * on its channels, while a tapped one opens the screen that its data names.
 */
import { useEffect, useEffectEvent } from 'react';
import { createEventualAction } from '@/api/actions';
import { forCurrentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { isLoaded, loadLatest } from '@/modules/Notifications/loadNotifications';
import { useServerCount } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { useMarkAsRead } from '@/modules/Notifications/useMarkAsRead';
import { localNotifications } from '@/platform/localNotifications';
import { permissions } from '@/platform/permissions';
import { type PushMessage, pushMessages } from '@/platform/pushMessages';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { openLinkedScreen } from './openLinkedScreen';
import { channelsOf, isListed, pushDestination } from './pushData';

type Data = PushMessage['data'];

/**
 * Registers the device for the signed-in rider's push messages, and opens the screens that these name. It is mounted
 * after the navigator, which has to exist by then.
 */
export function PushNotifications() {
  const store = useAppStore();
  const userId = useMyProfileId();
  const isOnboarded = useAppSelector(({ boot }) => boot.afterOnboardingView);
  const serverCount = useServerCount();
  const markAsRead = useMarkAsRead();

  // Runs again for another userId, so the token is saved for that rider too. A token that is
  // refreshed later takes the same path, until the cleanup ends that subscription.
  useEffect(() => {
    const register = (token: string) => {
      void createEventualAction(ActionTypes.SAVE_REGISTRATION_TOKEN, { token });
      Analytics.logEvent(Prefixes.NOTIFICATIONS).allowed().sendWithParameters({ userId });
    };
    forCurrentRider(pushMessages.getToken()).then(register).catch(logger.warn);
    return pushMessages.onTokenRefresh(register);
  }, [userId]);

  useEffect(() => {
    if (isOnboarded) permissions.request('notifications').catch(logger.warn);
  }, [isOnboarded]);

  // An effect event, so that the listeners, subscribed once, still use the values of the latest
  // render.
  const open = useEffectEvent((data: Data) => {
    if (!data) return;
    const destination = pushDestination(data);
    if (destination) void openLinkedScreen(store, destination);
    else logger.warn(`A push message leads nowhere: ${data.route}`);
    // Also runs when the message leads nowhere, so that it does not stay unread.
    if (data.id) markAsRead(data.id);
  });

  const receive = useEffectEvent(({ data, notification }: PushMessage) => {
    const { notifications } = store.getState();
    const channels = channelsOf(data);
    // One suppressed channel is enough. With message-bob suppressed, a message for
    // "messages,message-bob" is marked as read and neither shown nor counted.
    if (channels?.some((channel) => notifications.suppressor.channels.includes(channel))) {
      if (data?.id) markAsRead(data.id);
    } else if (channels) {
      // Counted before and apart from showing: a message without words still raises the count.
      if (isListed(data)) serverCount.adjust((count) => count + 1);
      show(notification, data).catch(logger.warn);
    }
    // Runs for every arriving message, even one without channels. A list that has not been loaded
    // is left alone, as there is nothing to bring up to date.
    if (isLoaded(notifications)) loadLatest(store).catch(logger.warn);
  });

  // Subscribes once per mount. Taps on system messages and on those displayed by show end in the
  // same handler.
  useEffect(() => {
    const subscriptions = [
      pushMessages.onMessage((message) => receive(message)),
      pushMessages.onOpened(({ data }) => open(data)),
      localNotifications.onTap((data) => open(data)),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, []);
  return null;
}

/**
 * Needs both a title and a body; otherwise it does nothing. The data travels along, so that a
 * later tap can find its screen.
 */
async function show({ title, body }: NonNullable<PushMessage['notification']> = {}, data: Data) {
  if (title && body) await localNotifications.display({ title, body, channelId: 'default', data });
}
