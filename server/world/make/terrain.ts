import { grid, type Spot } from '../grid';
import { fractal } from '../noise';
import { Queue } from '../queue';

/** Kilometres from the grid's south-west corner. */
type Outline = readonly (readonly [x: number, y: number])[];

/** Where the sea floor ends and land may rise. The coast comes about when the sea fills the valleys near the edge. */
const SHELVES: readonly Outline[] = [
  [
    [14, 92],
    [26, 101],
    [40, 98],
    [54, 103],
    [68, 100],
    [84, 102],
    [98, 94],
    [114, 88],
    [122, 74],
    [116, 62],
    [123, 48],
    [118, 32],
    [122, 18],
    [110, 11],
    [94, 15],
    [80, 24],
    [68, 20],
    [56, 14],
    [50, 20],
    [53, 32],
    [48, 39],
    [39, 34],
    [32, 22],
    [20, 16],
    [10, 24],
    [15, 40],
    [9, 56],
    [17, 68],
    [11, 80],
  ],
  [
    [32, 27],
    [35, 31],
    [39, 32],
    [42, 29],
    [42, 24],
    [38, 21],
    [34, 23],
  ],
];

/** Along these lines the ground rises most: how fast, and how far to each side in kilometres. */
const RANGES: readonly { line: Outline; rise: number; width: number }[] = [
  {
    line: [
      [24, 80],
      [36, 78],
      [48, 82],
      [61, 78],
      [74, 80],
      [88, 74],
      [100, 76],
    ],
    rise: 1,
    width: 9,
  },
  {
    line: [
      [74, 80],
      [78, 66],
      [90, 54],
    ],
    rise: 0.6,
    width: 7,
  },
  {
    line: [
      [90, 54],
      [102, 42],
      [110, 26],
    ],
    rise: 0.55,
    width: 8,
  },
  {
    line: [
      [24, 66],
      [22, 50],
      [24, 32],
    ],
    rise: 0.28,
    width: 7,
  },
  {
    line: [
      [64, 32],
      [76, 36],
      [90, 36],
    ],
    rise: 0.22,
    width: 7,
  },
];
const ISLET_RISE = 0.45;

/** Lakes lie where a river passes `at` (in kilometres) and fill its valley `depth` metres up. */
const LAKES = [
  { at: [35, 57], depth: 26 },
  { at: [81, 47], depth: 45 },
  { at: [86, 66], depth: 75 },
  { at: [93, 33], depth: 20 },
  { at: [61, 60], depth: 40 },
  { at: [86, 82], depth: 70 },
  { at: [74, 73], depth: 60 },
] as const;

const STEPS = 120;
const RISE_PER_STEP = 36;
/** How deep rivers cut into the ground. */
const EROSION = 0.1;
const CREEP = 0.06;
const HEIGHT_SCALE = 0.46;
const SEA_LEVEL = 32;

const { cell, columns, rows } = grid;
const SIZE = columns * rows;
const CELL_KM = cell / 1000;
const NEIGHBOURS = [-1, 1, -columns, columns, -columns - 1, -columns + 1, columns - 1, columns + 1];

export interface Terrain {
  /** Metres above the sea. */
  readonly heights: Float64Array;
  /** How many square kilometres drain through each cell. */
  readonly drained: Float64Array;
  /** The cell into which each one drains: itself in the sea. */
  readonly next: Int32Array;
  /** The lake that covers a cell, counted from 1. */
  readonly lakes: Uint8Array;
}

