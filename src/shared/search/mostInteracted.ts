import { useEffect } from 'react';
import type { ProfileSummary, RiderNetwork } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/** The riders with whom I have to do most, as the server counts it. The list is renewed when the caller is first shown. */
export function useMostInteracted(): RiderNetwork['mostInteracted'] | undefined {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(actionCreators.requestNetwork());
  }, [dispatch]);
  return useAppSelector(({ myProfile }) => myProfile.network?.mostInteracted);
}

/** Those of them whose name holds the query. A rider who has just signed up has none yet, and can't be suggested. */
export function useFilterableInteracted(query: string): readonly ProfileSummary[] {
  const wanted = query.toLowerCase();
  return (useMostInteracted() ?? [])
    .map(({ sink }) => sink)
    .filter((rider) => rider?.username)
    .filter(({ username }) => username.toLowerCase().includes(wanted));
}
