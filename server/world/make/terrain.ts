/*
 * Simulates how the island's relief forms on a grid of cells. The ground is first prepared from
 * the drawn shelves and ranges; then each round lifts the land, lets rivers cut into it along the
 * current drainage, and computes the drainage anew from the changed heights. Afterwards the
 * heights are scaled and lowered so that the sea enters the valleys, valley floors are widened,
 * and lakes are filled last. The height array is changed in place throughout, so the order of
 * these steps matters.
 */
import { at, grid, type Spot } from '../grid';
import { distance, isInside, nearestOnLine } from '../lines';
import { fractal } from '../noise';
import { Queue } from '../queue';
import { LAKES, RANGES, SHELVES } from './design';

const ROUNDS = 120;
/** The maximum uplift per iteration, in metres. */
const RISE = 36;
/** The strength of erosion by rivers. */
const EROSION = 0.1;
const CREEP = 0.06;
const HEIGHT_SCALE = 0.46;
/** The uplift of the islet, which has no mountain range. */
const ISLET_RISE = 0.45;
const SEA_LEVEL = 32;

const { cellSize, columns, rows } = grid;
const SIZE = columns * rows;
const CELL_KM = cellSize / 1000;
/**
 * The first four share a side with the cell, the others only a corner.
 */
const NEIGHBOURS = [-1, 1, -columns, columns, -columns - 1, -columns + 1, columns - 1, columns + 1];

export interface Terrain {
  /** Metres above the sea. */
  readonly heights: Float64Array;
  /** How many square kilometres drain through each cell. */
  readonly drained: Float64Array;
  /** The next cell downstream; the cell itself in the sea. */
  readonly next: Int32Array;
  /** The lake that covers a cell, counted from 1. */
  readonly lakes: Uint8Array;
}

/** Simulates uplift and erosion, and then floods the lowest areas. */
export function makeTerrain(): Terrain {
  const { heights, rise, hardness, sea } = prepareGround();
  let flow = drain(heights, sea);
  for (let round = 0; round < ROUNDS; round++) {
    // From the sea upwards, so the cell downstream already has its new height when this one is
    // cut.
    for (const cell of flow.order) {
      const next = at(flow.next, cell);
      if (next === cell) continue;
      const cut =
        (EROSION * at(hardness, cell) * at(flow.drained, cell) ** 0.45) / (step(cell, next) * CELL_KM);
      const raised = at(heights, cell) + RISE * at(rise, cell);
      const below = Math.max(0, at(heights, next));
      // A mean of the raised ground and the cell below, weighted by `cut`, so a river can't cut
      // deeper than where it flows to. With 50 raised, 20 below and a cut of 2: (50 + 2 * 20) / 3
      // = 30.
      heights[cell] = raised > below ? (raised + cut * below) / (1 + cut) : raised;
    }
    if (round % 2 === 0) smooth(heights, CREEP, sea);
    flow = drain(heights, sea);
  }
  for (let cell = 0; cell < SIZE; cell++) {
    // Land at 100 ends up at 100 * 0.46 - 32 = 14 metres, while land below about 69.6 is drowned.
    // `sea` doesn't mark such drowned cells, and they keep their way downstream.
    heights[cell] = at(heights, cell) * (sea[cell] ? 0.2 : HEIGHT_SCALE) - SEA_LEVEL;
  }
  widenValleys(heights, flow.drained, sea);
  // Lakes come after widening, whose smoothing would tilt their level surface. The drainage still
  // dates from before the widening.
  return { heights, drained: flow.drained, next: flow.next, lakes: fillLakes(heights, flow) };
}

