import type { FacebookLogin, FacebookToken } from './facebookLogin';
import { choosePerson, type Person, requestLocalService } from './localAccounts';

let session: { readonly person: Person; readonly token: FacebookToken } | null = null;

async function signIn(person: Person): Promise<FacebookToken> {
  const token = await requestLocalService<FacebookToken>('graph.facebook.com/login', person);
  session = { person, token };
  return token;
}

export const facebookLogin: FacebookLogin = {
  needsTracking: false,
  async logIn() {
    const person = await choosePerson('Facebook');
    if (!person) return { isCancelled: true };
    await signIn(person);
    return { isCancelled: false };
  },
  async logOut() {
    session = null;
  },
  isInUse: async () => session !== null,
  getCurrentAccessToken: async () => session?.token ?? null,
  async refreshCurrentAccessToken() {
    if (!session) throw new Error('Nobody is signed in to Facebook.');
    return signIn(session.person);
  },
};
