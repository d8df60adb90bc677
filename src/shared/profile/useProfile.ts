import { useEffect } from 'react';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import * as profiles from '@/store/domain/profiles';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { profileInitialState } from '@/store/myProfile/profileInitialState';
import * as myProfile from '@/store/myProfile/profileSlice';
import { useIsMyProfile } from './useMyProfile';

const ATTEMPTS = 4;
const PAUSE_MS = 1_500;

/**
 * Returns a rider's profile, or an empty one until it has loaded. `fetch` requests it from the server; the signed-in
 * rider's own profile is refreshed only when `skipIfLoaded` is false. A failed request is retried when the connection
 * is back.
 */
export function useProfile(profileId: string, fetch = false, skipIfLoaded = true) {
  const dispatch = useAppDispatch();
  const ownedByMe = useIsMyProfile(profileId);
  const profile =
    useAppSelector((state) => (ownedByMe ? state.myProfile : state.domain.profiles[profileId])) ??
    profileInitialState;
  // A deleted profile counts as loaded.
  const isLoaded = !profile.initial || profile.isDeleted;

  const fetchOwn = fetch && ownedByMe && (!profileId || !skipIfLoaded);
  useEffect(() => {
    if (fetchOwn) dispatch(myProfile.actionCreators.requestMyProfile());
  }, [dispatch, fetchOwn]);

  const fetchOther = fetch && !ownedByMe && !isLoaded;
  useEffect(() => {
    if (!fetchOther) return;
    let attempts = 0;
    const request = () => {
      dispatch(profiles.actionCreators.requestAProfile(profileId));
      attempts += 1;
      if (attempts === ATTEMPTS) clearInterval(timer);
    };
    const timer = setInterval(request, PAUSE_MS);
    request();
    return () => clearInterval(timer);
  }, [dispatch, fetchOther, profileId]);

  useOnReconnect(() => {
    if (!fetch || isLoaded) return;
    dispatch(
      ownedByMe
        ? myProfile.actionCreators.requestMyProfile()
        : profiles.actionCreators.requestAProfile(profileId),
    );
  });

  return { profile, ownedByMe, loading: fetch && !isLoaded };
}
