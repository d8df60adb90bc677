/*
 * Keeps riders' profiles by id and merges into them what lists, single fetches and follows report.
 * Single profiles and arrays all become one UPDATE_PROFILES action, whose records are cleaned and
 * then merged by updateEntity, so that an unchanged record keeps its identity. Changes to a rider
 * who is not stored yet start from the default profile that getProfile supplies. Follows depend on
 * isFollowedBy, which has three answers, because a record may list only some of its followers.
 */
import { logger } from '@/core/logger';
import type { Post, Profile } from '@/model/records';
import { cleanRecord } from '../cleanRecord';
import { profileInitialState } from '../myProfile/profileInitialState';
import { createEntityMap, type EntityMap, withRecords } from './entityMap';
import type { UpdateOptions } from './posts';
import { type Subscribers, updateEntity } from './updateEntity';

export type ProfileMap = EntityMap<Profile>;

type PartialProfile = Partial<Profile>;
type IdentifiedProfile = PartialProfile & Pick<Profile, '_id'>;

export const actionTypeKeys = {
  FOLLOW_SUCCESS: 'domain:profile/FOLLOW_SUCCESS',
  UNFOLLOW_SUCCESS: 'domain:profile/UNFOLLOW_SUCCESS',
  FETCH_A_PROFILE_REQUEST: 'domain:profile/FETCH_A_PROFILE_REQUEST',
  FETCH_A_PROFILE_FAILURE: 'domain:profile/FETCH_A_PROFILE_FAILURE',
  UPDATE_PROFILES: 'domain:profile/UPDATE_PROFILES',
  UPDATE_PROFILE: 'domain:profile/UPDATE_PROFILE',
} as const;

const updateProfiles = (
  profiles: Readonly<Record<string, PartialProfile>>,
  subscribers?: Subscribers,
  opts: UpdateOptions = {},
) => ({ type: actionTypeKeys.UPDATE_PROFILES, payload: { profiles, subscribers, opts } });

const updateProfile = (profile: IdentifiedProfile, subscribers?: Subscribers, opts?: UpdateOptions) =>
  updateProfiles({ [profile._id]: profile }, subscribers, opts);

export const actionCreators = {
  /** `follower` is the id of the rider who now follows. */
  followSuccess: (id: string, follower: string) => ({
    type: actionTypeKeys.FOLLOW_SUCCESS,
    payload: { id, follower },
  }),
  unfollowSuccess: (id: string, unfollower: string) => ({
    type: actionTypeKeys.UNFOLLOW_SUCCESS,
    payload: { id, unfollower },
  }),
  /** Makes the profile worker fetch the rider. */
  requestAProfile: (profileId: string) => ({ type: actionTypeKeys.FETCH_A_PROFILE_REQUEST, profileId }),
  /**
   * Stores why the rider could not be loaded, for the screens that show it. Without `error` it is cleared, before
   * another try.
   */
  setFetchError: (id: string, error?: unknown) => ({
    type: actionTypeKeys.FETCH_A_PROFILE_FAILURE,
    payload: { id, error },
  }),
  updateProfiles,
  updateProfile,
  /** Stores a whole profile as the server sent it. Returns no action for a profile without an id. */
  updateProfileApi: (profile: PartialProfile, subscribers?: Subscribers, opts?: UpdateOptions) => {
    // An empty id counts as missing, too. Callers have to check for undefined before they dispatch
    // the result. The log names the fields that came, but not their values.
    if (!profile?._id) {
      logger.warn(
        `Unable to update profile, insuffecient profile data provided: ${Object.keys(profile ?? {})}`,
      );
      return undefined;
    }
    // With `initial` false the record counts as loaded. Only then can isFollowedBy answer with a
    // definite no.
    const complete = { ...profile, _id: profile._id, initial: false, fetchError: undefined };
    return updateProfile(complete, subscribers, opts);
  },
  // A rider who is in the list twice is stored once, with the later entry, since
  // Object.fromEntries keeps the last value of a key.
  updateProfilesList: (
    list: readonly IdentifiedProfile[] = [],
    subscribers?: Subscribers,
    opts?: UpdateOptions,
  ) => updateProfiles(Object.fromEntries(list.map((profile) => [profile._id, profile])), subscribers, opts),
};

/**
 * updateProfileApi may return undefined, which NonNullable removes, so that the reducer has to
 * handle real actions only.
 */
type ProfileAction =
  | NonNullable<ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>>
  | {
      readonly type: typeof actionTypeKeys.UPDATE_PROFILE;
      readonly payload: {
        readonly id: string;
        readonly profile: PartialProfile;
        readonly subscribers?: Subscribers;
      };
    };

const cleanProfile = (profile: PartialProfile) => cleanRecord(profile, profileInitialState);

