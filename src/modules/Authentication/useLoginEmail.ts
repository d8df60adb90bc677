/*
 * Signs in with an e-mail address and a password, and falls back to the typed address if the
 * session has none.
 */
import { authenticate } from '@/api/session';
import type { SignInResult } from '@/model/records';
import { type RememberedCredentials, rememberOrForget } from './rememberMe';
import { useLogin } from './useLogin';
import { withTimeout } from './withTimeout';

export const useLoginEmail = () => useLogin(signIn);

async function signIn(credentials: RememberedCredentials): Promise<SignInResult> {
  const { email, password } = credentials;
  const session = await withTimeout(authenticate({ email, password }));
  // A failed `authenticate` throws before this, so a mistyped password neither replaces nor
  // deletes the stored credentials.
  rememberOrForget(credentials);
  return { ...session, email: session.email ?? email };
}
