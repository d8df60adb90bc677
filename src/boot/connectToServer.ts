import type { Store } from 'redux';
import { connectSession } from '@/api/http';
import { refreshToken } from '@/api/session';
import { logger } from '@/core/logger';
import { actionCreators, belongsToSession } from '@/store/auth/authSlice';
import type { RootState } from '@/store/state';
import { isExpired } from './sessionCheck';

/** Lets the requests speak for the signed-in rider, and renews the access token when the server refuses it. */
export function connectToServer({ dispatch, getState }: Store<RootState>): void {
  /** Whom each access token spoke for. There are few: one more with each renewal. */
  const riders = new Map<string, string>();

  connectSession({
    getAccessToken() {
      const { accessToken, user } = getState().auth;
      riders.set(accessToken, user.profile);
      return accessToken;
    },
    renewAccessToken: async (refused) => {
      const { auth } = getState();
      // Who asked has signed out since, and the next rider must not ask for the same in their own name.
      if (riders.get(refused) !== auth.user.profile) return null;
      // It has been renewed while the request was under way.
      if (auth.accessToken && auth.accessToken !== refused) return auth.accessToken;
      if (!auth.refreshToken) return null;
      try {
        const answer = await refreshToken(auth.refreshToken);
        if (!answer.accessToken || !belongsToSession(getState().auth, answer)) return null;
        dispatch(actionCreators.refreshTokenSuccess(answer));
        // The check at the start could not take up this session: there was no connection.
        if (isExpired(auth) && answer.profile) dispatch(actionCreators.autoLogin(answer.profile));
        return answer.accessToken;
      } catch (error) {
        logger.error(error);
        // Another session may have begun since.
        if (getState().auth.refreshToken === auth.refreshToken) dispatch(actionCreators.logout());
        return null;
      }
    },
  });
}
