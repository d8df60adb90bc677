import type { LocationFix, RoutePoint } from '@/model/records';
import { clamp } from '@/platform/clamp';
import type { MapSource } from '@/platform/map/types';
import { routeLine } from '../maps/routeSources';

/** The number of new positions that are drawn unsimplified. Then they are added to the simplified part of the line. */
const FRESH_COUNT = 500;
/**
 * How far the simplified line may be from the route, in degrees: about four metres, which is less than the line's
 * width.
 */
const TOLERANCE = 0.00004;

interface LiveRoute {
  readonly fixes: readonly LocationFix[];
  /** The number of positions that are drawn. */
  readonly count: number;
  /** The points of the simplified part, and the number of positions that it covers. */
  readonly past: readonly RoutePoint[];
  readonly pastCount: number;
  readonly pastLine: readonly MapSource[];
  readonly freshLine: readonly MapSource[];
}

/**
 * Draws the route of a ride that is being recorded. It has a simplified part and a recent one, so that a new position
 * changes a few hundred points at most, however long the ride is. `last` is the previous result.
 */
export function drawRoute(fixes: readonly LocationFix[], last?: LiveRoute): LiveRoute {
  const isSameRide = last && last.fixes === fixes && last.count <= fixes.length;
  let { past, pastCount, pastLine } = isSameRide ? last : { past: [], pastCount: 0, pastLine: [] };
  while (fixes.length - pastCount >= 2 * FRESH_COUNT) {
    // The end of a piece is the beginning of the next.
    past = [...past, ...simplify(fixes.slice(pastCount, pastCount + FRESH_COUNT + 1))];
    pastCount += FRESH_COUNT;
  }
  const fresh = fixes.slice(pastCount);
  if (past !== last?.past) pastLine = routeLine([...past, ...fresh.slice(0, 1)], 'past');
  return { fixes, count: fixes.length, past, pastCount, pastLine, freshLine: routeLine(fresh, 'fresh') };
}

/**
 * Simplifies a route: removes points that are almost on the line between their neighbours, and the last point. A long
 * ride is simplified at once when the rider opens the map, and not with each position.
 */
function simplify(points: readonly RoutePoint[], from = 0, to = points.length - 1): readonly RoutePoint[] {
  const [start, end] = [points[from], points[to]];
  if (!start || !end) return [];
  const { longitude: x, latitude: y } = start.coords;
  // A degree of longitude gets shorter towards the poles.
  const longitudeScale = Math.cos((y * Math.PI) / 180);
  const dx = (end.coords.longitude - x) * longitudeScale;
  const dy = end.coords.latitude - y;
  // Lengths and deviations are squared, which saves the square roots.
  const length = dx * dx + dy * dy || 1;

  let farthest = 0;
  let maxDeviation = TOLERANCE ** 2;
  for (let index = from + 1; index < to; index++) {
    const coords = points[index]?.coords ?? start.coords;
    const px = (coords.longitude - x) * longitudeScale;
    const py = coords.latitude - y;
    const share = clamp((px * dx + py * dy) / length, 0, 1);
    const deviation = (px - share * dx) ** 2 + (py - share * dy) ** 2;
    if (deviation <= maxDeviation) continue;
    farthest = index;
    maxDeviation = deviation;
  }
  return farthest ? [...simplify(points, from, farthest), ...simplify(points, farthest, to)] : [start];
}
