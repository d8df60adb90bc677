/*
 * Turns the island's world data into the map's features. Each builder produces one layer at full
 * detail, either from lists such as roads and places or by tracing contours through a grid of
 * values. `layer` is the way in: it runs a builder on first use, derives coarser versions from the
 * full one and caches both. Callers share the cached arrays, so features must not be changed.
 */
import { housesAlong } from '../world/addresses';
import { contours } from '../world/contours';
import { curve } from '../world/curve';
import { type Spot, toSpot } from '../world/grid';
import { allHeights, heightAt } from '../world/heights';
import { type Landmark, landmarks } from '../world/landmarks';
import { fractal } from '../world/noise';
import { type Place, places } from '../world/places';
import { roads } from '../world/roads';
import { simplify } from '../world/simplify';
import { type Street, streetsOf } from '../world/streets';
import { towns } from '../world/towns';
import { ferries, lakes, rivers } from '../world/waters';
import { toAreas } from './areas';
import { type Box, boxAround } from './clip';
import { fields, forest, hillshade } from './ground';

export interface MapFeature {
  readonly shape: 'point' | 'line' | 'area';
  readonly properties: Properties;
  /** An area's outlines run anticlockwise, those of the holes in it clockwise. */
  readonly lines: readonly (readonly Spot[])[];
  /**
   * Encloses all lines at full detail; simplified copies keep it unchanged.
   */
  readonly box: Box;
}

type Properties = Readonly<Record<string, string | number>>;

/** The lower limit in metres of each colour band; the first one is the shallow sea. */
export const HEIGHT_BANDS = [-14, 0, 100, 250, 500, 800, 1150, 1500, 1850] as const;
/** The limits of the hillshading's steps, relative to level ground. */
export const SHADES = [-0.62, -0.45, -0.28, -0.13, 0.13, 0.3, 0.5] as const;

/**
 * The keys are the layer names, from which `LayerName` and `layerNames` follow.
 */
const builders = {
  // Only the contour at height 0 gets the rugged coast; the other bands are just smoothed.
  land: () =>
    HEIGHT_BANDS.flatMap((height) =>
      outlined(contours(allHeights(), height).map(height === 0 ? coast : smoothed), { height }),
    ),
  // Cells in the sea and on the shore hold 0, so a limit slightly above 0 leaves them out.
  fields: () => outlined(contours(fields(), 0.01).map(smoothed)),
  forest: () => outlined(contours(forest(), 0.01).map(smoothed)),
  shade: () => {
    const lit = hillshade();
    // Contours are traced around high values, so shadows need the opposite sign: the step -0.62
    // becomes the contour at 0.62 of the negated grid.
    const shaded = lit.map((value) => -value);
    return SHADES.flatMap((shade) =>
      outlined(contours(shade < 0 ? shaded : lit, Math.abs(shade)).map(smoothed), { shade }),
    );
  },
  lakes: () => lakes().map((shore) => feature('area', [shore])),
  rivers: () => rivers().map(({ line, width }) => feature('line', [line], { width })),
  ferries: () => ferries().map((line) => feature('line', [line])),
  // All houses of a street form one feature.
  houses: () => towns.flatMap(streetsOf).map((street) => feature('area', houses(street))),
  streets: () => towns.flatMap(streetsOf).map(({ name, line }) => feature('line', [line], { name })),
  roads: () =>
    roads.map((road) => feature('line', [road.points.map(toSpot)], { class: road.class, name: road.name })),
  landmarks: () =>
    landmarks.map((place) =>
      feature('point', [[toSpot(place)]], { name: withHeight(place), kind: place.kind }),
    ),
  places: () =>
    places.map((place) => feature('point', [[toSpot(place)]], { name: withHeight(place), kind: place.kind })),
  // What remains after taking out name and population is the position.
  towns: () =>
    towns.map(({ name, population, ...point }) => feature('point', [[toSpot(point)]], { name, population })),
} satisfies Record<string, () => MapFeature[]>;

export type LayerName = keyof typeof builders;
export const layerNames = Object.keys(builders) as LayerName[];

const cache = new Map<string, readonly MapFeature[]>();

