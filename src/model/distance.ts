/*
 * Applies the haversine formula to coordinates in degrees, on a sphere, so altitude is ignored.
 */
import type { Coordinates } from './records';

const EARTH_RADIUS_M = 6_371_000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance. */
export function metresBetween(a: Coordinates, b: Coordinates): number {
  const height = Math.sin(radians(b.latitude - a.latitude) / 2) ** 2;
  const width = Math.sin(radians(b.longitude - a.longitude) / 2) ** 2;
  // Runs from 0 for the same point to 1 for opposite ones.
  const chord = height + width * Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude));
  return EARTH_RADIUS_M * 2 * Math.atan2(Math.sqrt(chord), Math.sqrt(1 - chord));
}
