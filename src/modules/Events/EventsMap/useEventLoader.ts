import { useRef, useState } from 'react';
import { fetchEventsWithBounds } from '@/api/events';
import { logger } from '@/core/logger';
import type { MapBounds } from '@/platform/map/types';
import { actionCreators } from '@/store/domain/events';
import { normalize } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';

export type LoadingState = 'loading' | 'loaded' | 'failed';

/** Gives what brings the events of a part of the map into the store, and how the latest of its calls stands. */
export function useEventLoader() {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<LoadingState>('loading');
  const latest = useRef<MapBounds>(undefined);

  async function load(bounds: MapBounds): Promise<void> {
    latest.current = bounds;
    setState('loading');
    const outcome = await fetchEventsWithBounds({ bounds }).then(
      ({ data }): LoadingState => {
        dispatch(actionCreators.updateEvents(normalize(data.data).entities));
        return 'loaded';
      },
      (error: unknown): LoadingState => {
        logger.error(error);
        return 'failed';
      },
    );
    if (latest.current === bounds) setState(outcome);
  }

  return { state, load };
}
