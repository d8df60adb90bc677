/**
 * Actions of the own profile that nothing dispatches, and the form that only they change. Instead, `useFollow` follows
 * riders, `profileUpdate` changes the profile, and bikes are products of the garage.
 */
import type { AgreementRecord, Bike, Location, Profile, RiderProfile, RidingStyle } from '@/model/records';
import { createUuid } from '@/platform/ids';
import { cleanRecord } from '../cleanRecord';
import { newBike, profileInitialState } from '../myProfile/profileInitialState';
import { putBike } from '../myProfile/putBike';
import { withoutNulls } from '../replaceNulls';

/**
 * Adds the form to the type of the whole store. The reducer below has to be mounted under this
 * same key, `editingProfile`, or selectors would compile and read undefined.
 */
declare module '@/store/state' {
  interface RootState {
    readonly editingProfile: Profile;
  }
}

/**
 * `as const` keeps each value as a literal type. Without it each `type` would be a plain string,
 * and the switches below could not tell which fields an action has.
 */
export const unusedActionTypeKeys = {
  FETCH_MY_PROFILE_SUCCESS: 'profile/FETCH_MY_PROFILE_SUCCESS',
  UPDATE_PROFILE: 'profile/UPDATE_PROFILE',
  SAVE_PROFILE_REQUEST: 'profile/SAVE_PROFILE_REQUEST',
  SAVE_PROFILE_SUCCESS: 'profile/SAVE_PROFILE_SUCCESS',
  SET_EDIT_PROFILE: 'profile/SET_EDIT_PROFILE',
  SET_LOCATION: 'profile/SET_LOCATION',
  SET_BIO: 'profile/SET_BIO',
  SET_USERNAME: 'profile/SET_USERNAME',
  SET_VALID: 'profile/SET_VALID',
  SET_SELECTED_STYLES: 'profile/SET_SELECED_STYLES',
  SET_PROFILE_PICTURE_SUCCESS: 'profile/SET_PROFILE_PICTURE_SUCCESS',
  IS_LOADING: 'profile/IS_LOADING',
  IS_NOT_LOADING: 'profile/IS_NOT_LOADING',
  INITIALIZE_EDITING_BIKE: 'profile/INITIALIZE_EDITING_BIKE',
  SET_BIKE_MAKE: 'profile/SET_BIKE_MAKE',
  SET_BIKE_MODEL: 'profile/SET_BIKE_MODEL',
  SET_BIKE_YEAR: 'profile/SET_BIKE_YEAR',
  SET_BIKE_DESCRIPTION: 'profile/SET_BIKE_DESCRIPTION',
  SET_BIKE_PIC: 'profile/SET_BIKE_PIC',
  SAVE_BIKE_REQUEST: 'profile/SAVE_BIKE_REQUEST',
  SAVE_BIKE_SUCCESS: 'profile/SAVE_BIKE_SUCCESS',
  DELETE_BIKE_REQUEST: 'profile/DELETE_BIKE_REQUEST',
  DELETE_BIKE_SUCCESS: 'profile/DELETE_BIKE_SUCCESS',
  FOLLOW_REQUEST: 'profile/FOLLOW_REQUEST',
  UNFOLLOW_REQUEST: 'profile/UNFOLLOW_REQUEST',
  TOGGLE_MARKETING_OPTION: 'profile/TOGGLE_MARKETING_OPTION',
  TOGGLE_MARKETING_RESET: 'profile/TOGGLE_MARKETING_RESET',
  TOSAGREEMENT_UPDATE: 'profile/TOSAGREEMENT_UPDATE',
  SAVE_FACEBOOK_ID_REQUEST: 'profile/SAVE_FACEBOOK_ID_REQUEST',
  SAVE_FACEBOOK_ID_SUCCESS: 'profile/SAVE_FACEBOOK_ID_SUCCESS',
} as const;
const keys = unusedActionTypeKeys;

