import type { Store } from 'redux';
import { Analytics, Prefixes } from '@/core/analytics';
import { authReadyAfterFirstScreen } from '@/platform/authentication';
import { type AuthState, actionCreators, hasSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';

export const isExpired = ({ expiresAt }: AuthState): boolean =>
  expiresAt !== undefined && Date.now() > expiresAt;

/** Takes up the session of a rider who never signed out. Without one, clears away what an earlier run may have left. */
export async function startSession(store: Store<RootState>): Promise<void> {
  if (hasSession(store.getState().auth)) await checkSession(store);
  else store.dispatch(actionCreators.logout());
}

/**
 * The rider comes back to the application. Without a session there is nothing to do, above all nothing to end: the
 * rider may come back from another application in the middle of a sign-in.
 */
export async function resumeSession(store: Store<RootState>): Promise<void> {
  if (hasSession(store.getState().auth)) await checkSession(store);
}

/** Renews the tokens, which also signs a rider in to Firebase again whom it has lost. Ends a session that cannot go on. */
async function checkSession(store: Store<RootState>): Promise<void> {
  const { dispatch, getState } = store;
  const { auth } = getState();

  if (isExpired(auth)) {
    if (auth.refreshToken) dispatch(actionCreators.refreshToken(auth.refreshToken, true));
    else endExpiredSession(store);
    return;
  }

  // At once, so that requests which are refused meanwhile wait for this renewal and start none of their own.
  if (auth.refreshToken) dispatch(actionCreators.refreshToken(auth.refreshToken));
  // Until then nobody seems signed in to Firebase.
  await authReadyAfterFirstScreen();
  if (!hasSession(getState().auth)) return;
  const { accessToken, user } = getState().auth;
  const isComplete = accessToken && user.profile;
  dispatch(isComplete ? actionCreators.autoLogin(getState().myProfile) : actionCreators.logout());
}

function endExpiredSession({ dispatch, getState }: Store<RootState>): void {
  const method = getState().auth.user.idp || 'unknown';
  dispatch(actionCreators.logout('refused'));
  Analytics.logEvent(Prefixes.LOGOUT).forced_by_expiration().sendWithParameters({ method });
}
