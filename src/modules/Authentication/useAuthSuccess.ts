import type { SignInResult } from '@/model/records';
import { crashReports } from '@/platform/crashReports';
import { actionCreators } from '@/store/auth/authSlice';
import { signInWithFirebase } from '@/store/auth/signInWithFirebase';
import { useAppDispatch } from '@/store/hooks';

/** Returns the last step of every sign-in: it signs the rider in to Firebase, then to the application. */
export function useAuthSuccess(): (session: SignInResult) => Promise<void> {
  const dispatch = useAppDispatch();

  return async ({ firebaseToken = '', ...session }) => {
    const { email, expiresAt, idp, profile } = session;
    await signInWithFirebase(firebaseToken, email);
    // Crash reports must not contain the rider's location.
    const { location: _, ...reported } = profile;
    crashReports.setUser({ id: profile._id, email, profile: reported, expiresAt, idp });
    dispatch(actionCreators.loginSuccess(session));
  };
}
