import { useEffect, useState } from 'react';
import type { Location } from '@/model/records';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { getCurrentLocation } from './position';

interface CurrentLocation {
  readonly location?: Location;
  readonly error?: unknown;
}

/** The town in which the rider is when the screen opens. Asks for the permission where that is needed. */
export function useCurrentLocation(): CurrentLocation {
  const [current, setCurrent] = useState<CurrentLocation>({});

  useEffect(
    () =>
      takeAnswer(
        getCurrentLocation(),
        (location) => setCurrent({ location }),
        (error) => setCurrent({ error }),
      ),
    [],
  );

  return current;
}
