import type { RoutePoint } from '@/model/records';
import { clamp } from '@/platform/clamp';
import type { MapBounds, MapCamera, MapPosition } from '@/platform/map/types';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** Shows a whole route on a map of this size, seen at an angle, with as much map around it. */
export function overviewOf(
  fixes: readonly RoutePoint[],
  size: Size,
): (MapCamera & { animationDuration: number }) | undefined {
  const bounds = getBounds(fixes);
  if (!bounds) return undefined;
  const { centerCoordinate, zoomLevel } = fitBounds(bounds, size);
  return { centerCoordinate, zoomLevel: zoomLevel - 1, pitch: 45, heading: 0, animationDuration: 500 };
}

/** The part of the map that contains a route. */
function getBounds(fixes: readonly RoutePoint[]): MapBounds | undefined {
  if (!fixes.length) return undefined;
  let [west, south, east, north] = [180, 90, -180, -90];
  for (const { coords } of fixes) {
    west = Math.min(west, coords.longitude);
    east = Math.max(east, coords.longitude);
    south = Math.min(south, coords.latitude);
    north = Math.max(north, coords.latitude);
  }
  return [
    [east, north],
    [west, south],
  ];
}

const MIN_ZOOM = 7;
const MAX_ZOOM = 18;
/** The width of the whole world at zoom 0, in points. */
const WORLD_SIZE = 512;

/** The centre and the zoom at which a map of this size shows these bounds. Those of a single position have no size. */
function fitBounds(
  [[east, north], [west, south]]: MapBounds,
  { width, height }: Size,
): { centerCoordinate: MapPosition; zoomLevel: number } {
  const [top, bottom] = [toMercator(north), toMercator(south)];
  const scale = Math.min((360 * width) / (east - west), (2 * Math.PI * height) / (top - bottom)) / WORLD_SIZE;
  return {
    centerCoordinate: [(west + east) / 2, fromMercator((top + bottom) / 2)],
    zoomLevel: clamp(Math.log2(scale), MIN_ZOOM, MAX_ZOOM),
  };
}

/** The distance of a latitude from the equator on the map, where the world is 2π wide. */
const toMercator = (latitude: number) => Math.asinh(Math.tan((latitude * Math.PI) / 180));
const fromMercator = (distance: number) => (Math.atan(Math.sinh(distance)) * 180) / Math.PI;