/** What the profile form saves: all of its fields, whether they changed or not. */
type EditedProfile = Pick<RiderProfile, '_id' | 'username' | 'bio' | 'location'> & {
  /**
   * The reducer of the own profile stores this list as `ridingStyles`.
   */
  readonly ridingStylesObj: readonly RidingStyle[];
};

/** Lists from forms and from the server may contain nulls. */
type WithNulls<T> = readonly (T | null | undefined)[];

/**
 * The action types of the reducers and of the worker's `Request` are derived from what these
 * functions return, so renaming a field here shows up there as a type error.
 */
export const unusedActionCreators = {
  requestMyProfileSuccess: (profile: Partial<Profile>) => ({ type: keys.FETCH_MY_PROFILE_SUCCESS, profile }),

  /** Makes the profile worker save a form and then go back to the previous screen. */
  saveProfile: (
    profileObj: EditedProfile,
    existingProfile: Profile,
    navigation?: { readonly goBack: () => void },
  ) => ({ type: keys.SAVE_PROFILE_REQUEST, profileObj, existingProfile, navigation }),
  // Takes the form as it was sent, not an answer of the server.
  saveProfileSuccess: (profile: EditedProfile) => ({ type: keys.SAVE_PROFILE_SUCCESS, profile }),
  // The type of `ridingStyles` is replaced, because this list may still contain nulls. The form's
  // reducer removes them.
  setEditProfile: (
    profileObj: Partial<Omit<Profile, 'ridingStyles'>> & { readonly ridingStyles?: WithNulls<RidingStyle> },
  ) => ({
    type: keys.SET_EDIT_PROFILE,
    profileObj,
  }),
  setLocation: (locationData: Location) => ({ type: keys.SET_LOCATION, locationData }),
  setBio: (text: string) => ({ type: keys.SET_BIO, text }),
  setUsername: (text: string) => ({ type: keys.SET_USERNAME, text }),
  setValid: (isValid: boolean) => ({ type: keys.SET_VALID, isValid }),
  setSelectedRidingStyles: (payload?: WithNulls<RidingStyle>) => ({
    type: keys.SET_SELECTED_STYLES,
    payload,
  }),
  setProfilePictureSuccess: (deviceUri: string) => ({ type: keys.SET_PROFILE_PICTURE_SUCCESS, deviceUri }),
  setIsLoading: () => ({ type: keys.IS_LOADING }),
  setIsNotLoading: () => ({ type: keys.IS_NOT_LOADING }),

  /** With `isNew` the form starts with an empty bike, and `bike` is ignored. */
  initializeEditingBike: (bike: Bike | undefined, isNew: boolean) => ({
    type: keys.INITIALIZE_EDITING_BIKE,
    bike,
    isNew,
  }),
  setBikeMake: (text: string) => ({ type: keys.SET_BIKE_MAKE, text }),
  setBikeModel: (text: string) => ({ type: keys.SET_BIKE_MODEL, text }),
  setBikeYear: (text: string) => ({ type: keys.SET_BIKE_YEAR, text }),
  setBikeDescription: (text: string) => ({ type: keys.SET_BIKE_DESCRIPTION, text }),
  setBikePic: (images: NonNullable<Bike['images']>) => ({ type: keys.SET_BIKE_PIC, images }),
  saveBike: (bikeObj: Bike, goBack?: () => void) => ({ type: keys.SAVE_BIKE_REQUEST, bikeObj, goBack }),
  saveBikeSuccess: () => ({ type: keys.SAVE_BIKE_SUCCESS }),
  /** Takes a bike's `clientId`. */
  deleteBike: (bikeId: string) => ({ type: keys.DELETE_BIKE_REQUEST, bikeId }),
  // The worker sends this after the server has deleted the bike, so a failed request leaves the
  // bike in the list.
  deleteBikeSuccess: (bikeId: string) => ({ type: keys.DELETE_BIKE_SUCCESS, bikeId }),

  requestFollow: (profileId: string) => ({ type: keys.FOLLOW_REQUEST, profileId }),
  requestUnfollow: (profileId: string) => ({ type: keys.UNFOLLOW_REQUEST, profileId }),

  // The choice is stored at once, before the server has answered. If the request fails, the worker
  // sends `toggleMarketingReset`.
  toggleMarketingOption: (payload: AgreementRecord) => ({ type: keys.TOGGLE_MARKETING_OPTION, payload }),
  /** The server refused the choice, so it is unknown which one applies. */
  toggleMarketingReset: () => ({ type: keys.TOGGLE_MARKETING_RESET }),
  tosAgreementUpdate: (payload: AgreementRecord) => ({ type: keys.TOSAGREEMENT_UPDATE, payload }),
  saveFacebookId: (facebookId: string) => ({ type: keys.SAVE_FACEBOOK_ID_REQUEST, facebookId }),
  saveFacebookIdSuccess: () => ({ type: keys.SAVE_FACEBOOK_ID_SUCCESS }),
};

