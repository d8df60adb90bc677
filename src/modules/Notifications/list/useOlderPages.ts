/*
 * Loads older notifications on request and tells whether that is running or has failed. A failure
 * is logged and kept in `error` until the next attempt.
 */
import { useState } from 'react';
import { logger } from '@/core/logger';
import { useAppStore } from '@/store/hooks';
import { loadOlder } from '../loadNotifications';

/** Loads one older page at a time. */
export function useOlderPages() {
  const store = useAppStore();
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState<unknown>();

  async function load() {
    // Only `null` ends the loading: for an empty cursor `loadOlder` uses the oldest notification's
    // time.
    if (isLoading || store.getState().notifications.cursors.after === null) return;
    setLoading(true);
    setError(undefined);
    try {
      await loadOlder(store);
    } catch (failure) {
      logger.error(failure);
      setError(failure);
    }
    setLoading(false);
  }
  return { isLoading, error, load };
}
