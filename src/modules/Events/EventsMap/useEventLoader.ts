import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { fetchEventsWithBounds } from '@/api/events';
import { logger } from '@/core/logger';
import type { Event } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';
import { domainActionCreators } from '@/store/domain';
import { actionCreators } from '@/store/domain/events';
import { normalize } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';
import { expandBounds } from './geometry';
import { isWithin } from './openEvents';

export type LoadingState = 'loading' | 'loaded' | 'failed';

/** Marks the events in the store that the map needs. The store removes events that nobody holds. */
const HOLDER = 'events map';

/**
 * Returns `load`, which loads the events within bounds into the store, with the state of its latest call. Events far
 * from there are removed from the store, unless a list holds them too.
 */
export function useEventLoader() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<LoadingState>('loading');
  const [error, setError] = useState<unknown>();
  const latest = useRef<MapBounds>(undefined);
  const held = useRef(new Map<string, Event>());

  function release(isLeaving: (event: Event) => boolean): void {
    const leaving = [...held.current.values()].filter(isLeaving).map(({ id }) => id);
    for (const id of leaving) held.current.delete(id);
    if (leaving.length > 0) dispatch(domainActionCreators.removeEvents(HOLDER, leaving));
  }
  const releaseAll = useEffectEvent(() => release(() => true));
  useEffect(() => () => releaseAll(), []);

  async function load(bounds: MapBounds): Promise<void> {
    latest.current = bounds;
    setState('loading');
    const outcome = await fetchEventsWithBounds({ bounds }).then(
      ({ data }): LoadingState => {
        const { entities } = normalize(data.data);
        dispatch(actionCreators.updateEvents(entities, HOLDER));
        for (const event of Object.values(entities)) held.current.set(event.id, event);
        const surroundings = expandBounds(latest.current ?? bounds);
        release((event) => !isWithin(event, surroundings));
        return 'loaded';
      },
      (error: unknown): LoadingState => {
        logger.error(error);
        setError(error);
        return 'failed';
      },
    );
    if (latest.current === bounds) setState(outcome);
  }

  return { state, error, load };
}
