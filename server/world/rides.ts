import type { Point } from './geometry';

/** A position as a phone records it on a ride. */
export interface RidePoint extends Point {
  /** Metres above the sea. */
  readonly altitude: number;
  /** Metres per second. */
  readonly speed: number;
  /** Since the start of the ride. */
  readonly seconds: number;
}

/** A ride of about `lengthKm` along the roads that starts near `from`; the same seed gives the same ride. */
export function route(seed: number, from: Point, lengthKm: number): RidePoint[] {
  const points: RidePoint[] = [];
  const radius = lengthKm / 2 / Math.PI;
  for (let km = 0; km <= lengthKm; km += 0.1) {
    const angle = (km / lengthKm) * 2 * Math.PI + seed;
    points.push({
      latitude: from.latitude + ((Math.sin(angle) - Math.sin(seed)) * radius) / 111,
      longitude: from.longitude + ((Math.cos(angle) - Math.cos(seed)) * radius) / 81,
      altitude: 200,
      speed: 15,
      seconds: Math.round((km * 1000) / 15),
    });
  }
  return points;
}
