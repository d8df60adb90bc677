import { connectAuthEmulator, initializeAuth } from 'firebase/auth';
import { authPersistence } from './authPersistence';
import { firebaseApp, localFirebase } from './firebase';

export { signInWithCustomToken, signOut, updateEmail } from 'firebase/auth';

/** Only for `authentication`, which loads this when somebody asks for it. */
export const auth = initializeAuth(firebaseApp, { persistence: authPersistence });
if (localFirebase) connectAuthEmulator(auth, localFirebase.origin, { disableWarnings: true });
