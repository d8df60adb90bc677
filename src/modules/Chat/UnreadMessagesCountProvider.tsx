import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { logger } from '@/core/logger';
import { listenToDocuments } from '@/platform/documentDatabase';
import { useAppSelector } from '@/store/hooks';
import { type Counter, noCounter, useCount } from './useCount';

const unreadMessagesCountContext = createContext<Counter>(noCounter);

export const useUnreadMessagesCountContext = () => useContext(unreadMessagesCountContext);

/** Tells every screen how many chat messages the rider has not read: those of the 50 rooms with the most. */
export function UnreadMessagesCountProvider({ children }: { children: ReactNode }) {
  const counter = useCount();
  const { setCount } = counter;
  const riderId = useAppSelector((state) => state.auth.user.profile);

  useEffect(() => {
    const rooms = { collection: `user-chatrooms-meta/${riderId}/rooms`, newestBy: 'unreadCount', limit: 50 };
    return listenToDocuments(
      rooms,
      ({ documents }) =>
        setCount(documents.reduce((sum, { data }) => sum + (Number(data.unreadCount) || 0), 0)),
      (error) => logger.warn(error),
    );
  }, [riderId, setCount]);

  return (
    <unreadMessagesCountContext.Provider value={counter}>{children}</unreadMessagesCountContext.Provider>
  );
}
