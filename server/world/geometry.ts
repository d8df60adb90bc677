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
  const [first, ...others] = points;
  if (!first) throw new Error('There is nothing to be near to');
  return others.reduce(
    (best, other) => (distanceKm(other, point) < distanceKm(best, point) ? other : best),
    first,
  );
}
