import { createAccount } from '@/api/session';
import type { Session } from '@/model/records';
import type { Agreements } from './agreements';
import { type RememberedCredentials, rememberOrForget } from './rememberMe';
import { useSignup } from './useSignup';
import { withTimeout } from './withTimeout';

export const useSignupEmail = () => useSignup(signUp);

async function signUp({ rememberMe, ...form }: RememberedCredentials & Agreements): Promise<Session> {
  const session = await withTimeout(createAccount({ ...form, version: '2' }));
  rememberOrForget({ ...form, rememberMe });
  return { ...session, email: session.email ?? form.email };
}
