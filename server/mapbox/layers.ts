import { contours } from '../world/contours';
import { curve } from '../world/curve';
import { grid, type Spot, toSpot } from '../world/grid';
import { allHeights } from '../world/heights';
import { fractal } from '../world/noise';
import { places } from '../world/places';
import { roads } from '../world/roads';
import { simplify } from '../world/simplify';
import { streetsOf } from '../world/streets';
import { towns } from '../world/towns';
import { lakes, rivers } from '../world/waters';
import { type Box, boxAround } from './cut';

export interface MapFeature {
  readonly shape: 'point' | 'line' | 'area';
  readonly properties: Readonly<Record<string, string | number>>;
  /** An area's first line is its outline, the others are the holes in it. */
  readonly lines: readonly (readonly Spot[])[];
  readonly box: Box;
}

/** The lowest height of each colour band on the map; the first one is the shallow sea. */
export const HEIGHT_BANDS = [-14, 0, 100, 250, 500, 800, 1150, 1500, 1850] as const;
/** How much light a slope gets from the north-west, compared to level ground. */
export const SHADES = [-0.62, -0.45, -0.28, -0.13, 0.13, 0.3, 0.5] as const;

const { cell, columns } = grid;

const makers = {
  land: () =>
    HEIGHT_BANDS.flatMap((height) =>
      areas(contours(allHeights(), height).map(height === 0 ? coast : soft), { height }),
    ),
  forest: () => areas(contours(forest(), 0).map(soft)),
  shade: () => {
    const light = slopes();
    const shadow = light.map((value) => -value);
    return SHADES.flatMap((shade) =>
      areas(contours(shade < 0 ? shadow : light, Math.abs(shade)).map(soft), { shade }),
    );
  },
  lakes: () => lakes().map((shore) => feature('area', [shore])),
  rivers: () =>
    rivers().map(({ line, area }) => feature('line', [line], { width: area < 25 ? 1 : area < 100 ? 2 : 3 })),
  streets: () =>
    towns.flatMap((town) => streetsOf(town).map(({ name, line }) => feature('line', [line], { name }))),
  roads: () =>
    roads.map((road) => feature('line', [road.points.map(toSpot)], { class: road.class, name: road.name })),
  towns: () =>
    towns.map((town) => feature('point', [[toSpot(town)]], { name: town.name, population: town.population })),
  places: () =>
    places.map((place) => feature('point', [[toSpot(place)]], { name: place.name, kind: place.kind })),
} satisfies Record<string, () => MapFeature[]>;

export type LayerName = keyof typeof makers;
export const layerNames = Object.keys(makers) as LayerName[];

const made = new Map<string, readonly MapFeature[]>();

/** What a layer of the map holds. It is made when it is first asked for, and once more for each `detail` in metres. */
export function layer(name: LayerName, detail = 0): readonly MapFeature[] {
  const key = `${name} ${detail}`;
  let features = made.get(key);
  if (!features) {
    features = detail === 0 ? makers[name]() : layer(name).flatMap((whole) => coarser(whole, detail));
    made.set(key, features);
  }
  return features;
}

function coarser(whole: MapFeature, detail: number): MapFeature[] {
  if (whole.shape === 'point') return [whole];
  const [west, south, east, north] = whole.box;
  if (whole.shape === 'area' && Math.max(east - west, north - south) < 2 * detail) return [];
  const lines = whole.lines
    .map((line) => simplify(line, detail))
    .filter(({ length }) => whole.shape === 'line' || length > 3);
  return lines.length > 0 ? [{ ...whole, lines }] : [];
}

function feature(
  shape: MapFeature['shape'],
  lines: readonly (readonly Spot[])[],
  properties: MapFeature['properties'] = {},
): MapFeature {
  return { shape, lines, properties, box: boxAround(lines[0] ?? []) };
}

/** Puts each hole, which runs clockwise, into the smallest area around it. */
function areas(
  outlines: readonly (readonly Spot[])[],
  properties: MapFeature['properties'] = {},
): MapFeature[] {
  const found = outlines
    .map((line) => ({ line, size: size(line), box: boxAround(line), holes: [] as (readonly Spot[])[] }))
    .sort((a, b) => Math.abs(a.size) - Math.abs(b.size));
  const outer = found.filter((area) => area.size > 0);
  for (const hole of found) {
    const [first] = hole.line;
    if (hole.size >= 0 || !first) continue;
    outer
      .find((area) => area.size > -hole.size && isInside(first, area.line, area.box))
      ?.holes.push(hole.line);
  }
  return outer.map(({ line, holes, box }) => ({ shape: 'area', lines: [line, ...holes], properties, box }));
}

function size(outline: readonly Spot[]): number {
  let sum = 0;
  let [ax, ay] = outline.at(-1) ?? [0, 0];
  for (const [x, y] of outline) {
    sum += ax * y - x * ay;
    [ax, ay] = [x, y];
  }
  return sum / 2;
}

function isInside([x, y]: Spot, outline: readonly Spot[], [west, south, east, north]: Box): boolean {
  if (x < west || x > east || y < south || y > north) return false;
  let inside = false;
  let [ax, ay] = outline.at(-1) ?? [0, 0];
  for (const [bx, by] of outline) {
    if (ay > y !== by > y && x < ((ax - bx) * (y - by)) / (ay - by) + bx) inside = !inside;
    [ax, ay] = [bx, by];
  }
  return inside;
}

const soft = (outline: readonly Spot[]) => closed(outline, 2);

/** A coast has coves and rocks that the grid of heights is too coarse for. */
const coast = (outline: readonly Spot[]) =>
  closed(outline, 6).map(
    ([x, y]): Spot => [x + 70 * fractal(x / 500, y / 500, 61, 3), y + 70 * fractal(x / 500, y / 500, 71, 3)],
  );

const closed = (outline: readonly Spot[], pieces: number) =>
  curve([...outline, outline[0] ?? [0, 0]], pieces);

/** Above 0 where trees stand: on slopes rather than in the fields of the valleys, and not above the tree line. */
function forest(): Float64Array {
  const heights = allHeights();
  const steep = slopes((east, north) => Math.hypot(east, north));
  return steep.map((slope, place) => {
    const height = heights[place] ?? 0;
    if (height < 5) return -1;
    const x = ((place % columns) * cell) / 1000;
    const y = (Math.floor(place / columns) * cell) / 1000;
    const climate = Math.min(1, height / 300) - Math.max(0, (height - 1300) / 250);
    return 0.9 * fractal(x / 4, y / 4, 81, 4) + 1.1 * slope + 0.5 * climate - 0.55;
  });
}

/** A value for each place on land, by how much the ground rises there to the east and to the north. */
function slopes(value = lightFromNorthWest): Float64Array {
  const heights = allHeights();
  const rise = (from: number, to: number) => ((heights[to] ?? 0) - (heights[from] ?? 0)) / (2 * cell);
  return new Float64Array(heights.length).map((_, place) =>
    (heights[place] ?? 0) <= 0
      ? 0
      : value(rise(place - 1, place + 1), rise(place - columns, place + columns)),
  );
}

const lightFromNorthWest = (east: number, north: number) =>
  (1.6 * (east - north)) / Math.hypot(1, 2.2 * east, 2.2 * north);
