import { createSelector } from '@reduxjs/toolkit';
import type { Post, Profile, ProfileReference } from '@/model/records';
import type { RootState } from '@/store/state';
import { toProfileFormat } from '../domain/lists';

type Following = readonly (ProfileReference | string)[];

/** All the riders whom I follow, to be asked by id. */
const getFollowedIds = createSelector(
  (state: RootState) => state.myProfile.following,
  (following: Following | undefined) =>
    new Set((following ?? []).map((rider) => (typeof rider === 'string' ? rider : rider._id))),
);

/** Whether I follow a rider. I count as following myself. */
export const getIsFollowing = (state: RootState, { profileId }: { readonly profileId: string }): boolean =>
  profileId === state.myProfile._id || getFollowedIds(state).has(profileId);

/** Whether a list holds a rider's record. Plain ids, and the rider whose list it is, do not count here. */
export const isProfileFollowed = (following: Following | undefined, profileId: string): boolean =>
  (following ?? []).some((rider) => typeof rider !== 'string' && rider._id === profileId);

type AuthorFields = Pick<Post, 'authorName' | 'authorIsAdmin'>;

/** The profile of a post's author. Until it is loaded, what the post says of them. */
export const getItemProfile: (
  state: RootState,
  asked: { readonly profileId: string; readonly item?: AuthorFields | null },
) => Profile | ReturnType<typeof toProfileFormat> = (state, { profileId, item }) =>
  state.domain.profiles[profileId] ?? toProfileFormat(profileId, item);