export function profileReducer(profiles: ProfileMap = createEntityMap(), action: ProfileAction): ProfileMap {
  switch (action.type) {
    case actionTypeKeys.FOLLOW_SUCCESS:
    case actionTypeKeys.UNFOLLOW_SUCCESS:
    case actionTypeKeys.UPDATE_PROFILE: {
      // Without an id the map stays as it is, so no record is ever stored here under an empty key.
      const { id } = action.payload;
      return id
        ? withRecords(profiles, [[id, singleProfileReducer(getProfile(profiles, id), action)]])
        : profiles;
    }
    case actionTypeKeys.FETCH_A_PROFILE_FAILURE: {
      const { id, error } = action.payload;
      // The same error again changes nothing. Clearing the error of a rider who is not stored
      // compares undefined with undefined and also ends here, so that no default record is created
      // just for that.
      if (profiles[id]?.fetchError === error) return profiles;
      return withRecords(profiles, [[id, { ...getProfile(profiles, id), fetchError: error }]]);
    }
    case actionTypeKeys.UPDATE_PROFILES: {
      const { profiles: incoming, subscribers, opts } = action.payload;
      return withRecords(
        profiles,
        Object.entries(incoming ?? {}).flatMap(([id, profile]) => {
          // The key of the incoming map decides which record is changed, not the `_id` inside the
          // profile.
          const stored = profiles[id];
          if (stored && opts?.canUpdate === false) return [];
          // The patch goes over the stored record or, for a new rider, over the defaults with this
          // id. Even a patch with nothing but a username therefore gives a record with all the
          // lists and counts that readers expect.
          return [[id, updateEntity(getProfile(profiles, id), cleanProfile(profile), subscribers)]];
        }),
      );
    }
    default:
      return profiles;
  }
}

function singleProfileReducer(profile: Profile = profileInitialState, action: ProfileAction): Profile {
  switch (action.type) {
    case actionTypeKeys.UPDATE_PROFILE:
      return updateEntity(profile, cleanProfile(action.payload.profile), action.payload.subscribers);
    case actionTypeKeys.FOLLOW_SUCCESS: {
      const { follower } = action.payload;
      // Only a definite yes stops here. If 2 of 5 followers are listed and this rider is not among
      // them, the answer is undefined, and the record goes on to 3 listed of 6.
      if (isFollowedBy(profile, follower)) return profile;
      return {
        ...profile,
        followersCount: profile.followersCount + 1,
        followers: [...profile.followers, { _id: follower }],
      };
    }
    case actionTypeKeys.UNFOLLOW_SUCCESS: {
      const { unfollower } = action.payload;
      // The comparison with false is deliberate, because undefined must go on. If 2 of 5 followers
      // are listed and this rider is not among them, the list keeps its 2 entries and the count
      // falls to 4: the rider may be one of the three who are not listed. A default record stays
      // at 0.
      if (isFollowedBy(profile, unfollower) === false) return profile;
      return {
        ...profile,
        followersCount: Math.max(0, profile.followersCount - 1),
        followers: profile.followers.filter(({ _id }) => _id !== unfollower),
      };
    }
    default:
      return profile;
  }
}

/** A rider who is not stored yet gets the default profile with their id, which is enough to find their picture. */
export const getProfile = (profiles: ProfileMap, id: string): Profile =>
  profiles[id] ?? { ...profileInitialState, _id: id };

/** Whether `riderId` follows this rider. `undefined` when the record does not list all followers. */
export function isFollowedBy(
  { initial, followers, followersCount }: Profile,
  riderId: string,
): boolean | undefined {
  // A rider who is found is a follower, even if the list is incomplete, so this comes before the
  // check for completeness.
  if (followers.some(({ _id }) => _id === riderId)) return true;
  // Absence proves something only in a full list: 5 entries for a count of 5 give false, 2 entries
  // for a count of 5 give undefined. A default record has no entries and a count of 0, which would
  // look full, so `initial` is checked as well.
  return initial || followers.length < followersCount ? undefined : false;
}

/** The author's profile, as far as a post contains it. */
export function toProfileFormat(
  profileId: string,
  item: Pick<Post, 'authorName' | 'authorIsAdmin'> | null | undefined,
): { readonly _id?: string; readonly username?: string; readonly isAdmin?: boolean } {
  // Without a post not even the id is returned. With one, an empty name or an unknown admin flag
  // is left out rather than set to undefined, so that merging the result does not overwrite what
  // is known. An admin flag of false is kept.
  if (!item) return {};
  return {
    ...(item.authorName && { username: item.authorName }),
    ...(typeof item.authorIsAdmin === 'boolean' && { isAdmin: item.authorIsAdmin }),
    _id: profileId,
  };
}
