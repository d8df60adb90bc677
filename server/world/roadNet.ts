import { distanceKm, type Point } from './geometry';
import { Queue } from './queue';
import { type RoadClass, type RoadPoint, roads } from './roads';

export interface Crossing extends Point {
  /** Its index in the list of crossings. */
  readonly id: number;
  readonly stretches: Stretch[];
}

/** A piece of road between two crossings, seen from one of them. */
export interface Stretch {
  readonly to: Crossing;
  readonly class: RoadClass;
  readonly points: readonly RoadPoint[];
  readonly km: number;
}

/** Long roads are cut into pieces, so that a ride can begin and end nearly everywhere. */
const LONGEST_KM = 1.5;
/** The cost factor for a road that was already used: riders prefer new ones. */
const REUSE_COST = 4;

let net: readonly Crossing[] | undefined;

export function crossings(): readonly Crossing[] {
  net ??= joinRoads();
  return net;
}

/** The best way for a rider who has been to `visited` before. */
export function findWay(from: Crossing, to: Crossing, visited: ReadonlySet<Crossing>): Stretch[] {
  const all = crossings();
  const costs = new Map([[from, 0]]);
  const arrivals = new Map<Crossing, { from: Crossing; stretch: Stretch }>();
  const queue = new Queue();
  queue.add(from.id, 0);
  while (queue.size > 0) {
    const place = all[queue.pop()];
    if (!place || place === to) break;
    for (const stretch of place.stretches) {
      const cost = (costs.get(place) ?? 0) + stretch.km * (visited.has(stretch.to) ? REUSE_COST : 1);
      if (cost >= (costs.get(stretch.to) ?? Number.POSITIVE_INFINITY)) continue;
      costs.set(stretch.to, cost);
      arrivals.set(stretch.to, { from: place, stretch });
      queue.add(stretch.to.id, cost);
    }
  }
  const way: Stretch[] = [];
  for (let last = arrivals.get(to); last; last = last.from === from ? undefined : arrivals.get(last.from)) {
    way.push(last.stretch);
  }
  return way.reverse();
}

/** All crossings that can be reached by road: some islands have no bridge. */
export function reachableFrom(start: Crossing): Crossing[] {
  const found = new Set([start]);
  for (const place of found) for (const { to } of place.stretches) found.add(to);
  return [...found];
}

function joinRoads(): Crossing[] {
  const ends = new Set(roads.flatMap(({ points }) => [points[0], points.at(-1)]).map(keyOf));
  const known = new Map<string, Crossing>();
  const crossingAt = (point: RoadPoint): Crossing => {
    const { latitude, longitude } = point;
    const crossing = known.get(keyOf(point)) ?? { id: known.size, latitude, longitude, stretches: [] };
    known.set(keyOf(point), crossing);
    return crossing;
  };
  for (const road of roads) {
    let points: RoadPoint[] = [];
    let km = 0;
    for (const point of road.points) {
      const before = points.at(-1);
      points.push(point);
      if (!before || !points[0]) continue;
      km += distanceKm(before, point);
      if (km < LONGEST_KM && !ends.has(keyOf(point))) continue;
      const [from, to] = [crossingAt(points[0]), crossingAt(point)];
      from.stretches.push({ to, class: road.class, points, km });
      to.stretches.push({ to: from, class: road.class, points: points.toReversed(), km });
      points = [point];
      km = 0;
    }
  }
  return [...known.values()];
}

const keyOf = (point: Point | undefined) => `${point?.latitude} ${point?.longitude}`;
