import { requestFollow, requestUnfollow } from '@/api/profiles';
import { logger } from '@/core/logger';
import { actionCreators as profiles } from '@/store/domain/profiles';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators as myProfile } from '@/store/myProfile/profileSlice';
import { getIsFollowing } from '@/store/myProfile/selectors';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';

const PAUSE_MS = 500;

/** The last tap for each rider whom the server has not been told of yet, or has not answered for. */
const lastTaps = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Whether I follow a rider, and what changes that: at once on all screens, and on the server when I have stopped tapping.
 * When the server refuses, it is as before.
 */
export function useFollow(profileId: string): { isFollowing: boolean; toggleFollow: () => void } {
  const isFollowing = useAppSelector((state) => getIsFollowing(state, { profileId }));
  const { dispatch, getState } = useAppStore();

  function show(follows: boolean, me: string): void {
    dispatch(follows ? myProfile.followSuccess(profileId) : myProfile.unfollowSuccess(profileId));
    dispatch(follows ? profiles.followSuccess(profileId, me) : profiles.unfollowSuccess(profileId, me));
  }

  async function tell(follows: boolean, me: string, tap: unknown): Promise<void> {
    try {
      await (follows ? requestFollow(profileId) : requestUnfollow(profileId));
    } catch (error) {
      logger.error(error);
      if (lastTaps.get(profileId) !== tap || getState().myProfile._id !== me) return;
      show(!follows, me);
      dispatch(
        notificationBar.addError(
          follows ? "Couldn't follow user right now" : "Couldn't unfollow user right now",
        ),
      );
    }
  }

  function toggleFollow(): void {
    // What the store has, and not what was drawn: the second of two quick taps must take back the first.
    const follows = !getIsFollowing(getState(), { profileId });
    const me = getState().myProfile._id;
    show(follows, me);
    clearTimeout(lastTaps.get(profileId));
    const tap = setTimeout(() => void tell(follows, me, tap), PAUSE_MS);
    lastTaps.set(profileId, tap);
  }

  return { isFollowing, toggleFollow };
}
