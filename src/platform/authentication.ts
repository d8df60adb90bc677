export interface AuthUser {
  readonly uid: string;
}

type Sdk = typeof import('./firebaseAuth');

/** Firebase's package is large, and a visitor's first screen does without it: it is loaded at the first question. */
let sdk: Sdk | undefined;
const load = async (): Promise<Sdk> => {
  sdk ??= await import('./firebaseAuth');
  return sdk;
};

/** Who is signed in to Firebase. Until `authReady` this is nobody, even when a rider stayed signed in. */
export const getCurrentUser = (): AuthUser | null => sdk?.auth.currentUser ?? null;

/** Resolves when it is known whether a rider stayed signed in since the application's last run. */
export const authReady = async (): Promise<void> => (await load()).auth.authStateReady();

/** Tells who is signed in, first as soon as it is known and then at each sign-in and sign-out. */
export function onAuthChange(listener: (user: AuthUser | null) => void): () => void {
  let isOver = false;
  let end = () => {};
  void load().then(({ auth }) => {
    if (!isOver) end = auth.onAuthStateChanged(listener);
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

/** Ends all live listening; its listeners are told of a refused access. */
export async function signOut(): Promise<void> {
  const { auth, signOut: leave } = await load();
  await leave(auth);
}
