import type { RoutePoint } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';

/** In degrees: a few streets. Without this margin, the map of a short ride would show no roads. */
const MARGIN = 0.001;

/** The part of the map that contains a route, with a margin. */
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
    [east + MARGIN, north + MARGIN],
    [west - MARGIN, south - MARGIN],
  ];
}
