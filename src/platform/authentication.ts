import { afterFirstScreen } from './firstContent';
import { lazyLoad, subscribeWhenLoaded } from './lazyLoad';
import { deleteStoredAuthUser, hasStoredAuthUser } from './storedAuthUser';

export interface AuthUser {
  readonly uid: string;
}

type Sdk = typeof import('./firebaseAuth');

/**
 * Firebase's SDK is large, so it is loaded lazily: for visitors when they sign in, for signed-in riders after
 * their first posts are shown.
 */
let sdk: Sdk | undefined;
let notifyLoaded = (_: Sdk) => {};
const whenLoaded = new Promise<Sdk>((resolve) => {
  notifyLoaded = resolve;
});

const load = lazyLoad(async () => {
  sdk = await import('./firebaseAuth');
  notifyLoaded(sdk);
  return sdk;
});

/** Preloads the SDK for visitors who are about to sign in. */
export const prepareSignIn = async (): Promise<void> => void (await load());

/** Lets the first screen load before the SDK, unless something else has already loaded it. */
const firstContentOrSdk = () => Promise.race([afterFirstScreen(), whenLoaded]);

/**
 * The user who is signed in to Firebase. Before `authReady` resolves this is null, even if a session is
 * stored.
 */
export const getCurrentUser = (): AuthUser | null => sdk?.auth.currentUser ?? null;

/**
 * Resolves once the stored session, if there is one, is restored. Also resolves, without a user, when the SDK
 * can't be loaded.
 */
export async function authReady(): Promise<void> {
  if (!sdk && !hasStoredAuthUser()) return;
  const loaded = await load().catch(() => undefined);
  await loaded?.auth.authStateReady();
}

/** Like `authReady`, but lets the first screen load first. For background work at the start. */
export async function authReadyAfterFirstScreen(): Promise<void> {
  if (hasStoredAuthUser()) await firstContentOrSdk();
  await authReady();
}

/**
 * Calls the listener with the current user as soon as it is known, and after each sign-in and sign-out.
 * Returns the unsubscribe function.
 */
export function onAuthChange(listener: (user: AuthUser | null) => void): () => void {
  if (sdk || hasStoredAuthUser()) {
    return subscribeWhenLoaded(
      () => firstContentOrSdk().then(load),
      ({ auth }) => auth.onAuthStateChanged(listener),
    );
  }
  let isUnsubscribed = false;
  let unsubscribe = () => {};
  let skipNextNobody = false;
  const notify = (user: AuthUser | null) => {
    // The SDK starts by reporting "nobody", which this listener already knows.
    if (!isUnsubscribed && (user || !skipNextNobody)) listener(user);
    skipNextNobody = false;
  };
  void Promise.resolve().then(() => {
    notify(null);
    skipNextNobody = true;
  });
  void whenLoaded.then(({ auth }) => {
    if (!isUnsubscribed) unsubscribe = auth.onAuthStateChanged(notify);
  });
  return () => {
    isUnsubscribed = true;
    unsubscribe();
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

/**
 * Signs the rider out, if anybody is signed in. Ends all live subscriptions; their `onError` is called with
 * a permission error.
 */
export async function signOut(): Promise<void> {
  // Before the SDK is loaded, deleting the stored session is enough: the SDK will then find nobody.
  if (!sdk && deleteStoredAuthUser()) return;
  await authReady();
  if (!sdk?.auth.currentUser) return;
  await sdk.signOut(sdk.auth);
}
