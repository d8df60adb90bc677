import { afterFirstScreen } from './firstContent';
import { lazyLoad, listenWhenLoaded } from './lazyLoad';
import { forgetStoredAuthUser, hasStoredAuthUser } from './storedAuthUser';

export interface AuthUser {
  readonly uid: string;
}

type Sdk = typeof import('./firebaseAuth');

/**
 * Firebase's package is large. Visitors do without it until they sign in, and who stayed signed in reads their first posts
 * before it comes.
 */
let sdk: Sdk | undefined;
let tellLoaded = (_: Sdk) => {};
const whenLoaded = new Promise<Sdk>((done) => {
  tellLoaded = done;
});

const load = lazyLoad(async () => {
  sdk = await import('./firebaseAuth');
  tellLoaded(sdk);
  return sdk;
});

/** For visitors who are about to sign in: the package is there when they do. */
export const prepareSignIn = async (): Promise<void> => void (await load());

/** The start leaves the line to the first screen, unless somebody has needed the package sooner. */
const untilThereIsTime = () => Promise.race([afterFirstScreen(), whenLoaded]);

/** Who is signed in to Firebase. Until `authReady` this is nobody, even when a rider stayed signed in. */
export const getCurrentUser = (): AuthUser | null => sdk?.auth.currentUser ?? null;

/**
 * Resolves when it is known whether a rider stayed signed in since the application's last run. A browser that can't load the
 * package goes on without it for now.
 */
export async function authReady(): Promise<void> {
  if (!sdk && !hasStoredAuthUser()) return;
  const loaded = await load().catch(() => undefined);
  await loaded?.auth.authStateReady();
}

/** The same for what the start does by itself: nobody waits for that to read their first posts. */
export async function authReadyAfterFirstScreen(): Promise<void> {
  if (hasStoredAuthUser()) await untilThereIsTime();
  await authReady();
}

/** Tells who is signed in, first as soon as it is known and then at each sign-in and sign-out. */
export function onAuthChange(listener: (user: AuthUser | null) => void): () => void {
  if (sdk || hasStoredAuthUser()) {
    return listenWhenLoaded(
      () => untilThereIsTime().then(load),
      ({ auth }) => auth.onAuthStateChanged(listener),
    );
  }
  let isOver = false;
  let end = () => {};
  let isKnown = false;
  const tell = (user: AuthUser | null) => {
    // For a visitor, the package begins with what is known already.
    if (!isOver && (user || !isKnown)) listener(user);
    isKnown = false;
  };
  void Promise.resolve().then(() => {
    tell(null);
    isKnown = true;
  });
  void whenLoaded.then(({ auth }) => {
    if (!isOver) end = auth.onAuthStateChanged(tell);
  });
  return () => {
    isOver = true;
    end();
  };
}

export async function signInWithCustomToken(token: string): Promise<AuthUser> {
  const { auth, signInWithCustomToken: signIn } = await load();
  return (await signIn(auth, token)).user;
}

export async function updateEmail(email: string): Promise<void> {
  const { auth, updateEmail: update } = await load();
  if (!auth.currentUser) throw new Error('Nobody is signed in to Firebase');
  await update(auth.currentUser, email);
}

/** Signs out whoever is signed in. It ends all live listening; its listeners are told of a refused access. */
export async function signOut(): Promise<void> {
  // A rider who leaves before the package is there waits for nothing: it will find nobody.
  if (!sdk && forgetStoredAuthUser()) return;
  await authReady();
  if (!sdk?.auth.currentUser) return;
  await sdk.signOut(sdk.auth);
}
