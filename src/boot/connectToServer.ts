import type { Store } from '@reduxjs/toolkit';
import { connectSession } from '@/api/sessionConnection';
import { setCurrentUserId } from '@/core/currentUserId';
import { actionCreators } from '@/store/auth/authSlice';
import { refreshSession } from '@/store/auth/refreshSession';
import type { RootState } from '@/store/state';
import { isSessionExpired } from './restoreSession';

/**
 * Tells the layers below the store who is signed in, and gives the HTTP client the access token, and a way to refresh
 * it when the server refuses it.
 */
export function connectToServer(store: Store<RootState>): void {
  const getRiderId = () => store.getState().auth.user.profile;
  store.subscribe(() => setCurrentUserId(getRiderId()));
  connectSession({
    getRiderId,
    getAccessToken: () => store.getState().auth.accessToken,
    refreshAccessToken: async (refused) => {
      const { auth } = store.getState();
      // Another request has already refreshed the token.
      if (auth.accessToken && auth.accessToken !== refused) return auth.accessToken;
      if (!auth.refreshToken) return null;
      const refreshed = await refreshSession(store, auth.refreshToken);
      // The session had expired, and could not be refreshed at the start because there was no connection.
      if (isSessionExpired(auth) && refreshed?.accessToken && refreshed.profile)
        store.dispatch(actionCreators.autoLogin(refreshed.profile));
      return refreshed?.accessToken ?? null;
    },
  });
}
