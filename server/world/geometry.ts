import { metresBetween } from '../../src/model/distance';

/** A place on the earth, in degrees. */
export interface Point {
  readonly latitude: number;
  readonly longitude: number;
}

export const distanceKm = (a: Point, b: Point): number => metresBetween(a, b) / 1_000;

/** The one of `points` that is nearest to `point`. */
export function nearest<P extends Point>(points: readonly P[], point: Point): P {
  let best = points[0];
  let least = Number.POSITIVE_INFINITY;
  // An approximation, precise enough for comparisons on an island and much faster.
  const shrink = Math.cos((point.latitude * Math.PI) / 180) ** 2;
  for (const other of points) {
    const away = (other.latitude - point.latitude) ** 2 + shrink * (other.longitude - point.longitude) ** 2;
    if (away < least) [best, least] = [other, away];
  }
  if (!best) throw new Error('There is nothing to be near to');
  return best;
}
