import type { MapBounds, MapPosition } from '@/platform/map/types';

type Position = Readonly<MapPosition>;

/** The distance in degrees on a flat map, which is enough to compare places. */
export const calcDistance = (a: Position, b: Position): number => Math.hypot(a[0] - b[0], a[1] - b[1]);

/** False while the bounds are unknown. */
export function withinBounds([longitude, latitude]: Position, bounds: MapBounds | undefined): boolean {
  if (!bounds) return false;
  const [[east, north], [west, south]] = bounds;
  return south < latitude && latitude < north && west < longitude && longitude < east;
}

/** Whether a place is inside a convex polygon, whose corners are given in order. */
export function withinCorners([x, y]: Position, corners: readonly Position[]): boolean {
  const sides = corners.map(([x1, y1], index) => {
    const [x2, y2] = corners[(index + 1) % corners.length] ?? [x1, y1];
    return (x2 - x1) * (y - y1) > (y2 - y1) * (x - x1);
  });
  return new Set(sides).size === 1;
}

/** Adds the bounds' own size on each side, so that pins are there already when the rider moves the map. */
export function expandBounds([[east, north], [west, south]]: MapBounds): MapBounds {
  const [width, height] = [east - west, north - south];
  return [
    [east + width, north + height],
    [west - width, south - height],
  ];
}
