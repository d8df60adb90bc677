import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import { realtimeDatabase } from '@/platform/realtimeDatabase';
import { shareStructure } from '@/shared/utilities/structuralSharing';

/**
 * Subscribes to a value in the Realtime Database: undefined while it is loading, `null` when there is none. For
 * additional data of a screen; its main record comes from `withFirebase`.
 */
export function useDatabaseValue<Value>(path: string | null): Value | null | undefined {
  const [loaded, setLoaded] = useState<{ readonly path: string; readonly value: Value | null }>();
  useEffect(() => {
    // Without a path there is nothing to load.
    if (path === null) return;
    return realtimeDatabase.subscribe(
      path,
      {},
      ({ value }) => setLoaded((last) => shareStructure(last, { path, value: value as Value | null })),
      (error) => {
        logger.error(error);
        setLoaded((last) => (last?.path === path ? last : { path, value: null }));
      },
    );
  }, [path]);
  if (path === null) return null;
  // Ignore the value of the previous path.
  return loaded?.path === path ? loaded.value : undefined;
}
