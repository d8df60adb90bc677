/*
 * Creates an account from a Facebook token and the rest of the form, with the time limit and
 * session handling shared by the sign-ups.
 */
import { type FacebookSignup, signupWithFacebook } from '@/api/session';
import { useSignup } from './useSignup';
import { withTimeout } from './withTimeout';

export const useSignupFacebook = () => useSignup(signUp);

const signUp = ({ token, ...form }: FacebookSignup & { token: string }) =>
  withTimeout(signupWithFacebook(token, form));
