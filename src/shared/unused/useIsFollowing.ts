/** Hooks that nothing uses: see `useProfile` and `useFollow`. */
import type { Profile } from '@/model/records';
import { useAppSelector } from '@/store/hooks';
import { isProfileFollowed } from '@/store/unused/selectors';

/** A rider's profile, if it is in the store. */
export const useCachedProfile = (profileId: string): Profile | undefined =>
  useAppSelector((state) => state.domain.profiles[profileId]);

/** Whether `following` contains another rider's record. Riders of whom it has only the id don't count. */
export const useIsFollowing = (profileId: string): boolean =>
  useAppSelector((state) => isProfileFollowed(state.myProfile.following, profileId));
