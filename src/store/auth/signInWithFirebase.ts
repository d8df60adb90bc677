import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { type AuthUser, authReady, signInWithCustomToken, updateEmail } from '@/platform/authentication';
import { crashReports } from '@/platform/crashReports';

/** Signs in to Firebase with the token of the new session. With `email`, it also updates the rider's address there. */
export async function signInWithFirebase(firebaseToken: string, email?: string): Promise<AuthUser> {
  crashReports.addBreadcrumb({
    message: 'Brumo login succeeded, signing in with firebase',
    category: 'login',
    level: 'info',
  });
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.firebase_auth_request().send();
  try {
    // A sign-out that is still running has to finish first, or it would sign out this rider.
    await authReady();
    const user = await signInWithCustomToken(firebaseToken);
    // Neither awaited nor reported: the application does not need the address there.
    if (email) updateEmail(email).catch(() => {});
    login.firebase_auth_success().send();
    return user;
  } catch (error) {
    logger.error(error);
    login.firebase_auth_failure().sendWithParameters({ error: error instanceof Error ? error.name : '' });
    throw error;
  }
}
