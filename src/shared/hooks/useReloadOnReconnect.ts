import { useEffect } from 'react';
import { reachability } from '@/api/reachability';
import { hasNoResponse } from '@/store/notificationBar/getErrorMessage';
import { useOnReconnect } from './useOnReconnect';

/**
 * Calls `reload` when the server can be reached again. For components that show a failed request. The request may have
 * gone to another service, such as the search: its failure makes the application check the connection to the server as
 * well.
 */
export function useReloadOnReconnect(error: unknown, reload: () => void): void {
  useOnReconnect(reload);
  useEffect(() => {
    if (hasNoResponse(error)) reachability.report(false);
  }, [error]);
}
