import type { Store } from 'redux';
import { Analytics, Prefixes } from '@/core/analytics';
import { authReady, getCurrentUser } from '@/platform/authentication';
import { type AuthState, actionCreators } from '@/store/auth/authSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { RootState } from '@/store/state';
import { hasSession } from './sessionGate';

export const isExpired = ({ expiresAt }: AuthState): boolean =>
  expiresAt !== undefined && Date.now() > expiresAt;

/** Takes up the session of a rider who never signed out. Without one, clears away what an earlier run may have left. */
export async function startSession(store: Store<RootState>): Promise<void> {
  await authReady();
  if (hasSession(store.getState())) checkSession(store);
  else store.dispatch(actionCreators.logout());
}

/**
 * The rider comes back to the application. Without a session there is nothing to do, above all nothing to end: the
 * rider may come back from another application in the middle of a sign-in.
 */
export async function resumeSession(store: Store<RootState>): Promise<void> {
  await authReady();
  if (hasSession(store.getState())) checkSession(store);
}

/** Renews the tokens, and ends a session that cannot go on. */
function checkSession({ dispatch, getState }: Store<RootState>): void {
  const { auth, myProfile } = getState();
  const { refreshToken, user } = auth;

  if (isExpired(auth)) {
    if (refreshToken) {
      dispatch(actionCreators.refreshToken(refreshToken, true));
      return;
    }
    dispatch(actionCreators.logout());
    Analytics.logEvent(Prefixes.LOGOUT)
      .forced_by_expiration()
      .sendWithParameters({ method: user.idp || 'unknown' });
    dispatch(notificationBar.addError('Please login again for security'));
    return;
  }

  if (refreshToken) dispatch(actionCreators.refreshToken(refreshToken));
  const isComplete = auth.accessToken && user.profile && getCurrentUser();
  dispatch(isComplete ? actionCreators.autoLogin(myProfile) : actionCreators.logout());
}
