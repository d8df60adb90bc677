import { connectAuthEmulator, initializeAuth } from 'firebase/auth';
import { authPersistence } from './authPersistence';
import { firebaseApp, localFirebase } from './firebase';

export { signInWithCustomToken, signOut, updateEmail } from 'firebase/auth';

/** Import this only through `authentication`, which loads it lazily. */
export const auth = initializeAuth(firebaseApp, { persistence: authPersistence });
if (localFirebase) connectAuthEmulator(auth, localFirebase.origin, { disableWarnings: true });
