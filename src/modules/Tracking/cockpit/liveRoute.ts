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

/**
 * Leaves out what lies nearly on the line between its neighbours, and the end. A long ride is thinned at once when the rider
 * comes back to it, so nothing is made anew for each position.
 */
function thin(way: readonly RoutePoint[], from = 0, to = way.length - 1): readonly RoutePoint[] {
  const [start, end] = [way[from], way[to]];
  if (!start || !end) return [];
  const { longitude: x, latitude: y } = start.coords;
  // Further north a degree of longitude is shorter.
  const stretch = Math.cos((y * Math.PI) / 180);
  const dx = (end.coords.longitude - x) * stretch;
  const dy = end.coords.latitude - y;
  const length = dx * dx + dy * dy || 1;

  let farthest = 0;
  let distance = TOLERANCE ** 2;
  for (let index = from + 1; index < to; index++) {
    const coords = way[index]?.coords ?? start.coords;
    const px = (coords.longitude - x) * stretch;
    const py = coords.latitude - y;
    const share = Math.max(0, Math.min(1, (px * dx + py * dy) / length));
    const beside = (px - share * dx) ** 2 + (py - share * dy) ** 2;
    if (beside <= distance) continue;
    farthest = index;
    distance = beside;
  }
  return farthest ? [...thin(way, from, farthest), ...thin(way, farthest, to)] : [start];
}
