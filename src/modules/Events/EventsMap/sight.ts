import type { MapPosition, MapViewHandle } from '@/platform/map/MapView';
import { withinCorners } from './geometry';

/** Of the map's view, in points. */
export interface Size {
  readonly width: number;
  readonly height: number;
}

/** From a pin's tip to the middle of its head. */
const HEAD = 22;

/**
 * Whether a place and the pin on it are to be seen above the cards, which cover the map's lower edge. The map is tilted:
 * its view is no square.
 */
export async function isInSight(
  map: MapViewHandle,
  size: Size,
  cardsHeight: number,
  place: MapPosition,
): Promise<boolean> {
  const [left, right] = [HEAD, size.width - HEAD];
  const [top, bottom] = [2 * HEAD, size.height - cardsHeight];
  const points = [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ] as const;
  const corners = await Promise.all(points.map(([x, y]) => map.getCoordinateFromView([x, y])));
  return withinCorners(place, corners);
}

/** Fingers go for a pin's head, and a pin stands on its tip: the place where the tip of a tapped pin would be. */
export async function tipBelow(map: MapViewHandle, size: Size, tapped: MapPosition): Promise<MapPosition> {
  const [x, y] = [size.width / 2, size.height / 2];
  const [head, tip] = await Promise.all([
    map.getCoordinateFromView([x, y]),
    map.getCoordinateFromView([x, y + HEAD]),
  ]);
  return [tapped[0] + tip[0] - head[0], tapped[1] + tip[1] - head[1]];
}