/** Lets the ground rise while rivers wear it down, then lets the sea in. */
export function makeTerrain(): Terrain {
  const { heights, rise, hardness, sea } = layGround();
  let flow = drain(heights, sea);
  for (let step = 0; step < STEPS; step++) {
    for (const place of flow.order) {
      const next = flow.next[place]!;
      if (next === place) continue;
      const cut =
        (EROSION * hardness[place]! * flow.drained[place]! ** 0.45) / (distance(place, next) * CELL_KM);
      const raised = heights[place]! + RISE_PER_STEP * rise[place]!;
      const below = Math.max(0, heights[next]!);
      heights[place] = raised > below ? (raised + cut * below) / (1 + cut) : raised;
    }
    if (step % 2 === 0) soften(heights, CREEP, sea);
    flow = drain(heights, sea);
  }
  for (let place = 0; place < SIZE; place++) {
    heights[place] = heights[place]! * (sea[place] ? 0.2 : HEIGHT_SCALE) - SEA_LEVEL;
  }
  widenValleys(heights, flow.drained, sea);
  return { heights, drained: flow.drained, next: flow.next, lakes: fillLakes(heights, flow) };
}

function layGround() {
  const heights = new Float64Array(SIZE);
  const rise = new Float64Array(SIZE);
  const hardness = new Float64Array(SIZE);
  const sea = new Uint8Array(SIZE);
  for (let place = 0; place < SIZE; place++) {
    const x = (place % columns) * CELL_KM;
    const y = Math.floor(place / columns) * CELL_KM;
    // Outlines and ranges are drawn with a ruler; the place is moved a little so that they come out crooked.
    const moved = [x + 6 * fractal(x / 16, y / 16, 1, 5), y + 6 * fractal(x / 16, y / 16, 11, 5)] as const;
    const shelf = SHELVES.findIndex((outline) => isInside(moved, outline));
    const edge = Math.min(...SHELVES.map((outline) => distanceToLine(moved, [...outline, outline[0]!])));
    if (shelf === -1) {
      sea[place] = 1;
      heights[place] = -12 * edge;
      continue;
    }
    const massif = fractal(x / 14, y / 14, 21, 3);
    let rising = 0.1 + 0.12 * massif;
    for (const { line, rise: most, width } of RANGES) {
      const near = Math.exp(-((distanceToLine(moved, line) / width) ** 2));
      rising = Math.max(rising, 0) + most * near * (1 + 0.9 * massif);
    }
    rise[place] = Math.max(0.02, shelf === 0 ? rising : ISLET_RISE) * Math.min(1, 0.25 + edge / 6);
    hardness[place] = Math.exp(0.8 * fractal(x / 9, y / 9, 31, 3));
    heights[place] = 30 + 30 * fractal(x / 5, y / 5, 41, 5);
  }
  return { heights, rise, hardness, sea };
}

interface Flow {
  readonly next: Int32Array;
  readonly drained: Float64Array;
  /** All cells from the sea upwards. */
  readonly order: Int32Array;
}

/** Finds the way to the sea from every cell; hollows overflow at their lowest edge. */
function drain(heights: Float64Array, sea: Uint8Array): Flow {
  const next = new Int32Array(SIZE);
  const order = new Int32Array(SIZE);
  const level = new Float64Array(SIZE);
  const seen = sea.slice();
  const queue = new Queue();
  let count = 0;
  for (let place = 0; place < SIZE; place++) {
    if (!sea[place]) continue;
    next[place] = place;
    if (neighbours(place).some((other) => !sea[other])) queue.add(place, 0);
    else order[count++] = place;
  }
  while (queue.size > 0) {
    const place = queue.take();
    order[count++] = place;
    for (const other of neighbours(place)) {
      if (seen[other]) continue;
      seen[other] = 1;
      next[other] = place;
      level[other] = Math.max(heights[other]!, level[place]! + 1e-5);
      queue.add(other, level[other]!);
    }
  }
  const drained = new Float64Array(SIZE).fill(CELL_KM ** 2);
  for (let index = count - 1; index >= 0; index--) {
    const place = order[index]!;
    if (sea[place]) continue;
    if (level[place] === heights[place]) next[place] = steepest(place, level) ?? next[place]!;
    drained[next[place]!]! += drained[place]!;
  }
  return { next, drained, order };
}

