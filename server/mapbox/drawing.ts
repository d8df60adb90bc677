import { HEIGHT_BANDS, type LayerName, SHADES } from './layers';
import type { Theme } from './themes';

/** A value for some zoom levels; between them it changes evenly. */
export type Stops = readonly (readonly [zoom: number, value: number])[];

/** One step of drawing the map: the style for map views and the static images are both made from these. */
export interface Paint {
  readonly id: string;
  readonly layer: LayerName;
  /** Draws only the features with this value. */
  readonly only?: readonly [property: string, value: string | number];
  readonly from?: number;
  readonly colour: string;
  readonly opacity?: number;
  /** Draws lines of this width in place of filled areas. */
  readonly width?: Stops;
  readonly dash?: readonly [number, number];
}

const ROAD_WIDTHS = {
  main: [
    [6, 0.9],
    [9, 2.2],
    [12, 4.5],
    [14, 8],
    [17, 26],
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
  gravel: [
    [9, 0.8],
    [12, 1.8],
    [14, 4],
    [17, 14],
  ],
} as const satisfies Record<string, Stops>;
const STREET_WIDTH: Stops = [
  [12, 0.7],
  [14, 3],
  [17, 18],
];

const wider = (stops: Stops, by: number): Stops => stops.map(([zoom, width]) => [zoom, width + by]);

/** From the ground up. */
export function paints(theme: Theme): readonly Paint[] {
  const order = ['gravel', 'country', 'pass', 'main'] as const;
  return [
    ...HEIGHT_BANDS.map(
      (height): Paint => ({
        id: `height ${height}`,
        layer: 'land',
        only: ['height', height],
        colour: theme.heights[height],
      }),
    ),
    { id: 'forest', layer: 'forest', colour: theme.forest, opacity: 0.6 },
    ...SHADES.map(
      (shade): Paint => ({
        id: `shade ${shade}`,
        layer: 'shade',
        only: ['shade', shade],
        colour: shade < 0 ? theme.shadow : theme.sun,
        opacity: theme.shade,
      }),
    ),
    {
      id: 'coast',
      layer: 'land',
      only: ['height', 0],
      colour: theme.shore,
      width: [
        [6, 0.5],
        [12, 1.2],
      ],
    },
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
      id: 'river 1',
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
      id: 'river 2',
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
      id: 'river 3',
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
    {
      id: 'lake shores',
      layer: 'lakes',
      colour: theme.shore,
      width: [
        [6, 0.5],
        [12, 1.2],
      ],
    },
    {
      id: 'street edges',
      layer: 'streets',
      from: 13,
      colour: theme.streetEdge,
      width: wider(STREET_WIDTH, 1.4),
    },
    { id: 'streets', layer: 'streets', from: 12, colour: theme.street, width: STREET_WIDTH },
    ...order.map(
      (kind): Paint => ({
        id: `${kind} road edges`,
        layer: 'roads',
        only: ['class', kind],
        from: 9,
        colour: theme.roadEdge,
        opacity: 0.55,
        width: wider(ROAD_WIDTHS[kind], 1.3),
      }),
    ),
    ...order.map(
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

export function valueAt(stops: Stops, zoom: number): number {
  const [first, ...rest] = stops;
  let [fromZoom, from] = first ?? [0, 0];
  for (const [toZoom, to] of rest) {
    if (zoom <= toZoom) return from + ((to - from) * Math.max(0, zoom - fromZoom)) / (toZoom - fromZoom);
    [fromZoom, from] = [toZoom, to];
  }
  return from;
}
