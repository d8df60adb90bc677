import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';

/** Positions that are closer together than this, in time or distance, don't add to the route. */
const LEAST_MS = 3_000;
const LEAST_METRES = 4;

/** The positions that define the route, rounded to about a metre. */
export function cleanup(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const kept: LocationFix[] = [];
  // Compared with the last kept position, so that a slow drift is noticed when it has added up.
  let anchor: LocationFix | undefined;
  for (const fix of fixes) {
    if (anchor && !isDiff(anchor, fix)) continue;
    anchor = fix;
    kept.push(formatCoord(fix));
  }
  return kept;
}

const isDiff = (a: LocationFix, b: LocationFix): boolean =>
  b.timestamp - a.timestamp >= LEAST_MS && metresBetween(a.coords, b.coords) >= LEAST_METRES;

const formatCoord = (fix: LocationFix): LocationFix => ({
  ...fix,
  coords: {
    ...fix.coords,
    latitude: roundDegrees(fix.coords.latitude),
    longitude: roundDegrees(fix.coords.longitude),
  },
});

/** Five decimal places: about a metre, and the precision of encoded routes. */
export const roundDegrees = (degrees: number): number => Math.round(degrees * 1e5) / 1e5;
