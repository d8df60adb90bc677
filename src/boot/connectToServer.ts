import type { Store } from '@reduxjs/toolkit';
import { connectSession } from '@/api/sessionConnection';
import { setCurrentUserId } from '@/core/currentUserId';
import { actionCreators } from '@/store/auth/authSlice';
import { renewSession } from '@/store/auth/renewSession';
import type { RootState } from '@/store/state';
import { isSessionExpired } from './restoreSession';

/**
 * Tells the layers below the store who is signed in, and gives the HTTP client the access token and its renewal for when
 * the server refuses it.
 */
export function connectToServer(store: Store<RootState>): void {
  const getRider = () => store.getState().auth.user.profile;
  store.subscribe(() => setCurrentUserId(getRider()));
  connectSession({
    getRider,
    getAccessToken: () => store.getState().auth.accessToken,
    renewAccessToken: async (refused) => {
      const { auth } = store.getState();
      // Another request has already renewed the token.
      if (auth.accessToken && auth.accessToken !== refused) return auth.accessToken;
      if (!auth.refreshToken) return null;
      const renewed = await renewSession(store, auth.refreshToken);
      // The session had expired, and could not be renewed at the start because there was no connection.
      if (isSessionExpired(auth) && renewed?.profile)
        store.dispatch(actionCreators.autoLogin(renewed.profile));
      return renewed?.accessToken ?? null;
    },
  });
}
