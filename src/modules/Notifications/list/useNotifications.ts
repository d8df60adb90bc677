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

/** By then the rider may be about to tap a row, and new ones would move it. */
const LATE_MS = 1_000;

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
  const [shownUntil, setShownUntil] = useState(() => newestTime(store) ?? Date.now());

  const { both: blocked } = useBlockedProfilesContext();
  const all = generateList(keys, records).filter(
    ({ isDeleted, authorId }) => !isDeleted && !blocked.some(({ _id }) => _id === authorId),
  );
  const notHeldBack = all.filter(({ createdAt }) => createdAt <= shownUntil);
  // An empty list shows new notifications at once.
  const shown = notHeldBack.length > 0 ? notHeldBack : all;

  function showAll() {
    // The phone's clock may be behind the server's.
    setShownUntil(Math.max(Date.now(), newestTime(store) ?? 0));
  }

  function load() {
    const startedAt = Date.now();
    return loadLatest(store)
      .then(() => {
        if (!hasLoaded || Date.now() - startedAt < LATE_MS) showAll();
      })
      .catch((failure) => {
        logger.error(failure);
        setError(failure);
        // An empty screen shows the error itself, and a rider who has left the screen need not know of it.
        if (hasLoaded && navigation.isFocused())
          notificationBar.error(I18n.t('client.notificationsScreen.loadingFailed'));
      });
  }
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

/** When the newest notification of the list was created. */
function newestTime({ getState }: ReturnType<typeof useAppStore>): number | undefined {
  const { notifications, domain } = getState();
  return generateList(notifications.keys, domain.notifications)[0]?.createdAt;
}
