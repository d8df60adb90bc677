import type { Store } from 'redux';
import { connectSession } from '@/api/sessionConnection';
import { actionCreators } from '@/store/auth/authSlice';
import { renewSession } from '@/store/auth/renewSession';
import type { RootState } from '@/store/state';
import { isExpired } from './sessionCheck';

/** Lets the requests speak for the signed-in rider, and renews the access token when the server refuses it. */
export function connectToServer(store: Store<RootState>): void {
  connectSession({
    getRider: () => store.getState().auth.user.profile,
    getAccessToken: () => store.getState().auth.accessToken,
    renewAccessToken: async (refused) => {
      const { auth } = store.getState();
      // It has been renewed while the request was under way.
      if (auth.accessToken && auth.accessToken !== refused) return auth.accessToken;
      if (!auth.refreshToken) return null;
      const answer = await renewSession(store, auth.refreshToken);
      // The check at the start could not take up this session: there was no connection.
      if (isExpired(auth) && answer?.profile) store.dispatch(actionCreators.autoLogin(answer.profile));
      return answer?.accessToken ?? null;
    },
  });
}
