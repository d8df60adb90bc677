import type { Session } from '@/model/records';

/** Gives what every way to sign in ends with: it signs the rider in to Firebase, then to the application. */
export function useAuthSuccess(): (session: Session) => Promise<void> {
  throw new Error('useAuthSuccess is still being built');
}
