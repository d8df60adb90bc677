import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { type DatabaseSnapshot, realtimeDatabase } from '@/platform/realtimeDatabase';
import { shareStructure } from '@/shared/utilities/structuralSharing';

export interface DatabaseList {
  /** From `databasePath`, which returns `null` for an invalid id. */
  readonly ref: string | null;
  readonly orderByChild?: string;
  /** Children per page, counted from the end unless `direction` is "asc". */
  readonly limit?: number;
  readonly direction?: 'asc' | 'desc';
  /** How many pages each request adds. By default more and more, since each one reads the whole list again. */
  readonly step?: number;
  /**
   * Caches the list in memory: opened again, it shows the cached records until the current ones arrive. Only for paths
   * that belong to one rider.
   */
  readonly isCached?: boolean;
  /** Pauses the subscription. */
  readonly isPaused?: boolean;
}

const PAGE_SIZE = 50;

interface LoadedList<Data> {
  readonly isLoading: boolean;
  /** There is no data at this path, or the rider may not read it. */
  readonly isMissing: boolean;
  readonly data?: Data;
  /** The number of loaded children. */
  readonly length: number;
  /** The number of pages that were requested for this result. */
  readonly page: number;
  /** True when the last page was full: there may be more. */
  readonly hasMore: boolean;
  /** The result is from the cache, and the current one is loading. */
  readonly isFromCache?: boolean;
}

const INITIAL: LoadedList<never> = { isLoading: true, isMissing: false, length: 0, page: 1, hasMore: false };

/** The cached lists, by path: those that changed last. */
const cache = new Map<string, LoadedList<unknown>>();
const MAX_CACHED = 20;

function addToCache(ref: string, list: LoadedList<unknown>): void {
  cache.delete(ref);
  cache.set(ref, list);
  const [oldest = ''] = cache.keys();
  if (cache.size > MAX_CACHED) cache.delete(oldest);
}

/**
 * Subscribes to a list in the Realtime Database, page by page. Records that did not change keep their identity. When
 * the path changes, remount the component with a `key`.
 */
export function useDatabasePages<Data>(
  { ref, orderByChild, direction, limit, step, isCached = false, isPaused = false }: DatabaseList,
  /** Also gets the last result if the page is full: new children have then pushed others out of it. */
  transform: (snapshot: DatabaseSnapshot, last?: Data) => Data,
) {
  const [list, setList] = useState<LoadedList<Data>>(
    () => (isCached && (cache.get(ref ?? '') as LoadedList<Data> | undefined)) || INITIAL,
  );
  /** A new object repeats the request, even for the same page. */
  const [request, setRequest] = useState({ page: 1 });
  const pageSize = limit || PAGE_SIZE;

  useEffect(() => {
    if (isPaused) return;
    if (!ref) logger.error('Invalid ref supplied for firebase hoc');
    const end = direction === 'asc' ? 'first' : 'last';
    return realtimeDatabase.subscribe(
      ref || null,
      { orderByChild, [end]: pageSize * request.page },
      (snapshot) => {
        const { length } = snapshot.children;
        const hasMore = length >= pageSize * request.page;
        setList((old) =>
          shareStructure(old, {
            isLoading: false,
            isMissing: !snapshot.exists,
            data: transform(snapshot, hasMore ? old.data : undefined),
            length,
            page: request.page,
            hasMore,
          }),
        );
      },
      (error) => {
        logger.error(error);
        setList((old) => ({ ...old, isLoading: false, isMissing: true, page: request.page }));
      },
    );
  }, [ref, orderByChild, direction, pageSize, request, transform, isPaused]);

  useEffect(() => {
    if (isCached && ref && list.data) addToCache(ref, { ...list, isFromCache: true });
  }, [isCached, ref, list]);

  return {
    ...list,
    /** Whether a further page is loading. */
    isLoadingMore: list.page < request.page,
    /** Loads a further page, if there may be one. */
    requestNextPage() {
      if (list.length < pageSize * request.page) return;
      setRequest({ page: request.page + (step ?? Math.ceil(request.page / 2)) });
    },
    requestReset() {
      setList({ ...list, isMissing: false, data: undefined, length: 0 });
      setRequest({ page: 1 });
    },
  };
}
