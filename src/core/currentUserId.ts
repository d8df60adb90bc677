import { getCurrentUser } from '@/platform/authentication';
import { logger } from './logger';

let currentUserId: string | undefined;

/** The signed-in rider's id, for code that cannot ask the store. */
export function getCurrentUserId(): string | undefined {
  const id = currentUserId ?? getCurrentUser()?.uid;
  if (!id) logger.warn('Error trying to access current user id before a valid one has been set');
  return id;
}

export function setCurrentUserId(id?: string | null): void {
  currentUserId = id || undefined;
}
