/*
 * Holds the signed-in rider's own profile and the actions that change it. The record starts as the
 * default profile, and partial updates are cleaned and laid over it, while a follow or unfollow
 * changes the list and its count together. Entries of that list may be plain ids or objects, so
 * they are compared through idOf. Actions without a case in the reducer are handed to
 * reduceUnusedAction, whose result becomes the new state.
 */
import type { AppVersionMeta, Bike, Profile, RiderNetwork, RidingStyle } from '@/model/records';
import { cleanRecord } from '../cleanRecord';
import { checkObjectsAreEqual } from '../domain/checkObjectsAreEqual';
import { withoutNulls } from '../replaceNulls';
import {
  reduceUnusedAction,
  type UnusedProfileAction,
  unusedActionCreators,
  unusedActionTypeKeys,
} from '../unused/profileActions';
import { profileInitialState } from './profileInitialState';
import { putBike } from './putBike';
import { idOf } from './selectors';

declare module '@/store/state' {
  interface RootState {
    readonly myProfile: Profile;
  }
}

/**
 * The prefix keeps FOLLOW_SUCCESS and UNFOLLOW_SUCCESS apart from the `domain:profile/` actions of
 * the same name. These here change whom the signed-in rider follows, those change the followers of
 * a stored rider.
 */
export const profileActionTypeKeys = {
  FETCH_MY_PROFILE_REQUEST: 'profile/FETCH_MY_PROFILE_REQUEST',
  FETCH_MY_PROFILE_FAILURE: 'profile/FETCH_MY_PROFILE_FAILURE',
  UPDATE_MY_PROFILE: 'profile/UPDATE_MY_PROFILE',
  ADD_BIKE: 'profile/ADD_BIKE',
  FOLLOW_SUCCESS: 'profile/FOLLOW_SUCCESS',
  UNFOLLOW_SUCCESS: 'profile/UNFOLLOW_SUCCESS',
  NETWORK_REQUEST: 'profile/NETWORK_REQUEST',
  NETWORK_RESPONSE: 'profile/NETWORK_RESPONSE',
  FETCH_RIDING_STYLES: 'profile/FETCH_RIDING_STYLES',
  FETCH_RIDING_STYLES_SUCCESS: 'profile/FETCH_RIDING_STYLES_SUCCESS',
  HAS_VIEWED_TUTORIAL_REQUEST: 'profile/HAS_VIEWED_TUTORIAL_REQUEST',
  HAS_VIEWED_TUTORIAL_SUCCESS: 'profile/HAS_VIEWED_TUTORIAL_SUCCESS',
  SAVE_CHECK_IN_APP_VERSION_REQUEST: 'profile/settings/SAVE_CHECK_IN_APP_VERSION_REQUEST',
  ...unusedActionTypeKeys,
} as const;
const keys = profileActionTypeKeys;

const usedActionCreators = {
  /**
   * Makes the profile worker fetch the own profile. With `profileId`, the rider is marked as deleted if the server
   * says so.
   */
  requestMyProfile: (profileId?: string) => ({
    type: keys.FETCH_MY_PROFILE_REQUEST,
    profileId,
    isManual: false,
  }),
  /** The same for a rider who has asked for it, and who is told if it fails. */
  reloadMyProfile: () => ({ type: keys.FETCH_MY_PROFILE_REQUEST, profileId: undefined, isManual: true }),
  /**
   * Stores why the profile could not be loaded, for the screens that need it. Without `error` it is cleared, before
   * another try.
   */
  setFetchError: (error?: unknown) => ({ type: keys.FETCH_MY_PROFILE_FAILURE, error }),
  updateMyProfile: (data: Partial<Profile>) => ({ type: keys.UPDATE_MY_PROFILE, data }),
  addBike: (bikeObj: Bike) => ({ type: keys.ADD_BIKE, bikeObj }),

  /** Changes only what is shown: `useFollow` also sends the command. */
  followSuccess: (profileId: string) => ({ type: keys.FOLLOW_SUCCESS, profileId }),
  unfollowSuccess: (profileId: string) => ({ type: keys.UNFOLLOW_SUCCESS, profileId }),
  requestNetwork: () => ({ type: keys.NETWORK_REQUEST }),
  networkResponse: (network: { readonly docs: RiderNetwork['mostInteracted'] }) => ({
    type: keys.NETWORK_RESPONSE,
    network,
  }),

  fetchAvailableRidingStyles: () => ({ type: keys.FETCH_RIDING_STYLES }),
  /** The server's list may contain nulls. */
  fetchRidingStylesSuccess: (availableRidingStyles: readonly (RidingStyle | null | undefined)[]) => ({
    type: keys.FETCH_RIDING_STYLES_SUCCESS,
    availableRidingStyles,
  }),
  hasViewedTutorial: () => ({ type: keys.HAS_VIEWED_TUTORIAL_REQUEST }),
  hasViewedTutorialSuccess: () => ({ type: keys.HAS_VIEWED_TUTORIAL_SUCCESS }),
  checkInAppVersion: (appVersionMeta: AppVersionMeta) => ({
    type: keys.SAVE_CHECK_IN_APP_VERSION_REQUEST,
    appVersionMeta,
  }),
};