function steepest(place: number, level: Float64Array): number | undefined {
  let best: number | undefined;
  let most = 0;
  for (const other of neighbours(place)) {
    const slope = (level[place]! - level[other]!) / distance(place, other);
    if (slope > most) [best, most] = [other, slope];
  }
  return best;
}

/** Large rivers have flat valley floors, with room for towns and roads. */
function widenValleys(heights: Float64Array, drained: Float64Array, sea: Uint8Array): void {
  const before = heights.slice();
  for (let place = 0; place < SIZE; place++) {
    const area = drained[place]!;
    const bed = before[place]!;
    if (sea[place] || area < 3 || bed < -30) continue;
    const column = place % columns;
    const row = Math.floor(place / columns);
    const waves = fractal((column * cell) / 3000, (row * cell) / 3000, 51, 2);
    const width = 130 * area ** 0.36 * (1 + 0.4 * waves);
    const reach = Math.ceil((width + 700) / cell);
    for (let dy = -reach; dy <= reach; dy++) {
      for (let dx = -reach; dx <= reach; dx++) {
        if (column + dx < 0 || column + dx >= columns || row + dy < 0 || row + dy >= rows) continue;
        const away = Math.hypot(dx, dy) * cell;
        const other = place + dy * columns + dx;
        heights[other] = Math.min(heights[other]!, bed + 0.012 * away + 0.3 * Math.max(0, away - width));
      }
    }
  }
  soften(heights, 0.12);
  soften(heights, 0.12);
}

function fillLakes(heights: Float64Array, { next, drained, order }: Flow): Uint8Array {
  const lakes = new Uint8Array(SIZE);
  for (const [index, { at, depth }] of LAKES.entries()) {
    const outlet = nearestRiver([at[0] * 1000, at[1] * 1000], drained);
    const level = heights[outlet]!;
    const upstream = new Uint8Array(SIZE);
    upstream[outlet] = 1;
    for (const place of order) {
      if (next[place] !== place && upstream[next[place]!]) upstream[place] = 1;
      if (!upstream[place] || heights[place]! >= level + depth) continue;
      lakes[place] = index + 1;
      heights[place] = level;
    }
  }
  return lakes;
}

function nearestRiver([x, y]: Spot, drained: Float64Array): number {
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let place = 0; place < SIZE; place++) {
    if (drained[place]! < 8) continue;
    const away = Math.hypot((place % columns) * cell - x, Math.floor(place / columns) * cell - y);
    if (away < least) [best, least] = [place, away];
  }
  return best;
}

function soften(heights: Float64Array, share: number, fixed?: Uint8Array): void {
  const before = heights.slice();
  for (let place = columns; place < SIZE - columns; place++) {
    if (fixed?.[place]) continue;
    const around =
      before[place - 1]! + before[place + 1]! + before[place - columns]! + before[place + columns]!;
    heights[place] = before[place]! + share * (around - 4 * before[place]!);
  }
}

function neighbours(place: number): number[] {
  const column = place % columns;
  return NEIGHBOURS.map((step) => place + step).filter(
    (other) => other >= 0 && other < SIZE && Math.abs((other % columns) - column) <= 1,
  );
}

/** Between neighbouring cells, in cells. */
const distance = (a: number, b: number) =>
  Math.abs(a - b) === 1 || Math.abs(a - b) === columns ? 1 : Math.SQRT2;

function isInside([x, y]: Spot, outline: Outline): boolean {
  let inside = false;
  for (const [index, [ax, ay]] of outline.entries()) {
    const [bx, by] = outline.at(index - 1)!;
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside;
  }
  return inside;
}

function distanceToLine([x, y]: Spot, line: Outline): number {
  let least = Number.POSITIVE_INFINITY;
  for (let index = 1; index < line.length; index++) {
    const [ax, ay] = line[index - 1]!;
    const [bx, by] = line[index]!;
    const along = ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2);
    const share = Math.max(0, Math.min(1, along));
    least = Math.min(least, Math.hypot(x - ax - share * (bx - ax), y - ay - share * (by - ay)));
  }
  return least;
}
