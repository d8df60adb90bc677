/*
 * Puts the fetched riders in two places: the store's profile list, and the river state, from which
 * a row that mounts again shows the earlier riders while a new request runs.
 */
import { useEffect, useEffectEvent } from 'react';
import { fetchWelcomeRequests, type WelcomeQuery } from '@/api/profiles';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { actionCreators } from '@/store/domain/profiles';
import { useAppDispatch } from '@/store/hooks';
import { useRiverState } from './useRiverState';

const noRiders: readonly RiderSummary[] = [];

/** The new riders near by, fetched when the caller mounts. */
export function useFetchWelcomeRequests(query: WelcomeQuery): readonly RiderSummary[] {
  const dispatch = useAppDispatch();
  const [riders, setRiders] = useRiverState('new riders', noRiders);
  const fetchRiders = useEffectEvent(() =>
    cancellableRequest(fetchWelcomeRequests(query), ({ data: { data } }) => {
      // A response without data leaves the riders from before on screen.
      if (!data) return;
      dispatch(actionCreators.updateProfilesList(data));
      setRiders(() => data);
    }),
  );
  // Whatever `cancellableRequest` returns becomes the effect's cleanup.
  useEffect(() => fetchRiders(), []);
  return riders;
}
