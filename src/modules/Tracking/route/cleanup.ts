import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';

/** Positions nearer to each other than this, in time or on the ground, say nothing new about the way. */
const LEAST_MS = 3_000;
const LEAST_METRES = 4;

/** The positions that show the way, rounded to about a metre. */
export function cleanup(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const kept: LocationFix[] = [];
  // Always compared with the last one kept, so that a slow drift is seen once it has added up.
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
  coords: { ...fix.coords, latitude: round(fix.coords.latitude), longitude: round(fix.coords.longitude) },
});

/** To five decimal places: a metre, and what routes are encoded in. */
export const round = (degrees: number): number => Math.round(degrees * 1e5) / 1e5;
