import { useEffect } from 'react';
import { Superseded } from '@/core/sessionEnded';
import type { Profile, RiderProfile } from '@/model/records';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { profileUpdate } from '@/store/myProfile/profileUpdate';
import { updateOptimistically } from '@/store/optimisticUpdate';

/** The signed-in rider's profile. */
export const useMyProfile = (): Profile => useAppSelector((state) => state.myProfile);

/** The signed-in rider's id, for screens. Other changes of the profile don't render them again. */
export const useMyProfileId = (): string => useAppSelector((state) => state.myProfile._id);

/**
 * Whether the signed-in rider's complete profile is loaded, which is necessary for editing it. Requests it if not, and
 * again when the connection is back.
 */
export function useIsMyProfileLoaded(): boolean {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector((state) => state.myProfile.initial);
  useEffect(() => {
    if (isMissing) dispatch(actionCreators.requestMyProfile());
  }, [dispatch, isMissing]);
  useOnReconnect(() => {
    if (isMissing) dispatch(actionCreators.requestMyProfile());
  });
  return !isMissing;
}

export const useIsAdmin = (): boolean => useAppSelector((state) => state.myProfile.isAdmin);

export const useIsMyProfile = (profileId: string | undefined): boolean =>
  useAppSelector((state) => state.myProfile._id === profileId);

/**
 * Returns a function that changes the signed-in rider's profile: on this phone at once, and with `persist` also on the
 * server. If the server refuses the change, it is rolled back and the promise rejects. It also rejects, with
 * `Superseded`, when the rider has changed the same fields again meanwhile.
 */
export function useUpdateMyProfile(persist = false): (changes: Partial<RiderProfile>) => Promise<void> {
  const store = useAppStore();
  return async (changes) => {
    if (!persist) return void store.dispatch(actionCreators.updateMyProfile(changes));
    const names = Object.keys(changes) as (keyof RiderProfile)[];
    const isSaved = await updateOptimistically(store, profileUpdate(...names), changes);
    if (!isSaved) throw new Superseded('A newer change of the profile counts');
  };
}
