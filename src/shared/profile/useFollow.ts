import { requestFollow, requestUnfollow } from '@/api/profiles';
import { logger } from '@/core/logger';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { isFollowedBy, actionCreators as profiles } from '@/store/domain/profiles';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { getIsFollowing } from '@/store/myProfile/selectors';
import { type OptimisticUpdate, updateOptimistically } from '@/store/optimisticUpdate';

/** Debounce: quick taps send one command, so that the other rider is only notified of the final choice. */
const PAUSE_MS = 500;

/** The optimistic update of following a rider: changes my profile and theirs. */
export const followUpdate = (profileId: string, me: string): OptimisticUpdate<boolean> => ({
  subject: `follow:${profileId}`,
  read: (state) => getIsFollowing(state, { profileId }),
  isShown(follows, { domain }) {
    const rider = domain.profiles[profileId];
    return !rider || (isFollowedBy(rider, me) ?? follows) === follows;
  },
  show: (follows) =>
    follows
      ? [myProfile.followSuccess(profileId), profiles.followSuccess(profileId, me)]
      : [myProfile.unfollowSuccess(profileId), profiles.unfollowSuccess(profileId, me)],
  send: (follows) => (follows ? requestFollow(profileId) : requestUnfollow(profileId)),
  pauseMs: PAUSE_MS,
});

/** Whether I follow a rider, and a function that toggles it. */
export function useFollow(profileId: string): {
  isFollowing: boolean;
  toggleFollow: () => Promise<boolean | undefined>;
} {
  const isFollowing = useAppSelector((state) => getIsFollowing(state, { profileId }));
  return { isFollowing, toggleFollow: useToggleFollow(profileId) };
}

/**
 * Returns a function that follows or unfollows a rider: at once on all screens, and on the server after the last of
 * several quick taps. Resolves as `useOptimisticUpdate` does.
 */
export function useToggleFollow(profileId: string): () => Promise<boolean | undefined> {
  const store = useAppStore();
  const notificationBar = useNotificationBar();
  return async () => {
    const { getState } = store;
    // Read from the store and not from the last render, so that the second of two quick taps undoes the first.
    const follows = !getIsFollowing(getState(), { profileId });
    try {
      return await updateOptimistically(store, followUpdate(profileId, getState().myProfile._id), follows);
    } catch (error) {
      logger.error(error);
      notificationBar.error(follows ? "Couldn't follow user right now" : "Couldn't unfollow user right now");
      return false;
    }
  };
}
