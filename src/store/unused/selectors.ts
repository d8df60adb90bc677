/** Selectors that nothing uses. `getIsFollowing` tells whom the rider follows. */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { Post, Profile } from '@/model/records';
import type { RootState } from '@/store/state';
import { toProfileFormat } from '../domain/profiles';

/** Whether a list contains a rider's record. Plain ids do not count here, nor does the rider whose list it is. */
export const isProfileFollowed = (following: Profile['following'] | undefined, profileId: string): boolean =>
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
