import { useEffect } from 'react';
import { reachability } from '@/api/reachability';
import { isUnreached } from '@/store/notificationBar/getErrorMessage';
import { useBackOnline } from './useBackOnline';

/**
 * For what stands in place of something that could not be loaded: calls `reload` when the server can be reached again. Where
 * something else than the server did not answer, such as the search, that is a reason to look for the server too.
 */
export function useReload(error: unknown, reload: () => void): void {
  useBackOnline(reload);
  useEffect(() => {
    if (isUnreached(error)) reachability.note(false);
  }, [error]);
}
