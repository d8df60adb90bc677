import { Refusal } from '../core/http';
import { type Spot, toPoint, toSpot } from '../world/grid';
import { distance, nearestOnLine } from '../world/lines';
import { roads } from '../world/roads';
import { streetsOf } from '../world/streets';
import { towns } from '../world/towns';
import { type Box, boxAround } from './clip';

/** The maximum number of positions per request, as in the real service. */
const MAX_POSITIONS = 100;
/** A position further than this from any road, in metres, is not matched. */
const OFF_ROAD = 40;
/** The maximum ratio between the way along the road and the straight line. */
const DETOUR = 2;

interface Way {
  readonly line: readonly Spot[];
  readonly box: Box;
}

interface Match {
  readonly spot: Spot;
  readonly way?: Way;
  /** The index of the road's next point after the matched position. */
  readonly next: number;
}

/** Matches recorded positions, written as "14.56,43.19;14.57,43.2", to roads. */
export function matchRoute(coordinates: string) {
  const places = coordinates.split(';').map((pair) => pair.split(',').map(Number));
  if (places.length < 2 || places.length > MAX_POSITIONS || places.flat().some(Number.isNaN)) {
    throw new Refusal(422, 'Between 2 and 100 coordinates are needed');
  }
  const matches = places.map(([longitude = 0, latitude = 0]) => snap(toSpot({ latitude, longitude })));
  if (matches.every(({ way }) => !way)) {
    return { code: 'NoMatch', matchings: [], tracepoints: matches.map(() => null) };
  }
  const course = matches.flatMap((match, index) => [...between(matches[index - 1], match), match.spot]);
  return {
    code: 'Ok',
    matchings: [
      {
        confidence: 1,
        geometry: { type: 'LineString', coordinates: course.map(toPair) },
        weight_name: 'cyclability',
      },
    ],
    tracepoints: matches.map(({ spot }, index) => ({
      location: toPair(spot),
      matchings_index: 0,
      waypoint_index: index,
    })),
  };
}

let ways: readonly Way[] | undefined;

function allWays(): readonly Way[] {
  ways ??= [
    ...roads.map(({ points }) => points.map(toSpot)),
    ...towns.flatMap(streetsOf).map(({ line }) => line),
  ].map((line) => ({ line, box: boxAround(line) }));
  return ways;
}

/** The nearest position on a road, or the position itself if no road is near. */
function snap(spot: Spot): Match {
  const [x, y] = spot;
  let best: Match = { spot, next: 0 };
  let least = OFF_ROAD;
  for (const way of allWays()) {
    const [west, south, east, north] = way.box;
    if (x < west - least || x > east + least || y < south - least || y > north + least) continue;
    for (const [index, to] of way.line.entries()) {
      const from = way.line[index - 1];
      if (!from) continue;
      const found = nearestOnLine(spot, from, to);
      const away = distance(spot, found);
      if (away >= least) continue;
      least = away;
      best = { spot: found, way, next: index };
    }
  }
  return best;
}

/** The points of the road between two matched positions. */
function between(from: Match | undefined, to: Match): readonly Spot[] {
  if (!from?.way || from.way !== to.way) return [];
  const { line } = from.way;
  const bends =
    from.next <= to.next ? line.slice(from.next, to.next) : line.slice(to.next, from.next).toReversed();
  const course = [from.spot, ...bends, to.spot];
  const length = course.reduce((sum, spot, index) => sum + distance(course[index - 1] ?? spot, spot), 0);
  return length <= DETOUR * distance(from.spot, to.spot) ? bends : [];
}

function toPair(spot: Spot): [longitude: number, latitude: number] {
  const { latitude, longitude } = toPoint(spot);
  return [Math.round(longitude * 1e6) / 1e6, Math.round(latitude * 1e6) / 1e6];
}
