import type { SignInResult } from '@/model/records';
import { getCurrentUser, signOut } from '@/platform/authentication';
import { crashReports } from '@/platform/crashReports';
import { actionCreators } from '@/store/auth/authSlice';
import { signInWithFirebase } from '@/store/auth/signInWithFirebase';
import { useAppDispatch } from '@/store/hooks';

/**
 * Returns the last step of every sign-in: it signs the rider in to Firebase, then to the application. Resolves with false
 * if they don't wait for it any more.
 */
export function useAuthSuccess(): (session: SignInResult, isAwaited: () => boolean) => Promise<boolean> {
  const dispatch = useAppDispatch();

  return async ({ firebaseToken = '', ...session }, isAwaited) => {
    if (!isAwaited()) return false;
    const { email, expiresAt, idp, profile } = session;
    const { uid } = await signInWithFirebase(firebaseToken, email);
    if (!isAwaited()) {
      if (getCurrentUser()?.uid === uid) await signOut();
      return false;
    }
    // Crash reports must not contain the rider's location.
    const { location: _, ...reported } = profile;
    crashReports.setUser({ id: profile._id, email, profile: reported, expiresAt, idp });
    dispatch(actionCreators.loginSuccess(session));
    return true;
  };
}
