import { IDP } from '@/model/community';
import type { RefreshedSession, RiderProfile, SessionUser, SignInResult } from '@/model/records';

declare module '@/store/state' {
  interface RootState {
    readonly auth: AuthState;
  }
}

/** The session: who is signed in, and with which tokens. */
export interface AuthState {
  /** True while the rider is signed in to Firebase, too. */
  readonly isAuthenticated: boolean;
  /** Sent with every request; empty when nobody is signed in. */
  readonly accessToken: string;
  /** Is exchanged for a new access token. */
  readonly refreshToken?: string;
  readonly firebaseToken: string;
  /** When the access token expires, in milliseconds since 1970. */
  readonly expiresAt?: number;
  /**
   * The account; `profile` is the rider's id. All ids are empty when nobody is signed in. At a sign-in they are here
   * before the profile is in `myProfile`, which matters to workers that start with the session.
   */
  readonly user: SessionUser;
  /** True for the session that begins with a sign-up. */
  readonly firstSession: boolean;
  /**
   * The deletion of the account was requested, and the server has not refused it. If it rejects the session after that,
   * the account is deleted.
   */
  readonly mayBeDeleted?: boolean;
}

export enum AuthActionTypeKeys {
  LOGIN_SUCCESS = 'auth/LOGIN_SUCCESS',
  AUTO_LOGIN_SUCCESS = 'auth/AUTO_LOGIN_SUCCESS',
  REFRESH_TOKEN_REQUEST = 'auth/REFRESH_TOKEN_REQUEST',
  REFRESH_TOKEN_SUCCESS = 'auth/REFRESH_TOKEN_SUCCESS',
  LOGOUT = 'auth/LOGOUT',
  DELETE_MY_ACCOUNT = 'auth/DELETE_MY_ACCOUNT',
  DELETE_MY_ACCOUNT_SENT = 'auth/DELETE_MY_ACCOUNT_SENT',
  DELETE_MY_ACCOUNT_REFUSED = 'auth/DELETE_MY_ACCOUNT_REFUSED',
  DELETE_MY_ACCOUNT_SUCCESS = 'auth/DELETE_MY_ACCOUNT_SUCCESS',
  SET_FIRST_SESSION = 'auth/SET_FIRST_SESSION',
  TOGGLE_IS_AUTHENTICATED = 'auth/TOGGLE_IS_AUTHENTICATED',
}

export const actionCreators = {
  loginSuccess: (payload: SignInResult) => ({ type: AuthActionTypeKeys.LOGIN_SUCCESS, payload }) as const,
  /** Continues the stored session of a rider who never signed out. */
  autoLogin: (profile: Partial<RiderProfile>) =>
    ({ type: AuthActionTypeKeys.AUTO_LOGIN_SUCCESS, payload: { profile } }) as const,
  /** With `attemptLogin` the rider is signed in once the new tokens are there. */
  refreshToken: (token: string, attemptLogin?: boolean) =>
    ({ type: AuthActionTypeKeys.REFRESH_TOKEN_REQUEST, payload: { token, attemptLogin } }) as const,
  refreshTokenSuccess: (payload: RefreshedSession) =>
    ({ type: AuthActionTypeKeys.REFRESH_TOKEN_SUCCESS, payload }) as const,
  /**
   * "firebase": the Firebase session has ended already. "refused": the server rejected the session, and the rider sees
   * a message about it. "deleted": the account was deleted.
   */
  logout: (source?: 'firebase' | 'refused' | 'deleted') =>
    ({ type: AuthActionTypeKeys.LOGOUT, payload: { source } }) as const,
  deleteAccount: (payload: SessionUser) => ({ type: AuthActionTypeKeys.DELETE_MY_ACCOUNT, payload }) as const,
  deleteAccountSent: () => ({ type: AuthActionTypeKeys.DELETE_MY_ACCOUNT_SENT }) as const,
  deleteAccountRefused: () => ({ type: AuthActionTypeKeys.DELETE_MY_ACCOUNT_REFUSED }) as const,
  deleteAccountSuccess: (riderId: string) =>
    ({ type: AuthActionTypeKeys.DELETE_MY_ACCOUNT_SUCCESS, payload: { riderId } }) as const,
  setFirstSession: (payload: boolean) => ({ type: AuthActionTypeKeys.SET_FIRST_SESSION, payload }) as const,
  setIsAuthenticated: (isAuthenticated: boolean) =>
    ({ type: AuthActionTypeKeys.TOGGLE_IS_AUTHENTICATED, isAuthenticated }) as const,
};

type AuthAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export const initialState: AuthState = {
  isAuthenticated: false,
  accessToken: '',
  firebaseToken: '',
  user: { _id: '', email: '', profile: '', idp: IDP.BRUMO },
  firstSession: false,
};

export function authReducer(state: AuthState = initialState, action: AuthAction): AuthState {
  switch (action.type) {
    case AuthActionTypeKeys.LOGIN_SUCCESS: {
      const { user, accessToken, refreshToken, firebaseToken = '', expiresAt, firstSession } = action.payload;
      return {
        isAuthenticated: true,
        user,
        accessToken,
        refreshToken,
        firebaseToken,
        expiresAt: toMilliseconds(expiresAt),
        // A sign-up sets the flag before its session starts.
        firstSession: firstSession || state.firstSession,
      };
    }
    case AuthActionTypeKeys.REFRESH_TOKEN_SUCCESS: {
      const { accessToken, refreshToken, expiresAt } = action.payload;
      return {
        ...state,
        accessToken,
        refreshToken,
        expiresAt: toMilliseconds(expiresAt),
        mayBeDeleted: false,
      };
    }
    case AuthActionTypeKeys.DELETE_MY_ACCOUNT_SENT:
      return { ...state, mayBeDeleted: true };
    case AuthActionTypeKeys.DELETE_MY_ACCOUNT_REFUSED:
      return { ...state, mayBeDeleted: false };
    case AuthActionTypeKeys.SET_FIRST_SESSION:
      return { ...state, firstSession: action.payload };
    case AuthActionTypeKeys.TOGGLE_IS_AUTHENTICATED:
      return { ...state, isAuthenticated: action.isAuthenticated };
    default:
      return state;
  }
}

/** The server sends seconds, sometimes as a string. */
const toMilliseconds = (seconds?: number): number | undefined => Number(seconds) * 1000 || undefined;

/**
 * Whether there is a session to refresh or to end. Stored tokens without a rider's id are no session: the rider signs
 * in again.
 */
export const hasSession = ({ accessToken, refreshToken, user }: AuthState): boolean =>
  Boolean((accessToken || refreshToken) && user.profile);

/**
 * Whether the response to a refresh may still be used. It can arrive after its rider has signed out, or when another
 * one has signed in on the same phone.
 */
export function belongsToSession(auth: AuthState, refreshed: RefreshedSession): boolean {
  return hasSession(auth) && (!refreshed.profile || refreshed.profile._id === auth.user.profile);
}
