/** A place on the earth, in degrees. */
export interface Point {
  readonly latitude: number;
  readonly longitude: number;
}

const EARTH_RADIUS_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance as the crow flies. */
export function distanceKm(a: Point, b: Point): number {
  const across = Math.sin(radians(b.latitude - a.latitude) / 2) ** 2;
  const along = Math.sin(radians(b.longitude - a.longitude) / 2) ** 2;
  const chord = across + along * Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude));
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(chord));
}

/** The one of `points` that is nearest to `point`. */
export function nearest<P extends Point>(points: readonly P[], point: Point): P {
  let best = points[0];
  let least = Number.POSITIVE_INFINITY;
  // Good enough to compare by on an island, and far quicker than the true distance.
  const shrink = Math.cos(radians(point.latitude)) ** 2;
  for (const other of points) {
    const away = (other.latitude - point.latitude) ** 2 + shrink * (other.longitude - point.longitude) ** 2;
    if (away < least) [best, least] = [other, away];
  }
  if (!best) throw new Error('There is nothing to be near to');
  return best;
}
