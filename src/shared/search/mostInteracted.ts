import { useEffect } from 'react';
import type { ProfileSummary, RiderNetwork } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actionCreators } from '@/store/myProfile/profileSlice';

/** The riders with whom I interact most, according to the server. Refreshed on mount. */
export function useMostInteracted(): RiderNetwork['mostInteracted'] | undefined {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(actionCreators.requestNetwork());
  }, [dispatch]);
  return useAppSelector(({ myProfile }) => myProfile.network?.mostInteracted);
}

/** Those whose name contains the query. New riders have none. */
export function useFilterableInteracted(query: string): readonly ProfileSummary[] {
  const lowerCaseQuery = query.toLowerCase();
  return (useMostInteracted() ?? [])
    .map(({ sink }) => sink)
    .filter((rider) => rider?.username)
    .filter(({ username }) => username.toLowerCase().includes(lowerCaseQuery));
}