/** The features of a layer. The result is cached, for each `tolerance` in metres. */
export function layer(name: LayerName, tolerance = 0): readonly MapFeature[] {
  // Each tolerance has its own entry, and 0 stands for full detail.
  const key = `${name} ${tolerance}`;
  let features = cache.get(key);
  if (!features) {
    // The inner call uses tolerance 0, so the builder runs once however many tolerances are
    // requested.
    features =
      tolerance === 0 ? builders[name]() : layer(name).flatMap((whole) => simplifyFeature(whole, tolerance));
    cache.set(key, features);
  }
  return features;
}

function simplifyFeature(whole: MapFeature, tolerance: number): MapFeature[] {
  // A point has nothing to simplify.
  if (whole.shape === 'point') return [whole];
  const [west, south, east, north] = whole.box;
  // Drops areas too small to matter: with a tolerance of 50 m, those less than 100 m in both
  // directions.
  if (whole.shape === 'area' && Math.max(east - west, north - south) < 2 * tolerance) return [];
  // An outline left with three spots or fewer is removed, while lines are kept whatever their
  // length.
  const lines = whole.lines
    .map((line) => simplify(line, tolerance))
    .filter(({ length }) => whole.shape === 'line' || length > 3);
  return lines.length > 0 ? [{ ...whole, lines }] : [];
}

function feature(
  shape: MapFeature['shape'],
  lines: MapFeature['lines'],
  properties: Properties = {},
): MapFeature {
  return { shape, lines, properties, box: boxAround(...lines) };
}

/** Adds the height to the names of mountains and passes. */
function withHeight({ name, kind, ...point }: Place | Landmark): string {
  // The height goes on a second line of the label, rounded to whole metres.
  return kind === 'peak' || kind === 'pass' ? `${name}\n${Math.round(heightAt(toSpot(point)))} m` : name;
}

/**
 * The outlines may arrive in any order, since `toAreas` tells holes from areas by their direction
 * and matches them up.
 */
const outlined = (outlines: readonly (readonly Spot[])[], properties?: Properties) =>
  toAreas(outlines).map((area) => feature('area', area, properties));

const smoothed = (outline: readonly Spot[]) => closedCurve(outline, 2);

/** Adds small coves and rocks, for which the height grid is too coarse. */
const coast = (outline: readonly Spot[]) =>
  closedCurve(outline, 6).map(
    ([x, y]): Spot => [x + 70 * fractal(x / 500, y / 500, 61, 3), y + 70 * fractal(x / 500, y / 500, 71, 3)],
  );

/**
 * Repeats the first spot at the end, so that the curve also covers the closing stretch. An empty
 * outline stays empty.
 */
const closedCurve = (outline: readonly Spot[], pieces: number) =>
  curve([...outline, ...outline.slice(0, 1)], pieces);

/** The outlines of the houses on both sides of a street. */
function houses(street: Street): Spot[][] {
  // Keyed by house number. Odd numbers face the next even one, so 7 and 8 are opposite each other.
  const all = housesAlong(street);
  return [...all].map(([number, [x, y]]) => {
    // The direction of the street, from the house on its other side.
    const [oppositeX, oppositeY] = all.get(number % 2 === 1 ? number + 1 : number - 1) ?? [x, y];
    const away = Math.hypot(x - oppositeX, y - oppositeY);
    // A unit vector pointing from the street towards the house.
    const [east, north] = [(x - oppositeX) / away, (y - oppositeY) / away];
    // Half the length along the street, varied by number: house 1 gets 5 + 3 * 0.7 = 7.1 m, house
    // 4 gets 5 m.
    const width = 5 + ((number * 7) % 4) * 0.7;
    // `across` runs away from the street and `along` parallel to it, as the same vector turned
    // left by 90 degrees. Both are -1 or 1, so a house is 10 m deep.
    const corner = (across: number, along: number): Spot => [
      x + 5 * across * east - width * along * north,
      y + 5 * across * north + width * along * east,
    ];
    // This order runs anticlockwise, as an area's outline must; the reverse would mark a hole.
    return [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)];
  });
}
