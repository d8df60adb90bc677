/*
 * Describes how the map is painted, as a list of plain data that depends only on the theme.
 * `paints` takes the height bands and shading steps from the layer definitions, so its filters
 * match the values stored in the features. Order is significant: whatever comes later covers what
 * came before. Sizes and opacities are given as stops by zoom level, which `valueAt` turns into
 * one number for a given zoom.
 */
import { HEIGHT_BANDS, type LayerName, SHADES } from './layers';
import type { Theme } from './themes';

/** Values by zoom level, interpolated linearly. */
export type Stops = readonly (readonly [zoom: number, value: number])[];

/** One layer of the map's style. Both the style for map views and the static images are made from these. */
export interface Paint {
  /**
   * Unique within the list, which is why entries generated from a value or road class carry it in
   * their id.
   */
  readonly id: string;
  /**
   * Several paints may draw the same layer: streets appear as built-up ground, as edges and as the
   * streets themselves.
   */
  readonly layer: LayerName;
  readonly colour: string;
  /** Draws only the features with this value. */
  readonly only?: readonly [property: string, value: string | number];
  /** The minimum zoom level. */
  readonly from?: number;
  readonly opacity?: Stops;
  /** Draws lines of this width instead of filled areas. */
  readonly width?: Stops;
  readonly dash?: readonly [line: number, gap: number];
}

/**
 * Keyed by the road's `class` property. At zoom 13, halfway between its stops at 12 and 14, a
 * country road is (3.5 + 6.5) / 2 = 5 wide.
 */
const ROAD_WIDTHS = {
  gravel: [
    [9, 0.8],
    [12, 1.8],
    [14, 4],
    [17, 14],
  ],
  country: [
    [6, 0.5],
    [9, 1.5],
    [12, 3.5],
    [14, 6.5],
    [17, 22],
  ],
  pass: [
    [6, 0.6],
    [9, 1.7],
    [12, 3.6],
    [14, 6.5],
    [17, 22],
  ],
  main: [
    [6, 0.9],
    [9, 2.2],
    [12, 4.5],
    [14, 8],
    [17, 26],
  ],
} as const satisfies Record<string, Stops>;
/**
 * Drawing order: where roads meet, a main road covers the other classes.
 */
const ROADS = ['gravel', 'country', 'pass', 'main'] as const;
const STREET: Stops = [
  [12, 0.7],
  [14, 3],
  [17, 18],
];
/**
 * Shared by the coast and the lake shores, so that both have the same line.
 */
const SHORE: Stops = [
  [6, 0.5],
  [12, 1.2],
];

/** All layers, from the bottom up. */
export function paints(theme: Theme): readonly Paint[] {
  // Height bands ascend, so each higher band is painted over the lower one around it. The edges of
  // all road classes come before any road surface; drawing each class complete would put edge
  // lines across junctions.
  return [
    ...HEIGHT_BANDS.map(
      (height): Paint => ({
        id: `height ${height}`,
        layer: 'land',
        only: ['height', height],
        colour: theme.heights[height],
      }),
    ),
    {
      id: 'fields',
      layer: 'fields',
      from: 10,
      colour: theme.fields,
      opacity: [
        [10, 0.3],
        [12, 0.8],
      ],
    },
    { id: 'forest', layer: 'forest', colour: theme.forest, opacity: [[6, 0.6]] },
    ...SHADES.map(
      (shade): Paint => ({
        id: `shade ${shade}`,
        layer: 'shade',
        only: ['shade', shade],
        colour: shade < 0 ? theme.shadow : theme.sun,
        // Fades out at close zoom, where the edges of the shading would be visible.
        opacity: [
          [10.5, theme.shade],
          [14, theme.shade / 4],
        ],
      }),
    ),
    { id: 'coast', layer: 'land', only: ['height', 0], colour: theme.shore, width: SHORE },
    {
      id: 'built',
      layer: 'streets',
      colour: theme.built,
      width: [
        [10, 2],
        [12, 8],
        [14, 32],
        [17, 256],
      ],
    },
    {
      id: 'streams',
      layer: 'rivers',
      only: ['width', 1],
      from: 9,
      colour: theme.water,
      width: [
        [9, 0.5],
        [12, 1.3],
        [16, 8],
      ],
    },
    {
      id: 'rivers',
      layer: 'rivers',
      only: ['width', 2],
      colour: theme.water,
      width: [
        [7, 0.5],
        [12, 2.4],
        [16, 16],
      ],
    },
    {
      id: 'broad rivers',
      layer: 'rivers',
      only: ['width', 3],
      colour: theme.water,
      width: [
        [7, 0.9],
        [12, 3.8],
        [16, 26],
      ],
    },
    { id: 'lakes', layer: 'lakes', colour: theme.water },
    { id: 'lake shores', layer: 'lakes', colour: theme.shore, width: SHORE },
    {
      id: 'ferries',
      layer: 'ferries',
      from: 8,
      colour: theme.waterText,
      width: [
        [8, 0.8],
        [13, 1.6],
      ],
      dash: [4, 3],
    },
    { id: 'houses', layer: 'houses', from: 14, colour: theme.houses },
    { id: 'street edges', layer: 'streets', from: 13, colour: theme.streetEdge, width: wider(STREET) },
    { id: 'streets', layer: 'streets', from: 12, colour: theme.street, width: STREET },
    ...ROADS.map(
      (kind): Paint => ({
        id: `${kind} road edges`,
        layer: 'roads',
        only: ['class', kind],
        from: 9,
        colour: theme.roadEdge,
        opacity: [[9, 0.55]],
        width: wider(ROAD_WIDTHS[kind]),
      }),
    ),
    ...ROADS.map(
      (kind): Paint => ({
        id: `${kind} roads`,
        layer: 'roads',
        only: ['class', kind],
        colour: theme.roads[kind],
        width: ROAD_WIDTHS[kind],
        ...(kind === 'gravel' && { dash: [3, 1.5] }),
      }),
    ),
  ];
}

/**
 * The surface drawn on top leaves 0.65 of the edge visible on either side. A street 3 wide at zoom
 * 14 gets an edge line of 4.3.
 */
const wider = (stops: Stops): Stops => stops.map(([zoom, width]) => [zoom, width + 1.3]);

/**
 * Expects stops in ascending order of zoom. For `STREET` at zoom 13 the result is 0.7 + 2.3 * 1 /
 * 2 = 1.85. Below the first stop `Math.max` holds the first value, and beyond the last stop the
 * last value applies.
 */
export function valueAt(stops: Stops, zoom: number): number {
  // An empty list yields 0.
  let [before, value] = stops[0] ?? [0, 0];
  for (const [at, next] of stops.slice(1)) {
    if (zoom < at) return value + ((next - value) * Math.max(0, zoom - before)) / (at - before);
    // The zoom level is at or past this stop, so it becomes the start of the next interval.
    [before, value] = [at, next];
  }
  return value;
}
