import type { AuthUser } from '@/platform/authentication';

/** Signs in to Firebase with the token that came with a session. With `email`, Firebase learns the rider's address. */
export async function signInWithFirebase(_firebaseToken: string, _email?: string): Promise<AuthUser> {
  throw new Error('Signing in to Firebase is being built');
}
