/*
 * Keeps one boolean for a spinner, which actions of several slices switch through a table from
 * action type to value. It is a flag and not a counter: if two requests have set it, the first
 * action that maps to false hides the spinner for both.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { SessionEnded } from '@/core/sessionEnded';
import { AuthActionTypeKeys } from './auth/authSlice';
import { profileActionTypeKeys } from './myProfile/profileSlice';
import { notificationBarTypeKeys } from './notificationBar/notificationBarSlice';
import { unusedActionTypeKeys } from './unused/profileActions';

declare module '@/store/state' {
  interface RootState {
    readonly isLoading: boolean;
  }
}

export enum loadingTypeKeys {
  IS_LOADING = 'loading/IS_LOADING',
  IS_NOT_LOADING = 'loading/IS_NOT_LOADING',
}

export const actionCreators = {
  setLoading: () => ({ type: loadingTypeKeys.IS_LOADING }) as const,
  setNotLoading: () => ({ type: loadingTypeKeys.IS_NOT_LOADING }) as const,
};

/** Which actions show the spinner that blocks the account settings, and which hide it. */
const IS_LOADING_AFTER: Readonly<Record<string, boolean>> = {
  [AuthActionTypeKeys.DELETE_MY_ACCOUNT]: true,
  [loadingTypeKeys.IS_LOADING]: true,
  [profileActionTypeKeys.FETCH_MY_PROFILE_REQUEST]: true,
  [AuthActionTypeKeys.DELETE_MY_ACCOUNT_SUCCESS]: false,
  [notificationBarTypeKeys.ADD_SUCCESS]: false,
  [notificationBarTypeKeys.ADD_ERROR]: false,
  [loadingTypeKeys.IS_NOT_LOADING]: false,
  [unusedActionTypeKeys.SAVE_BIKE_REQUEST]: true,
  [unusedActionTypeKeys.SAVE_PROFILE_REQUEST]: true,
  [unusedActionTypeKeys.SAVE_BIKE_SUCCESS]: false,
  [unusedActionTypeKeys.FETCH_MY_PROFILE_SUCCESS]: false,
  [unusedActionTypeKeys.SAVE_PROFILE_SUCCESS]: false,
};

/**
 * The lookup needs `??`: a false from the table must hide the spinner, and with `||` it would fall
 * back to a state of true. Types that are not in the table give undefined and keep the state. An
 * action whose error is SessionEnded keeps it as well, even if its type is listed.
 */
export const loadingReducer = (state = false, action: UnknownAction): boolean =>
  // The notification bar ignores this error, too.
  action.error instanceof SessionEnded ? state : (IS_LOADING_AFTER[action.type] ?? state);
