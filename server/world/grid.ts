import type { Point } from './geometry';

/** The grid of heights: the corners of square cells, row by row from the south-west. */
export const grid = { cellSize: 250, columns: 528, rows: 448 } as const;

/** The value at a corner of the grid. */
export const at = (values: ArrayLike<number>, place: number): number => values[place] ?? 0;

/** Metres east and north of the grid's south-west corner. */
export type Spot = readonly [x: number, y: number];

const CORNER = { latitude: 42.65, longitude: 13.85 };
const METRES_PER_DEGREE = { latitude: 111_200, longitude: 81_200 };

export const toPoint = ([x, y]: Spot): Point => ({
  latitude: CORNER.latitude + y / METRES_PER_DEGREE.latitude,
  longitude: CORNER.longitude + x / METRES_PER_DEGREE.longitude,
});

export const toSpot = ({ latitude, longitude }: Point): Spot => [
  (longitude - CORNER.longitude) * METRES_PER_DEGREE.longitude,
  (latitude - CORNER.latitude) * METRES_PER_DEGREE.latitude,
];

/** Parses a hand-drawn line such as "14,92 26.5,101": kilometres east and north of the corner. */
export const parseDrawnLine = (text: string): Spot[] =>
  text.split(' ').map((pair) => {
    const [x = 0, y = 0] = pair.split(',').map(Number);
    return [x * 1000, y * 1000];
  });
