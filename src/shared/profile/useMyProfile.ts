import { saveProfile } from '@/api/profiles';
import type { Profile, RiderProfile } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/** The signed-in rider. */
export const useMyProfile = (): Profile => useAppSelector((state) => state.myProfile);

export const useIsAdmin = (): boolean => useAppSelector((state) => state.myProfile.isAdmin);

export const useIsMyProfile = (profileId: string | undefined): boolean =>
  useAppSelector((state) => state.myProfile._id === profileId);

/**
 * Gives what changes the signed-in rider's profile: on this phone at once, and with `persist` on the server too. When
 * the server refuses, it rejects and the change stays on the phone.
 */
export function useUpdateMyProfile(persist = false): (changes: Partial<RiderProfile>) => Promise<void> {
  const dispatch = useAppDispatch();
  return async (changes) => {
    dispatch(actionCreators.updateMyProfile(changes));
    if (persist) await saveProfile(changes);
  };
}
