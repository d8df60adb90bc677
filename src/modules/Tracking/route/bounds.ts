import type { RoutePoint } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';

/** The part of the map in which a route lies. */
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
    [east, north],
    [west, south],
  ];
}
