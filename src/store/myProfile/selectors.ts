import { weakMapMemoize } from '@reduxjs/toolkit';
import type { Post, Profile } from '@/model/records';
import type { RootState } from '@/store/state';
import { toProfileFormat } from '../domain/profiles';

type Following = Profile['following'];

export const idOf = (rider: Following[number]): string => (typeof rider === 'string' ? rider : rider._id);

/** Whether I follow a rider. I count as following myself. */
export const getIsFollowing = (state: RootState, { profileId }: { readonly profileId: string }): boolean =>
  profileId === state.myProfile._id || followedIds(state.myProfile.following).has(profileId);

/** Memoised, because every row of a list of riders calls this. */
const followedIds = weakMapMemoize(
  (following: Following | undefined): ReadonlySet<string> => new Set(following?.map(idOf)),
);

/** Whether a list contains a rider's record. Plain ids do not count here, nor does the rider whose list it is. */
export const isProfileFollowed = (following: Following | undefined, profileId: string): boolean =>
  following?.some((rider) => typeof rider !== 'string' && rider._id === profileId) ?? false;

type AuthorFields = Pick<Post, 'authorName' | 'authorIsAdmin'>;

/** The profile of a post's author. Until it is loaded, the part that the post contains. */
export const getItemProfile = (
  state: RootState,
  { profileId, item }: { readonly profileId: string; readonly item?: AuthorFields | null },
): Profile | ReturnType<typeof toProfileFormat> =>
  state.domain.profiles[profileId] ?? authorOf(item, profileId);

/** Returns the same object for the same post, so that its row is not rendered again. */
const authorOf = weakMapMemoize((item: AuthorFields | null | undefined, profileId: string) =>
  toProfileFormat(profileId, item),
);
