import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { listenToDocuments } from '@/platform/documentDatabase';
import { useAppSelector } from '@/store/hooks';

const countContext = createContext(0);

export const useUnreadMessagesCount = (): number => useContext(countContext);

/** Tells every screen how many chat messages the rider has not read: those of the 50 rooms with the most. */
export function UnreadMessagesCountProvider({ children }: { children: ReactNode }) {
  const [count, setCount] = useState(0);
  const riderId = useAppSelector((state) => state.auth.user.profile);

  useEffect(() => {
    const rooms = { collection: `user-chatrooms-meta/${riderId}/rooms`, newestBy: 'unreadCount', limit: 50 };
    return listenToDocuments(
      rooms,
      ({ documents }) =>
        setCount(documents.reduce((sum, { data }) => sum + (Number(data.unreadCount) || 0), 0)),
      (error) => logger.warn(error),
    );
  }, [riderId]);

  return <countContext.Provider value={count}>{children}</countContext.Provider>;
}