function prepareGround() {
  const heights = new Float64Array(SIZE);
  const rise = new Float64Array(SIZE);
  const hardness = new Float64Array(SIZE);
  const sea = new Uint8Array(SIZE);
  for (let cell = 0; cell < SIZE; cell++) {
    const x = (cell % columns) * CELL_KM;
    const y = Math.floor(cell / columns) * CELL_KM;
    // Distorts the position, since shelves and ranges are drawn with straight lines.
    const moved: Spot = [
      1000 * (x + 6 * fractal(x / 16, y / 16, 1, 5)),
      1000 * (y + 6 * fractal(x / 16, y / 16, 11, 5)),
    ];
    const shelf = SHELVES.findIndex((outline) => isInside(moved, outline));
    // The first spot is repeated to close the outline, as `distanceTo` measures to an open line.
    const edge =
      Math.min(...SHELVES.map((shelf) => distanceTo(moved, [...shelf, ...shelf.slice(0, 1)]))) / 1000;
    if (shelf === -1) {
      sea[cell] = 1;
      heights[cell] = -12 * edge;
      continue;
    }
    const massif = fractal(x / 14, y / 14, 21, 3);
    let rising = 0.1 + 0.12 * massif;
    for (const { line, rise: most, width } of RANGES) {
      // Falls off as a bell curve: at a distance of `width`, about 37 % of the rise is left.
      const near = Math.exp(-((distanceTo(moved, line) / 1000 / width) ** 2));
      rising = Math.max(rising, 0) + most * near * (1 + 0.9 * massif);
    }
    // Uplift grows from a quarter at the edge of the shelf to its full value 4.5 km inland, which
    // keeps coasts low.
    rise[cell] = Math.max(0.02, shelf === 0 ? rising : ISLET_RISE) * Math.min(1, 0.25 + edge / 6);
    // Between about 0.45 and 2.2. It multiplies the cut of the rivers, so a higher value erodes
    // faster.
    hardness[cell] = Math.exp(0.8 * fractal(x / 9, y / 9, 31, 3));
    heights[cell] = 30 + 30 * fractal(x / 5, y / 5, 41, 5);
  }
  return { heights, rise, hardness, sea };
}

interface Flow {
  readonly next: Int32Array;
  readonly drained: Float64Array;
  /** All cells, sorted from the sea upwards. */
  readonly order: Int32Array;
}

/** Finds the way of the water from each cell to the sea. Hollows overflow at their lowest edge. */
function drain(heights: Float64Array, sea: Uint8Array): Flow {
  const next = new Int32Array(SIZE);
  const order = new Int32Array(SIZE);
  const level = new Float64Array(SIZE);
  // Sea cells count as seen from the start, so that they keep pointing to themselves.
  const seen = sea.slice();
  const queue = new Queue();
  let count = 0;
  for (let cell = 0; cell < SIZE; cell++) {
    if (!sea[cell]) continue;
    next[cell] = cell;
    if (neighbours(cell).some((other) => !sea[other])) queue.add(cell, 0);
    else order[count++] = cell;
  }
  while (queue.size > 0) {
    const cell = queue.pop();
    order[count++] = cell;
    for (const other of neighbours(cell)) {
      if (seen[other]) continue;
      seen[other] = 1;
      next[other] = cell;
      // In a hollow the water stands at least as high as the cell it leaves through. Ground at 5
      // behind an edge at 8 gets a level of 8.00001; the tiny addition keeps even flat water
      // flowing towards the outlet.
      level[other] = Math.max(at(heights, other), at(level, cell) + 1e-5);
      queue.add(other, at(level, other));
    }
  }
  const drained = new Float64Array(SIZE).fill(CELL_KM ** 2);
  // From the highest cell down, so a cell's total is complete before it is passed on.
  for (let index = count - 1; index >= 0; index--) {
    const cell = at(order, index);
    if (sea[cell]) continue;
    // Cells above the water of a hollow take the steepest way down. Those beneath it keep the way
    // found by flooding, since their own slope would lead back into the hollow.
    if (level[cell] === heights[cell]) next[cell] = steepest(cell, level) ?? at(next, cell);
    const below = at(next, cell);
    drained[below] = at(drained, below) + at(drained, cell);
  }
  return { next, drained, order };
}

function steepest(cell: number, level: Float64Array): number | undefined {
  let best: number | undefined;
  let most = 0;
  for (const other of neighbours(cell)) {
    const slope = (at(level, cell) - at(level, other)) / step(cell, other);
    if (slope > most) [best, most] = [other, slope];
  }
  return best;
}

