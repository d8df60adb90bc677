import type { RoutePoint } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';

/** In degrees: a few streets. The map of a short ride would show nothing but ground. */
const ROOM = 0.001;

/** The part of the map in which a route lies, and what is around it. */
export function getBounds(fixes: readonly RoutePoint[]): MapBounds | undefined {
  if (!fixes.length) return undefined;
  let [west, south, east, north] = [180, 90, -180, -90];
  for (const { coords } of fixes) {
    west = Math.min(west, coords.longitude);
    east = Math.max(east, coords.longitude);
    south = Math.min(south, coords.latitude);
    north = Math.max(north, coords.latitude);
  }
  return [
    [east + ROOM, north + ROOM],
    [west - ROOM, south - ROOM],
  ];
}
