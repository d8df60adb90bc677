import { metresBetween } from '../../src/model/distance';
import { Random } from '../pictures/random';
import { distanceKm, nearest, type Point } from './geometry';
import { toPoint, toSpot } from './grid';
import { type Crossing, crossings, findWay, reachableFrom, type Stretch } from './roadNet';
import type { RoadClass, RoadPoint } from './roads';
import { nearestTown } from './towns';

/** A position as a phone records it on a ride. */
export interface RidePoint extends Point {
  /** Metres above the sea. */
  readonly altitude: number;
  /** Metres per second. */
  readonly speed: number;
  /** Since the start of the ride. */
  readonly seconds: number;
}

/** The speed on a straight road, in metres per second. */
const CRUISING_SPEED: Readonly<Record<RoadClass, number>> = { main: 21, country: 19, pass: 16, gravel: 8 };
const TOWN_SPEED = 11;
/** The maximum acceleration in bends, and when braking or accelerating, in metres per second squared. */
const BEND_ACCELERATION = 2.8;
const ACCELERATION = 1.6;
/** The interval between recorded positions in seconds, within these limits in metres. */
const RECORDING = { seconds: 6, least: 50, most: 150 };
/** How many random loops are tried for the wanted length. */
const MAX_ATTEMPTS = 25;
/** The accepted deviation from the wanted length. */
const TOLERANCE = 0.05;

/** A ride of about `lengthKm` along the roads that starts near `from`; the same seed gives the same ride. */
export function route(seed: number, from: Point, lengthKm: number): RidePoint[] {
  const random = new Random(`ride ${seed}`);
  const start = nearest(crossings(), from);
  const course = coursePoints(planLoop(random, start, lengthKm), lengthKm * 1000);
  return record(course, speedsAlong(course), random);
}

/** A round trip along the roads of about the wanted length. */
function planLoop(random: Random, start: Crossing, lengthKm: number): Stretch[] {
  const reachable = reachableFrom(start);
  let best: Stretch[] = [];
  let least = Number.POSITIVE_INFINITY;
  let radius = lengthKm / 8;
  for (let attempt = 0; attempt < MAX_ATTEMPTS && least > TOLERANCE; attempt++) {
    const loop = routeThrough(
      start,
      turningPoints(random, start, radius).map((point) => nearest(reachable, point)),
    );
    const ratio = loop.reduce((sum, { km }) => sum + km, 0) / lengthKm;
    if (ratio > 0 && Math.abs(ratio - 1) < least) [best, least] = [loop, Math.abs(ratio - 1)];
    radius /= Math.max(0.6, Math.min(1.6, ratio));
  }
  return best;
}

/** Two turning points on a circle through the start. */
function turningPoints(random: Random, start: Point, radiusKm: number): Point[] {
  const [x, y] = toSpot(start);
  const out = random.between(0, 2 * Math.PI);
  return [-1, 1].map((side) => {
    const angle = out + (side * Math.PI) / 3;
    const reach = radiusKm * 1000;
    return toPoint([
      x + reach * (Math.cos(out) + Math.cos(angle)),
      y + reach * (Math.sin(out) + Math.sin(angle)),
    ]);
  });
}

function routeThrough(start: Crossing, stops: readonly Crossing[]): Stretch[] {
  const visited = new Set<Crossing>();
  let place = start;
  return [...stops, start].flatMap((stop) => {
    const way = findWay(place, stop, visited);
    for (const { to } of way) visited.add(to);
    place = stop;
    return way;
  });
}

interface CoursePoint extends RoadPoint {
  readonly class: RoadClass;
  /** Metres since the start. */
  readonly metres: number;
}

/** The points of a ride, cut off if the loop is too long and repeated if it is too short. */
function coursePoints(loop: readonly Stretch[], length: number): CoursePoint[] {
  const course: CoursePoint[] = [];
  const end = length * (1 + TOLERANCE);
  let metres = 0;
  while (loop.length > 0 && metres < length * (1 - TOLERANCE)) {
    for (const stretch of loop) {
      for (const point of stretch.points) {
        const before = course.at(-1);
        const step = before ? metresBetween(before, point) : 0;
        if (before && step === 0) continue;
        metres += step;
        course.push({ ...point, class: stretch.class, metres });
        if (metres >= end) return course;
      }
    }
  }
  return course;
}

/** The speed at each point: slower in bends and towns, and before slower points. */
function speedsAlong(course: readonly CoursePoint[]): number[] {
  const speeds = course.map((point, index) => {
    const isTown = distanceKm(nearestTown(point), point) < 0.7;
    const bend = radius(course[index - 1] ?? point, point, course[index + 1] ?? point);
    return Math.min(isTown ? TOWN_SPEED : CRUISING_SPEED[point.class], Math.sqrt(BEND_ACCELERATION * bend));
  });
  speeds[0] = 0;
  speeds[speeds.length - 1] = 0;
  const limit = (index: number, neighbour: number) => {
    const gap = Math.abs((course[index]?.metres ?? 0) - (course[neighbour]?.metres ?? 0));
    const reachable = Math.sqrt((speeds[neighbour] ?? 0) ** 2 + 2 * ACCELERATION * gap);
    speeds[index] = Math.min(speeds[index] ?? 0, reachable);
  };
  for (let index = 1; index < speeds.length; index++) limit(index, index - 1);
  for (let index = speeds.length - 2; index >= 0; index--) limit(index, index + 1);
  return speeds;
}

/** The radius of the circle through three points, in metres. */
function radius(before: Point, at: Point, after: Point): number {
  const [ax, ay] = toSpot(before);
  const [bx, by] = toSpot(at);
  const [cx, cy] = toSpot(after);
  const area = Math.abs((bx - ax) * (cy - ay) - (cx - ax) * (by - ay));
  const sides = Math.hypot(bx - ax, by - ay) * Math.hypot(cx - bx, cy - by) * Math.hypot(cx - ax, cy - ay);
  return area === 0 ? Number.POSITIVE_INFINITY : sides / (2 * area);
}

/** Records positions along the course as a phone would: every few seconds, with an error of a few metres. */
function record(course: readonly CoursePoint[], speeds: readonly number[], random: Random): RidePoint[] {
  const recorded: RidePoint[] = [];
  let seconds = 0;
  let lastMetres = Number.NEGATIVE_INFINITY;
  for (const [index, point] of course.entries()) {
    const before = course[index - 1];
    const speed = speeds[index] ?? 0;
    if (before)
      seconds += (point.metres - before.metres) / Math.max(1.5, (speed + (speeds[index - 1] ?? 0)) / 2);
    const step = Math.max(RECORDING.least, Math.min(RECORDING.most, speed * RECORDING.seconds));
    if (point.metres - lastMetres < step && index < course.length - 1) continue;
    lastMetres = point.metres;
    const [x, y] = toSpot(point);
    recorded.push({
      ...toPoint([x + random.between(-3, 3), y + random.between(-3, 3)]),
      altitude: Math.round(point.altitude * 10) / 10,
      speed: Math.round(speed * random.between(0.95, 1.05) * 10) / 10,
      seconds: Math.round(seconds),
    });
  }
  return recorded;
}
