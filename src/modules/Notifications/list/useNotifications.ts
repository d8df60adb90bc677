import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { useToForeground } from '@/shared/hooks/useAppState';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { generateList } from '@/store/domain/lists';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { isLoaded, loadLatest } from '../loadNotifications';

/**
 * The rider's notifications while their screen is open. New ones are held back until the rider asks for them, so that
 * nothing moves under the finger.
 */
export function useNotifications() {
  const store = useAppStore();
  const navigation = useNavigation();
  const notificationBar = useNotificationBar();
  const hasLoaded = useAppSelector(({ notifications }) => isLoaded(notifications));
  const keys = useAppSelector(({ notifications }) => notifications.keys);
  const records = useAppSelector(({ domain }) => domain.notifications);
  const [error, setError] = useState<unknown>();
  /** Notifications newer than this are held back. */
  const [shownUntil, setShownUntil] = useState(Date.now);

  const { both: blocked } = useBlockedProfilesContext();
  const all = generateList(keys, records).filter(
    ({ isDeleted, authorId }) => !isDeleted && !blocked.some(({ _id }) => _id === authorId),
  );
  const notHeldBack = all.filter(({ createdAt }) => createdAt <= shownUntil);
  // An empty list shows new notifications at once.
  const shown = notHeldBack.length > 0 ? notHeldBack : all;

  function showAll() {
    const { notifications, domain } = store.getState();
    const [newest] = generateList(notifications.keys, domain.notifications);
    // The phone's clock may be behind the server's.
    setShownUntil(Math.max(Date.now(), newest?.createdAt ?? 0));
  }

  const load = () =>
    loadLatest(store)
      .then(showAll)
      .catch((failure) => {
        logger.error(failure);
        setError(failure);
        // An empty screen shows the error itself, and a rider who has left the screen need not know of it.
        if (hasLoaded && navigation.isFocused())
          notificationBar.error(I18n.t('client.notificationsScreen.loadingFailed'));
      });
  function retry(): void {
    setError(undefined);
    void load();
  }

  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  const isBack = useToForeground();
  useEffect(() => {
    if (isBack) loadLatest(store).catch(logger.warn);
  }, [isBack, store]);

  return { hasLoaded, error, shown, newCount: all.length - shown.length, showAll, retry };
}
