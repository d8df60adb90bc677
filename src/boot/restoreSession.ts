import type { Store } from '@reduxjs/toolkit';
import { Analytics, Prefixes } from '@/core/analytics';
import { authReadyAfterFirstScreen } from '@/platform/authentication';
import { type AuthState, actionCreators, hasSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';

export const isSessionExpired = ({ expiresAt }: AuthState): boolean =>
  expiresAt !== undefined && Date.now() > expiresAt;

/** Resumes a stored session. Without one, clears what an earlier run may have left. */
export async function restoreSession(store: Store<RootState>): Promise<void> {
  if (hasSession(store.getState().auth)) await checkSession(store);
  else store.dispatch(actionCreators.logout());
}

/**
 * For a rider who comes back to the application. Without a session it does nothing: the rider may come back from
 * another application in the middle of a sign-in, which a logout would end.
 */
export async function resumeSession(store: Store<RootState>): Promise<void> {
  if (hasSession(store.getState().auth)) await checkSession(store);
}

/**
 * Refreshes the tokens, which also signs the rider in to Firebase again where needed. Ends a session that can't be
 * refreshed.
 */
async function checkSession(store: Store<RootState>): Promise<void> {
  const { dispatch, getState } = store;
  const { auth } = getState();

  if (isSessionExpired(auth)) {
    if (auth.refreshToken) dispatch(actionCreators.refreshToken(auth.refreshToken, true));
    else endExpiredSession(store);
    return;
  }

  // At once, so that requests with a refused token wait for this refresh instead of starting their own.
  if (auth.refreshToken) dispatch(actionCreators.refreshToken(auth.refreshToken));
  // Before this, Firebase reports nobody as signed in.
  await authReadyAfterFirstScreen();
  if (!hasSession(getState().auth)) return;
  const { accessToken } = getState().auth;
  dispatch(accessToken ? actionCreators.autoLogin(getState().myProfile) : actionCreators.logout());
}

function endExpiredSession({ dispatch, getState }: Store<RootState>): void {
  const method = getState().auth.user.idp || 'unknown';
  // First, since the logout clears the rider's id, with which the event is counted.
  Analytics.logEvent(Prefixes.LOGOUT).forced_by_expiration().sendWithParameters({ method });
  dispatch(actionCreators.logout('refused'));
}
