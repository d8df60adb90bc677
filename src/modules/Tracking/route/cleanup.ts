import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';

/** Positions that are closer together than this, in time or distance, don't add to the route. */
const MIN_MS = 3_000;
const MIN_METRES = 4;

/** The positions that define the route, rounded to about a metre. */
export function cleanup(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const cleaned: LocationFix[] = [];
  // Compared with the last position in the result, so that a slow drift is noticed when it has added up.
  let last: LocationFix | undefined;
  for (const fix of fixes) {
    if (last && !isDiff(last, fix)) continue;
    last = fix;
    cleaned.push(formatCoord(fix));
  }
  return cleaned;
}

const isDiff = (a: LocationFix, b: LocationFix): boolean =>
  b.timestamp - a.timestamp >= MIN_MS && metresBetween(a.coords, b.coords) >= MIN_METRES;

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