/**
 * The second spread wins if both objects have a creator of the same name.
 */
export const actionCreators = { ...usedActionCreators, ...unusedActionCreators };
/**
 * The same object under a name of its own, for modules that also import the `actionCreators` of
 * another slice.
 */
export const profileActionCreators = actionCreators;

type ProfileAction = ReturnType<(typeof usedActionCreators)[keyof typeof usedActionCreators]>;

/** The signed-in rider. */
export function myProfileReducer(
  state: Profile = profileInitialState,
  action: ProfileAction | UnusedProfileAction,
): Profile {
  switch (action.type) {
    case keys.FETCH_MY_PROFILE_FAILURE:
      // A profile that is loaded already stays in use.
      return state.initial ? { ...state, fetchError: action.error } : state;
    case keys.UPDATE_MY_PROFILE: {
      // The merge is shallow. A nested object such as `settings` replaces the stored one, and
      // fields that it lacks are not taken over from the state.
      const updated = { ...state, ...cleanRecord(action.data, profileInitialState) };
      // Most responses change nothing, and many components depend on this record.
      return checkObjectsAreEqual(state, updated) ? state : updated;
    }
    case keys.ADD_BIKE:
      return { ...state, bikes: putBike(state.bikes, action.bikeObj) };
    case keys.FOLLOW_SUCCESS:
      // A success that is reported twice must neither list the rider twice nor raise the count
      // again.
      if (isFollowed(state, action.profileId)) return state;
      return {
        ...state,
        following: [...state.following, { _id: action.profileId }],
        followingCount: state.followingCount + 1,
      };
    case keys.UNFOLLOW_SUCCESS:
      // Without this check, reporting one unfollow twice would take a count of 3 down to 1 instead
      // of 2.
      if (!isFollowed(state, action.profileId)) return state;
      // The filter removes each entry that names the rider, but the count falls by one only, and
      // not below zero, as it may have been behind the list.
      return {
        ...state,
        following: state.following.filter((rider) => idOf(rider) !== action.profileId),
        followingCount: Math.max(0, state.followingCount - 1),
      };
    case keys.NETWORK_RESPONSE:
      // Copies the other fields of `network`, because the response brings only this list.
      return { ...state, network: { ...state.network, mostInteracted: action.network.docs } };
    case keys.SAVE_CHECK_IN_APP_VERSION_REQUEST:
      // Stored as soon as the request is made, without waiting for an answer.
      return { ...state, appVersionMeta: action.appVersionMeta };
    case keys.HAS_VIEWED_TUTORIAL_SUCCESS:
      // Set on success only. The request itself has no case here.
      return { ...state, viewedTutorial: true };
    case keys.FETCH_RIDING_STYLES_SUCCESS:
      return { ...state, availableRidingStyles: withoutNulls(action.availableRidingStyles) };
    default:
      // Despite the cast, this slice's own actions without a case, such as NETWORK_REQUEST, arrive
      // here as well. reduceUnusedAction therefore has to cope with types that are not its own.
      return reduceUnusedAction(state, action as UnusedProfileAction);
  }
}

/**
 * A plain `includes` would find 'ada' but miss { _id: 'ada' }. The follow and unfollow cases both
 * rely on finding either form.
 */
const isFollowed = ({ following }: Profile, profileId: string) =>
  following.some((rider) => idOf(rider) === profileId);
