import { getCurrentUser } from '@/platform/authentication';
import { logger } from './logger';

let currentUserId: string | undefined;

/**
 * The signed-in rider's id, for what is sent: commands, analytics events and database paths. Screens use
 * `useMyProfileId`. What is kept on the device for a rider, or compared with one, uses `getSessionRiderId`: without a
 * session, this function may return the rider of another browser tab.
 */
export function getCurrentUserId(): string | undefined {
  const id = currentUserId ?? getCurrentUser()?.uid;
  if (!id) logger.warn('Error trying to access current user id before a valid one has been set');
  return id;
}

/** The store calls this with each change of the session. */
export function setCurrentUserId(id?: string | null): void {
  currentUserId = id || undefined;
}
