/*
 * Picks the slice that holds the profile, since the rider's own is stored and requested apart from
 * all others.
 */
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import * as profiles from '@/store/domain/profiles';
import { useAppDispatch } from '@/store/hooks';
import * as myProfile from '@/store/myProfile/profileSlice';

/** Returns a function that refetches a rider's profile. */
export function useFetchProfile(profileId: string): () => void {
  const dispatch = useAppDispatch();
  const isMine = useIsMyProfile(profileId);
  return () => {
    if (isMine) {
      // Called without an error, this clears the last failure, so that the new request doesn't
      // start with the old message.
      dispatch(myProfile.actionCreators.setFetchError());
      dispatch(myProfile.actionCreators.reloadMyProfile());
    } else {
      dispatch(profiles.actionCreators.setFetchError(profileId));
      dispatch(profiles.actionCreators.requestAProfile(profileId));
    }
  };
}