/** Large rivers have flat valley floors, with room for towns and roads. */
function widenValleys(heights: Float64Array, drained: Float64Array, sea: Uint8Array): void {
  // River beds are read from this copy; otherwise one valley would lower the beds of the next,
  // depending on the order of cells.
  const before = heights.slice();
  for (let cell = 0; cell < SIZE; cell++) {
    const area = at(drained, cell);
    const bed = at(before, cell);
    if (sea[cell] || area < 3 || bed < -30) continue;
    const column = cell % columns;
    const row = Math.floor(cell / columns);
    const waves = fractal((column * cellSize) / 3000, (row * cellSize) / 3000, 51, 2);
    // Without waves, 100 square kilometres give 130 * 100 ** 0.36, or about 680 metres to each
    // side.
    const width = 130 * area ** 0.36 * (1 + 0.4 * waves);
    const reach = Math.ceil((width + 700) / cellSize);
    for (let dy = -reach; dy <= reach; dy++) {
      for (let dx = -reach; dx <= reach; dx++) {
        if (column + dx < 0 || column + dx >= columns || row + dy < 0 || row + dy >= rows) continue;
        const away = Math.hypot(dx, dy) * cellSize;
        const other = cell + dy * columns + dx;
        // The floor rises 12 metres per kilometre, and much more steeply beyond `width`. Taking
        // the minimum means that ground is only ever lowered, and where valleys overlap the lower
        // one wins.
        heights[other] = Math.min(at(heights, other), bed + 0.012 * away + 0.3 * Math.max(0, away - width));
      }
    }
  }
  smooth(heights, 0.12);
  smooth(heights, 0.12);
}

function fillLakes(heights: Float64Array, { next, drained, order }: Flow): Uint8Array {
  const lakes = new Uint8Array(SIZE);
  for (const [index, { where, depth }] of LAKES.entries()) {
    const outlet = nearestRiver(where, drained);
    const level = at(heights, outlet);
    const upstream = new Uint8Array(SIZE);
    upstream[outlet] = 1;
    for (const cell of order) {
      // Works in one pass because `order` puts the cell downstream first, so its mark is already
      // set.
      if (next[cell] !== cell && upstream[at(next, cell)]) upstream[cell] = 1;
      if (!upstream[cell] || at(heights, cell) >= level + depth) continue;
      lakes[cell] = index + 1;
      // Levels the ground to the outlet: with a level of 100 and a depth of 26, a cell upstream at
      // 120 becomes 100, and one at 130 stays dry.
      heights[cell] = level;
    }
  }
  return lakes;
}

function nearestRiver([x, y]: Spot, drained: Float64Array): number {
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let cell = 0; cell < SIZE; cell++) {
    if (at(drained, cell) < 8) continue;
    const away = Math.hypot((cell % columns) * cellSize - x, Math.floor(cell / columns) * cellSize - y);
    if (away < least) [best, least] = [cell, away];
  }
  return best;
}

function smooth(heights: Float64Array, share: number, fixed?: Uint8Array): void {
  // Without the copy, cells would mix with neighbours that are already smoothed. A share of 0.06
  // leaves a cell 76 % of its own height.
  const before = heights.slice();
  for (let cell = columns; cell < SIZE - columns; cell++) {
    if (fixed?.[cell]) continue;
    const around =
      at(before, cell - 1) + at(before, cell + 1) + at(before, cell - columns) + at(before, cell + columns);
    heights[cell] = at(before, cell) + share * (around - 4 * at(before, cell));
  }
}

function neighbours(cell: number): number[] {
  const column = cell % columns;
  return NEIGHBOURS.map((step) => cell + step).filter(
    (other) => other >= 0 && other < SIZE && Math.abs((other % columns) - column) <= 1,
  );
}

/** The distance between neighbouring cells, in cells. */
const step = (a: number, b: number) =>
  Math.abs(a - b) === 1 || Math.abs(a - b) === columns ? 1 : Math.SQRT2;

function distanceTo(spot: Spot, line: readonly Spot[]): number {
  // The first spot has no predecessor and is paired with itself, which `nearestOnLine` treats as a
  // single point.
  return Math.min(...line.map((to, index) => distance(spot, nearestOnLine(spot, line[index - 1] ?? to, to))));
}
