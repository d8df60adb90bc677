import {
  connectAuthEmulator,
  initializeAuth,
  signInWithCustomToken as signIn,
  signOut as signOutOf,
  updateEmail as updateEmailOf,
} from 'firebase/auth';
import { authPersistence } from './authPersistence';
import { firebaseApp, localFirebase } from './firebase';

export interface AuthUser {
  readonly uid: string;
}

const auth = initializeAuth(firebaseApp, { persistence: authPersistence });
if (localFirebase) connectAuthEmulator(auth, localFirebase.origin, { disableWarnings: true });

/** Who is signed in to Firebase. Until `authReady` this is nobody, even when a rider stayed signed in. */
export const getCurrentUser = (): AuthUser | null => auth.currentUser;

/** Resolves when it is known whether a rider stayed signed in since the application's last run. */
export const authReady = (): Promise<void> => auth.authStateReady();

/** Tells who is signed in, first as soon as it is known and then at each sign-in and sign-out. */
export function onAuthChange(listener: (user: AuthUser | null) => void): () => void {
  return auth.onAuthStateChanged(listener);
}

export async function signInWithCustomToken(token: string): Promise<AuthUser> {
  return (await signIn(auth, token)).user;
}

export async function updateEmail(email: string): Promise<void> {
  if (!auth.currentUser) throw new Error('Nobody is signed in to Firebase');
  await updateEmailOf(auth.currentUser, email);
}

/** Ends all live listening; its listeners are told of a refused access. */
export const signOut = (): Promise<void> => signOutOf(auth);
