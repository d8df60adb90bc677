import type { MapPosition, MapViewHandle } from '@/platform/map/MapView';
import { withinCorners } from './geometry';

/** The size of the map's view in points. */
interface Size {
  readonly width: number;
  readonly height: number;
}

/** The distance from a pin's tip to the middle of its head, in points. */
const HEAD_DISTANCE = 22;

/**
 * Whether a pin at this place is fully visible and not covered by the cards along the lower edge. As the map is tilted,
 * the visible area is a trapezium.
 */
export async function isPinVisible(
  map: MapViewHandle,
  size: Size,
  cardsHeight: number,
  position: MapPosition,
): Promise<boolean> {
  const [left, right] = [HEAD_DISTANCE, size.width - HEAD_DISTANCE];
  const [top, bottom] = [2 * HEAD_DISTANCE, size.height - cardsHeight];
  const points = [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ] as const;
  const corners = await Promise.all(points.map(([x, y]) => map.getCoordinateFromView([x, y])));
  return withinCorners(position, corners);
}

/**
 * Riders tap a pin's head, while its coordinates are those of its tip: converts a tapped position to that of the tip.
 */
export async function toPinTip(map: MapViewHandle, size: Size, tapped: MapPosition): Promise<MapPosition> {
  const [x, y] = [size.width / 2, size.height / 2];
  const [head, tip] = await Promise.all([
    map.getCoordinateFromView([x, y]),
    map.getCoordinateFromView([x, y + HEAD_DISTANCE]),
  ]);
  return [tapped[0] + tip[0] - head[0], tapped[1] + tip[1] - head[1]];
}
