import type { Store } from 'redux';
import { connectSession } from '@/api/http';
import { isRefusal, refreshToken } from '@/api/session';
import { actionCreators, belongsToSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';
import { isExpired } from './sessionCheck';

/** Lets the requests speak for the signed-in rider, and renews the access token when the server refuses it. */
export function connectToServer({ dispatch, getState }: Store<RootState>): void {
  connectSession({
    getRider: () => getState().auth.user.profile,
    getAccessToken: () => getState().auth.accessToken,
    renewAccessToken: async (refused) => {
      const { auth } = getState();
      // It has been renewed while the request was under way.
      if (auth.accessToken && auth.accessToken !== refused) return auth.accessToken;
      if (!auth.refreshToken) return null;
      try {
        const answer = await refreshToken(auth.refreshToken);
        if (!belongsToSession(getState().auth, answer)) return null;
        dispatch(actionCreators.refreshTokenSuccess(answer));
        // The check at the start could not take up this session: there was no connection.
        if (isExpired(auth) && answer.profile) dispatch(actionCreators.autoLogin(answer.profile));
        return answer.accessToken;
      } catch (error) {
        // Another session may have begun since.
        const isPresent = getState().auth.refreshToken === auth.refreshToken;
        if (isRefusal(error) && isPresent) dispatch(actionCreators.logout('refused'));
        throw error;
      }
    },
  });
}
