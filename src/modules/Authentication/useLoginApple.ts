/*
 * Turns an Apple account into a session on the server, which `useLogin` then starts. Apple's name
 * and e-mail address are stored before the server is asked and deleted after it has accepted, so
 * that a failed attempt can be repeated with them. A result of `undefined` ends the attempt
 * quietly, while a thrown error reaches `useLogin`.
 */
import { registerWithApple } from '@/api/session';
import { logger } from '@/core/logger';
import type { SignInResult } from '@/model/records';
import { type AppleAccount, appleSignIn } from '@/platform/appleSignIn';
import { PlatformFailure } from '@/platform/failure';
import { deleteAppleDetails, saveOrRestoreAppleDetails } from './appleDetails';
import { useLogin } from './useLogin';
import { withTimeout } from './withTimeout';

/** Signs in with Apple. Riders without an account get one. */
export const useLoginApple = () => useLogin(signIn);

async function signIn(): Promise<SignInResult | undefined> {
  const account = await requestAppleAccount();
  if (!account) return undefined;
  const { user, nonce, identityToken, realUserStatus } = account;
  // This comes before the token check and the request, as both can end the attempt, and the
  // details would then be lost.
  const { email, fullName } = await saveOrRestoreAppleDetails(account);
  if (!identityToken) {
    logger.info('Apple Authentication Completed, without an identity token');
    return undefined;
  }

  const userDetails = { email, fullName, realUserStatus, appleUserId: user };
  const response = await withTimeout(registerWithApple({ nonce, identityToken, userDetails }));
  // Reached only after a successful response. A timeout or a refusal throws above and keeps the
  // stored details.
  deleteAppleDetails(user);
  logger.info(`Apple login: payload=${typeof response.payload}, root=${typeof response}`);
  // The session is accepted in two shapes, either inside `payload` or as the response itself.
  const session = response.payload ? response.payload : response;
  return { ...session, email: session.email ?? email ?? undefined };
}

/** Returns nothing when the rider cancels. */
async function requestAppleAccount(): Promise<AppleAccount | undefined> {
  try {
    return await appleSignIn.request({ requestedScopes: ['email', 'fullName'] });
  } catch (error) {
    // Only a cancellation is swallowed. Other failures go on to `useLogin`, which cleans up and
    // reports them.
    if (!(error instanceof PlatformFailure && error.code === 'cancelled')) throw error;
    logger.info('User canceled Apple Sign In');
  }
}
