import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { type DatabaseSnapshot, realtimeDatabase } from '@/platform/realtimeDatabase';
import { keepEqual } from '@/shared/utilities/keepEqual';

export interface DatabaseList {
  /** From `databasePath`, which gives `null` for an id that leads nowhere. */
  readonly ref: string | null;
  readonly orderByChild?: string;
  /** Children per page: the last ones of the order, unless `direction` is "asc". */
  readonly limit?: number;
  readonly direction?: 'asc' | 'desc';
  /** Opened again, the list shows what it held, until it has the newest. For places that belong to one rider. */
  readonly isRemembered?: boolean;
  /** Nothing new comes in while this is true. */
  readonly isPaused?: boolean;
}

const PAGE_SIZE = 50;

interface Found<Data> {
  readonly isLoading: boolean;
  /** There is nothing at this place, or the rider may not see it. */
  readonly isMissing: boolean;
  readonly data?: Data;
  /** How many children came. */
  readonly length: number;
  /** How many pages were asked for then. */
  readonly page: number;
  /** As many as were asked for: there may be others. */
  readonly hasMore: boolean;
  /** It is what was remembered: the newest is on its way. */
  readonly isOld?: boolean;
}

const NOTHING: Found<never> = { isLoading: true, isMissing: false, length: 0, page: 1, hasMore: false };

/** By their places. */
const remembered = new Map<string, Found<unknown>>();

/**
 * Follows a list in the Realtime Database, a page at first and further ones when they are asked for. Records that stay as
 * they were stay the same objects. Another place is another list: give what uses this a `key`.
 */
export function useDatabasePages<Data>(
  { ref, orderByChild, direction, limit, isRemembered = false, isPaused = false }: DatabaseList,
  transform: (snapshot: DatabaseSnapshot) => Data,
) {
  const [found, setFound] = useState<Found<Data>>(
    () => (isRemembered && (remembered.get(ref ?? '') as Found<Data> | undefined)) || NOTHING,
  );
  /** A new record asks again, also for the same page. */
  const [asked, setAsked] = useState({ page: 1 });
  const pageSize = limit || PAGE_SIZE;

  useEffect(() => {
    if (isPaused) return;
    if (!ref) logger.error('Invalid ref supplied for a list of the Realtime Database');
    return realtimeDatabase.listen(
      ref || null,
      { orderByChild, [direction === 'asc' ? 'first' : 'last']: pageSize * asked.page },
      (snapshot) =>
        setFound((old) =>
          keepEqual(old, {
            isLoading: false,
            isMissing: !snapshot.exists,
            data: transform(snapshot),
            length: snapshot.children.length,
            page: asked.page,
            hasMore: snapshot.children.length >= pageSize * asked.page,
          }),
        ),
      (error) => {
        logger.error(error);
        setFound((old) => ({ ...old, isLoading: false, isMissing: true, page: asked.page }));
      },
    );
  }, [ref, orderByChild, direction, pageSize, asked, transform, isPaused]);

  useEffect(() => {
    if (isRemembered && ref && found.data) remembered.set(ref, { ...found, isOld: true });
  }, [isRemembered, ref, found]);

  return {
    ...found,
    /** A further page is on its way. */
    isLoadingMore: found.page < asked.page,
    /** Widens the list by a page, if there may be more. */
    requestNextPage() {
      if (found.length < pageSize * asked.page) return;
      // What was read before is read again with each page: of long lists, a page is longer.
      setAsked({ page: asked.page + Math.ceil(asked.page / 2) });
    },
    requestReset() {
      setFound({ ...found, isMissing: false, data: undefined, length: 0 });
      setAsked({ page: 1 });
    },
  };
}
