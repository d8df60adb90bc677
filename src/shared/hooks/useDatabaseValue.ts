import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { realtimeDatabase } from '@/platform/realtimeDatabase';
import { keepEqual } from '@/shared/utilities/keepEqual';

/**
 * What is at a place of the Realtime Database, now and after each change: nothing as long as that is not known, `null` when
 * there is nothing. For what a screen needs besides its own record; for that there is `withFirebase`.
 */
export function useDatabaseValue<Value>(path: string | null): Value | null | undefined {
  const [found, setFound] = useState<{ readonly path: string; readonly value: Value | null }>();
  useEffect(() => {
    // There is nothing to wait for, and nothing to draw anew.
    if (path === null) return;
    return realtimeDatabase.listen(
      path,
      {},
      ({ value }) => setFound((last) => keepEqual(last, { path, value: value as Value | null })),
      (error) => {
        logger.error(error);
        setFound((last) => (last?.path === path ? last : { path, value: null }));
      },
    );
  }, [path]);
  if (path === null) return null;
  // What is at one place says nothing of the next.
  return found?.path === path ? found.value : undefined;
}
