/*
 * Keeps a live subscription to the rider's room documents and shares the sum of their unread
 * messages through a context. Only the documents are state; the sum is computed at each render, so
 * it also follows changes in which rooms are hidden.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { type DatabaseDocument, subscribeToDocuments } from '@/platform/documentDatabase';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useIsRoomHidden } from './useIsRoomHidden';

const CountContext = createContext<number | undefined>(undefined);

/** `undefined` while loading, and 0 if that has failed. */
export const useUnreadMessagesCountContext = (): number | undefined => useContext(CountContext);

/** Provides the number of unread chat messages, counted over the 50 rooms with the most of them. */
export function UnreadMessagesCountProvider({ children }: { children: ReactNode }) {
  const riderId = useMyProfileId();
  const isHidden = useIsRoomHidden();
  const [rooms, setRooms] = useState<readonly DatabaseDocument[]>();

  useEffect(() => {
    const query = { collection: `user-chatrooms-meta/${riderId}/rooms`, newestBy: 'unreadCount', limit: 50 };
    return subscribeToDocuments(
      query,
      ({ documents }) => setRooms(documents),
      (error) => {
        logger.warn(error);
        // Rooms that were loaded earlier stay after an error. If there are none, the empty list
        // ends the loading state with a count of 0.
        setRooms((known = []) => known);
      },
    );
  }, [riderId]);

  // A missing or non-numeric count adds 0, so one odd document can't turn the sum into `NaN`.
  // Rooms with 3, 2 and no count give 5, or 3 if the second is hidden.
  const count = rooms
    ?.filter(({ id }) => !isHidden(id))
    .reduce((sum, { data }) => sum + (Number(data.unreadCount) || 0), 0);
  return <CountContext value={count}>{children}</CountContext>;
}
