import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import type { Location } from '@/model/records';
import { getCurrentLocation } from './position';

interface CurrentLocation {
  readonly location?: Location;
  readonly error?: unknown;
}

/** The town in which the rider is when the screen opens. Asks for the permission where that is needed. */
export function useCurrentLocation(): CurrentLocation {
  const [current, setCurrent] = useState<CurrentLocation>({});

  useEffect(() => {
    let isWanted = true;
    getCurrentLocation().then(
      (location) => {
        if (isWanted) setCurrent({ location });
      },
      (error: unknown) => {
        logger.error(error);
        if (isWanted) setCurrent({ error });
      },
    );
    return () => {
      isWanted = false;
    };
  }, []);

  return current;
}