/**
 * `UPDATE_PROFILE` has no creator above, so its action is added by hand. Without it, its case in
 * the reducer would not compile.
 */
export type UnusedProfileAction =
  | ReturnType<(typeof unusedActionCreators)[keyof typeof unusedActionCreators]>
  | { readonly type: typeof keys.UPDATE_PROFILE; readonly payload: Partial<Profile> };

const cleanProfile = (profile: Partial<Profile>) => cleanRecord(profile, profileInitialState);

/** What these actions change in the own profile. */
export function reduceUnusedAction(state: Profile, action: UnusedProfileAction): Profile {
  switch (action.type) {
    case keys.FETCH_MY_PROFILE_SUCCESS:
      // The last three fields follow the fetched ones in order to win over them. Fields that the
      // fetched record lacks are kept: with `bio: 'Hi'` and `deviceUri: 'x'` in the state,
      // fetching `{ _id: 'me' }` keeps the bio and clears the uri.
      return {
        ...state,
        ...cleanProfile(action.profile),
        deviceUri: null,
        initial: false,
        localMedia: null,
      };
    case keys.UPDATE_PROFILE:
      // Unlike a fetched profile, an update leaves `deviceUri`, `initial` and `localMedia` alone
      // unless it contains them.
      return { ...state, ...cleanProfile(action.payload) };
    case keys.SAVE_PROFILE_SUCCESS: {
      // `_id` is not taken over, so the state keeps the one it has.
      const { username, bio, location, ridingStylesObj } = action.profile;
      return { ...state, username, bio, location, ridingStyles: ridingStylesObj };
    }
    case keys.INITIALIZE_EDITING_BIKE:
      return { ...state, editingBike: toEditingBike(action.isNew ? undefined : action.bike) };
    case keys.SET_BIKE_MAKE:
      return editBike(state, { make: action.text });
    case keys.SET_BIKE_MODEL:
      return editBike(state, { model: action.text });
    case keys.SET_BIKE_YEAR:
      return editBike(state, { year: action.text });
    case keys.SET_BIKE_DESCRIPTION:
      return editBike(state, { description: action.text });
    case keys.SET_BIKE_PIC:
      // A picked image gets a new `clientId` even if it brings one. Picking `[{ path: 'new' }]`
      // for a bike with the download url 'old' sets both `deviceUri` and `bikePicUrl` to 'new'.
      return editBike(state, {
        images: action.images.map((image) => ({ ...image, clientId: createUuid() })),
        deviceUri: action.images[0]?.path,
        bikePicUrl: bikePicture(state.editingBike, action.images),
      });
    case keys.SAVE_BIKE_REQUEST:
      // The bike is in the list from the request on. `SAVE_BIKE_SUCCESS` only empties the form.
      return { ...state, bikes: putBike(state.bikes, action.bikeObj) };
    case keys.SAVE_BIKE_SUCCESS:
      // This is the shared object itself, not a copy, so `editingBike` must never be mutated. A
      // new `clientId` is drawn only when the next bike is begun.
      return { ...state, editingBike: newBike };
    case keys.DELETE_BIKE_SUCCESS:
      // An unknown id removes nothing.
      return { ...state, bikes: state.bikes.filter(({ clientId }) => clientId !== action.bikeId) };
    case keys.TOGGLE_MARKETING_OPTION:
      return { ...state, marketingAgreements: action.payload };
    case keys.TOGGLE_MARKETING_RESET:
      return { ...state, marketingAgreements: {} };
    case keys.TOSAGREEMENT_UPDATE:
      return { ...state, TOSAgreements: action.payload };
    default:
      // The same object tells subscribers that nothing changed. Requests to follow a rider or to
      // delete a bike end here too: they are left to the worker.
      return state;
  }
}

