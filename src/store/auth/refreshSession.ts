import type { Store } from '@reduxjs/toolkit';
import { isRefreshRefused } from '@/api/http';
import { refreshToken } from '@/api/session';
import type { RefreshedSession } from '@/model/records';
import type { RootState } from '@/store/state';
import { actionCreators, belongsToSession } from './authSlice';

/**
 * Exchanges the refresh token for new tokens and stores them. Resolves with `undefined` when the rider has signed out
 * meanwhile. Rejects when it fails; the session ends only if the server itself refused the token.
 */
export async function refreshSession(
  { dispatch, getState }: Store<RootState>,
  token: string,
): Promise<RefreshedSession | undefined> {
  try {
    const refreshed = await refreshToken(token);
    if (!belongsToSession(getState().auth, refreshed)) return undefined;
    if (refreshed.accessToken) dispatch(actionCreators.refreshTokenSuccess(refreshed));
    return refreshed;
  } catch (error) {
    // Another session may have begun since.
    const isCurrent = getState().auth.refreshToken === token;
    if (isRefreshRefused(error) && isCurrent) dispatch(actionCreators.logout('refused'));
    throw error;
  }
}
