import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { fetchUnreadCount } from '@/api/notifications';
import { logger } from '@/core/logger';
import { type Counter, noCounter, useCount } from '@/modules/Chat/useCount';
import { useToForeground } from '@/shared/hooks/useAppState';

const unreadNotificationsCountContext = createContext<Counter>(noCounter);

export const useUnreadNotificationsCountContext = () => useContext(unreadNotificationsCountContext);

/** Gives what asks the server how many notifications are unread. */
export function useFetchUnreadCount(): () => Promise<void> {
  const { setCount } = useUnreadNotificationsCountContext();
  return () => refresh(setCount);
}

/** Tells every screen how many notifications the rider has not read, as the server had it when they last came back. */
export function UnreadNotificationsCountProvider({ children }: { children: ReactNode }) {
  const counter = useCount();
  const { setCount } = counter;
  const isBack = useToForeground();

  useEffect(() => {
    void refresh(setCount);
  }, [setCount]);
  useEffect(() => {
    if (isBack) void refresh(setCount);
  }, [isBack, setCount]);

  return (
    <unreadNotificationsCountContext.Provider value={counter}>
      {children}
    </unreadNotificationsCountContext.Provider>
  );
}

/** Where it fails, the last count stays: the next return to the application asks again. */
async function refresh(setCount: Counter['setCount']): Promise<void> {
  try {
    const count: unknown = await fetchUnreadCount();
    if (typeof count !== 'number') throw new Error('The count of unread notifications is no number');
    setCount(count);
  } catch (error) {
    logger.warn(error);
  }
}