/**
 * A field that `changes` contains as undefined overwrites the bike's value, while a field that it
 * lacks is kept.
 */
const editBike = (state: Profile, changes: Partial<Bike>): Profile => ({
  ...state,
  editingBike: { ...state.editingBike, ...changes },
});

/**
 * An existing bike keeps its `clientId`, by which the list finds it again. A new one needs its own
 * id from the start, or deleting it could remove others with the same id.
 */
const toEditingBike = (bike: Bike | undefined): Bike =>
  bike ? { ...bike, bikePicUrl: bikePicture(bike, bike.images) } : { ...newBike, clientId: createUuid() };

/**
 * A picked image comes first, then the file on the device, then the first download. With neither
 * images nor `deviceUri`, `downloadUrls: [{ url: 'old' }]` gives 'old'; with nothing at all the
 * result is undefined. Only null and undefined are passed over, so an empty path would be
 * returned.
 */
const bikePicture = (bike: Bike, images: Bike['images']): string | undefined =>
  images?.[0]?.path ?? bike.deviceUri ?? bike.downloadUrls?.[0]?.url;

/** The profile form while it is being edited. */
export function editingProfileReducer(
  state: Profile = profileInitialState,
  action: UnusedProfileAction,
): Profile {
  // Typing changes only this copy. The own profile gets the new values with
  // `SAVE_PROFILE_SUCCESS`, which this reducer ignores.
  switch (action.type) {
    case keys.SET_LOCATION:
      return { ...state, location: action.locationData };
    case keys.SET_BIO:
      return { ...state, bio: action.text };
    case keys.SET_VALID:
      return { ...state, isValid: action.isValid };
    case keys.SET_USERNAME:
      return { ...state, username: action.text };
    case keys.SET_SELECTED_STYLES:
      // Nulls go first, as destructuring one would throw. Naming the four fields drops all others
      // that a chosen style may carry.
      return {
        ...state,
        ridingStyles: withoutNulls(action.payload).map(({ _id, description, style, isDeleted }) => ({
          _id,
          description,
          style,
          isDeleted,
        })),
      };
    case keys.SET_EDIT_PROFILE:
      // The cleaned list must follow the spread, which would otherwise put the nulls back. It is
      // set even if `profileObj` has no list, so the form's former styles are not kept.
      return { ...state, ...action.profileObj, ridingStyles: withoutNulls(action.profileObj.ridingStyles) };
    case keys.SET_PROFILE_PICTURE_SUCCESS:
      return { ...state, deviceUri: action.deviceUri };
    case keys.IS_LOADING:
    // A save locks the form without a separate `setIsLoading`. Only `IS_NOT_LOADING` unlocks it,
    // so the worker has to send that after a success and after a failure.
    case keys.SAVE_PROFILE_REQUEST:
      return { ...state, isLoading: true };
    case keys.IS_NOT_LOADING:
      return { ...state, isLoading: false };
    default:
      return state;
  }
}
