import { useEffect, useState } from 'react';
import type { Location } from '@/model/records';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { getCurrentLocation } from './position';

interface CurrentLocation {
  readonly location?: Location;
  readonly error?: unknown;
}

/** The town where the rider is when the screen opens. Requests the permission if necessary. */
export function useCurrentLocation(): CurrentLocation {
  const [current, setCurrent] = useState<CurrentLocation>({});

  useEffect(
    () =>
      cancellableRequest(
        getCurrentLocation(),
        (location) => setCurrent({ location }),
        (error) => setCurrent({ error }),
      ),
    [],
  );

  return current;
}
