import type { MapPosition } from '@/platform/map/types';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { isValidCoordinates } from './coordinates';
import { getUsersCoordsFromProfile } from './places';

/** The initial position of maps for riders whose place is unknown. */
const FALLBACK: MapPosition = [-119.496, 49.888];

export function useInitialMapCenter(): MapPosition {
  const place = getUsersCoordsFromProfile(useMyProfile().location);
  return place && isValidCoordinates(place.lng, place.lat) ? [place.lng, place.lat] : FALLBACK;
}
