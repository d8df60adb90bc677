import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { fetchEventsWithBounds } from '@/api/events';
import { logger } from '@/core/logger';
import type { Event } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';
import { domainActionCreators } from '@/store/domain';
import { actionCreators } from '@/store/domain/events';
import { normalize } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';
import { minDelay } from '@/store/minDelay';
import { expandBounds } from './geometry';
import { isEventWithin } from './openEvents';

export type LoadingState = 'loading' | 'loaded' | 'failed';

/** How long the map shows at least that it is loading. The events show as soon as they are there. */
const MIN_LOADING_MS = 500;

/** The map's name as a subscriber of events in the store, which removes events without subscribers. */
const SUBSCRIBER = 'events map';

/**
 * Returns `load`, which loads the events within bounds into the store, with the state of its latest call. Events far
 * from there are removed from the store, unless a list subscribes to them too.
 */
export function useEventLoader() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<LoadingState>('loading');
  const [error, setError] = useState<unknown>();
  const latestBounds = useRef<MapBounds>(undefined);
  const mapEvents = useRef(new Map<string, Event>());
  const isOpen = useRef(false);

  function unsubscribe(isUnneeded: (event: Event) => boolean): void {
    const unneeded = [...mapEvents.current.values()].filter(isUnneeded).map(({ id }) => id);
    for (const id of unneeded) mapEvents.current.delete(id);
    if (unneeded.length > 0) dispatch(domainActionCreators.removeEvents(SUBSCRIBER, unneeded));
  }
  const unsubscribeAll = useEffectEvent(() => unsubscribe(() => true));
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      unsubscribeAll();
    };
  }, []);

  async function load(bounds: MapBounds): Promise<void> {
    latestBounds.current = bounds;
    setState('loading');
    const loaded = fetchEventsWithBounds({ bounds }).then(
      ({ data }): LoadingState => {
        // Nothing would remove the events from the store again.
        if (!isOpen.current) return 'loaded';
        const { entities } = normalize(data.data);
        dispatch(actionCreators.updateEvents(entities, SUBSCRIBER));
        for (const event of Object.values(entities)) mapEvents.current.set(event.id, event);
        const expandedBounds = expandBounds(latestBounds.current ?? bounds);
        unsubscribe((event) => !isEventWithin(event, expandedBounds));
        return 'loaded';
      },
      (error: unknown): LoadingState => {
        logger.error(error);
        setError(error);
        return 'failed';
      },
    );
    const nextState = await minDelay(loaded, MIN_LOADING_MS);
    if (latestBounds.current === bounds) setState(nextState);
  }

  return { state, error, load };
}
