/** The WGS84 ellipsoid, in metres. */
const EQUATORIAL_RADIUS = 6_378_137;
const POLAR_RADIUS = 6_356_752.3;

type BoundingBox = [south: number, west: number, north: number, east: number];

/** The bounding box around a point. Near the poles and the date line it may exceed the valid degrees. */
export function boundingBox(latitude: number, longitude: number, halfSideKm: number): BoundingBox {
  const phi = (latitude * Math.PI) / 180;
  const x = EQUATORIAL_RADIUS * Math.cos(phi);
  const y = POLAR_RADIUS * Math.sin(phi);
  const radius = Math.sqrt(((EQUATORIAL_RADIUS * x) ** 2 + (POLAR_RADIUS * y) ** 2) / (x ** 2 + y ** 2));
  const halfHeight = ((1000 * halfSideKm) / radius) * (180 / Math.PI);
  const halfWidth = halfHeight / Math.cos(phi);
  return [latitude - halfHeight, longitude - halfWidth, latitude + halfHeight, longitude + halfWidth];
}

export const isValidLatitude = (value: unknown): value is number => isWithin(value, 90);
export const isValidLongitude = (value: unknown): value is number => isWithin(value, 180);
export const isValidCoordinates = (longitude: unknown, latitude: unknown): boolean =>
  isValidLongitude(longitude) && isValidLatitude(latitude);

const isWithin = (value: unknown, limit: number) => typeof value === 'number' && Math.abs(value) <= limit;
