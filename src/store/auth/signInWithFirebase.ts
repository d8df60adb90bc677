import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { type AuthUser, authReady, signInWithCustomToken, updateEmail } from '@/platform/authentication';
import { crashReports } from '@/platform/crashReports';

/** Signs in to Firebase with the token that came with a session. With `email`, Firebase learns the rider's address. */
export async function signInWithFirebase(firebaseToken: string, email?: string): Promise<AuthUser> {
  crashReports.addBreadcrumb({
    message: 'Brumo login succeeded, signing in with firebase',
    category: 'login',
    level: 'info',
  });
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.firebase_auth_request().send();
  try {
    // Whoever is still being signed out has to be gone first, or this rider would go instead.
    await authReady();
    const user = await signInWithCustomToken(firebaseToken);
    // Nobody is kept waiting for the address, and nothing here needs it: a refusal changes nothing for the rider.
    if (email) updateEmail(email).catch(() => {});
    login.firebase_auth_success().send();
    return user;
  } catch (error) {
    logger.error(error);
    login.firebase_auth_failure().sendWithParameters({ error: error instanceof Error ? error.name : '' });
    throw error;
  }
}
