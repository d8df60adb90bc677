import type { LocationFix, RoutePoint } from '@/model/records';
import type { MapSource } from '@/platform/map/types';
import { routeLine } from '../maps/routeSources';

/** So many new positions are drawn as they are. Then they join the line behind them, and only then is that drawn anew. */
const FRESH = 500;
/** How far the line behind may lie beside the way, in degrees: some four metres, which is less than the line is wide. */
const TOLERANCE = 0.00004;

export interface LiveRoute {
  readonly fixes: readonly LocationFix[];
  /** How many of them are drawn. */
  readonly count: number;
  /** What the line behind goes through, and how many of the positions it stands for. */
  readonly past: readonly RoutePoint[];
  readonly pastCount: number;
  readonly pastLine: readonly MapSource[];
  readonly freshLine: readonly MapSource[];
}

/**
 * The line of a ride that grows. It has two pieces, so that a new position costs the map a few hundred points at most,
 * however long the ride is. `last` is what this gave before.
 */
export function drawRoute(fixes: readonly LocationFix[], last?: LiveRoute): LiveRoute {
  const isSameRide = last && last.fixes === fixes && last.count <= fixes.length;
  let { past, pastCount, pastLine } = isSameRide ? last : { past: [], pastCount: 0, pastLine: [] };
  while (fixes.length - pastCount >= 2 * FRESH) {
    // The end of a piece is the beginning of the next.
    past = [...past, ...thin(fixes.slice(pastCount, pastCount + FRESH + 1))];
    pastCount += FRESH;
  }
  const fresh = fixes.slice(pastCount);
  if (past !== last?.past) pastLine = routeLine([...past, ...fresh.slice(0, 1)], 'past');
  return { fixes, count: fixes.length, past, pastCount, pastLine, freshLine: routeLine(fresh, 'fresh') };
}

/** Leaves out what lies nearly on the line between its neighbours, and the end. */
function thin(way: readonly RoutePoint[], from = 0, to = way.length - 1): readonly RoutePoint[] {
  const [start, end] = [way[from], way[to]];
  if (!start || !end) return [];
  let farthest = 0;
  let distance = TOLERANCE;
  for (let index = from + 1; index < to; index++) {
    const beside = distanceFromLine(way[index] ?? start, start, end);
    if (beside > distance) [farthest, distance] = [index, beside];
  }
  return farthest ? [...thin(way, from, farthest), ...thin(way, farthest, to)] : [start];
}

/** In degrees of latitude. */
function distanceFromLine(
  { coords }: RoutePoint,
  { coords: start }: RoutePoint,
  { coords: end }: RoutePoint,
) {
  // Further north a degree of longitude is shorter.
  const stretch = Math.cos((coords.latitude * Math.PI) / 180);
  const from = ({ latitude, longitude }: RoutePoint['coords']) =>
    [(longitude - start.longitude) * stretch, latitude - start.latitude] as const;
  const [x, y] = from(coords);
  const [dx, dy] = from(end);
  const share = Math.max(0, Math.min(1, (x * dx + y * dy) / (dx * dx + dy * dy || 1)));
  return Math.hypot(x - share * dx, y - share * dy);
}
