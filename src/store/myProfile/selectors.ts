import { weakMapMemoize } from '@reduxjs/toolkit';
import type { Profile } from '@/model/records';
import type { RootState } from '@/store/state';

type Following = Profile['following'];

export const idOf = (rider: Following[number]): string => (typeof rider === 'string' ? rider : rider._id);

/** Whether I follow a rider. I count as following myself. */
export const getIsFollowing = (state: RootState, { profileId }: { readonly profileId: string }): boolean =>
  profileId === state.myProfile._id || followedIds(state.myProfile.following).has(profileId);

/** Memoised, because every row of a list of riders calls this. */
const followedIds = weakMapMemoize(
  (following: Following | undefined): ReadonlySet<string> => new Set(following?.map(idOf)),
);
