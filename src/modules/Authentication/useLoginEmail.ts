import { authenticate, type Credentials } from '@/api/session';
import type { Session } from '@/model/records';
import { useLogin } from './useLogin';

export const useLoginEmail = () => useLogin(signIn);

async function signIn(credentials: Credentials): Promise<Session> {
  const session = await authenticate(credentials);
  return { ...session, email: session.email ?? credentials.email };
}
