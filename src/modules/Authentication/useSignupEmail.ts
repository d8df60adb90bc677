import { RequestFailure } from '@/api/http';
import { authenticate, createAccount } from '@/api/session';
import type { SignInResult } from '@/model/records';
import type { Agreements } from './agreements';
import { type RememberedCredentials, rememberOrForget } from './rememberMe';
import { useSignup } from './useSignup';
import { withTimeout } from './withTimeout';

type Form = RememberedCredentials & Agreements;

export const useSignupEmail = () => useSignup(signUp);

async function signUp({ rememberMe, ...form }: Form): Promise<SignInResult> {
  const session = await createAccountOrSignIn(form);
  rememberOrForget({ ...form, rememberMe });
  return { ...session, email: session.email ?? form.email };
}

/**
 * The account exists already if the response to an earlier try was lost: the rider then signs in to it. Only when the
 * server refuses that, it belongs to somebody else.
 */
async function createAccountOrSignIn(form: Omit<Form, 'rememberMe'>): Promise<SignInResult> {
  try {
    return await withTimeout(createAccount({ ...form, version: '2' }));
  } catch (error) {
    const isExisting = error instanceof RequestFailure && error.response?.status === ACCOUNT_EXISTS;
    if (!isExisting) throw error;
    const { email, password } = form;
    return withTimeout(authenticate({ email, password })).catch((failure) => {
      const isRefused = failure instanceof RequestFailure && (failure.response?.status ?? 500) < 500;
      throw isRefused ? error : failure;
    });
  }
}

const ACCOUNT_EXISTS = 409;
