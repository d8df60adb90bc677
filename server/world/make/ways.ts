import { at, grid, type Spot } from '../grid';
import { direction, distance } from '../lines';
import { fractal } from '../noise';
import { Queue } from '../queue';
import type { RoadClass } from '../roads';

/** The resolution of the grid for roads, in metres. */
const STEP = 50;
/** The maximum length of one road segment, in steps. */
const REACH = 4;
/** The cost of a metre on an existing road, relative to a new one. Pass roads and tracks avoid existing roads. */
const USE: Readonly<Record<RoadClass, number>> = { main: 0.65, country: 0.65, pass: 1.5, gravel: 1.5 };
/** The cost factor for building next to a road instead of joining it. */
const BESIDE = 5;
/** The cost of a turn of one radian, in metres of road, and the sharpest turn: a hairpin takes two or three. */
const TURN = 20;
const SHARPEST = 1.3;

/** The cost of building on a hillside: roads stay in the valley until they have to climb. */
const HILLSIDE = 6;

/** The steepest gradient without extra cost. */
const GRADES: Readonly<Record<RoadClass, number>> = { main: 0.06, country: 0.08, pass: 0.072, gravel: 0.11 };

const columns = Math.floor(((grid.columns - 1) * grid.cellSize) / STEP);
const rows = Math.floor(((grid.rows - 1) * grid.cellSize) / STEP);
const SIZE = columns * rows;

interface Stretch {
  readonly dx: number;
  readonly dy: number;
  readonly metres: number;
  readonly heading: number;
}

const STRETCHES: readonly Stretch[] = Array.from({ length: (2 * REACH + 1) ** 2 }, (_, index) => {
  const dx = (index % (2 * REACH + 1)) - REACH;
  const dy = Math.floor(index / (2 * REACH + 1)) - REACH;
  return { dx, dy, metres: Math.hypot(dx, dy) * STEP, heading: Math.atan2(dy, dx) };
}).filter(({ dx, dy }) => divisor(Math.abs(dx), Math.abs(dy)) === 1);

/** Every place within a few steps. */
const AROUND = Array.from(
  { length: 225 },
  (_, index) => ((index % 15) - 7) * columns + Math.floor(index / 15) - 7,
);

/** Finds where roads would be built: along valleys, and in hairpins where the ground is steep. */
export class Ways {
  private readonly heights = new Float32Array(SIZE);
  /** How hard it is to build here: roads climb in hairpins where the ground is firm, and avoid loose rock. */
  private readonly rock = new Float32Array(SIZE);
  private readonly wet = new Uint8Array(SIZE);
  private readonly beside = new Uint8Array(SIZE);
  private readonly built = new Map<number, Set<number>>();

  constructor(heightAt: (spot: Spot) => number, isWater: (spot: Spot) => boolean) {
    for (let cell = 0; cell < SIZE; cell++) {
      const [x, y] = spotOf(cell);
      this.heights[cell] = heightAt([x, y]);
      this.rock[cell] = 5 ** (2 * fractal(x / 1300, y / 1300, 101, 2));
      if (!isWater(spotOf(cell))) continue;
      // The neighbouring cells as well, so that bends stay off the shore.
      for (const shore of [0, 2, -2, 2 * columns, -2 * columns]) this.wet[cell + shore] = 1;
    }
  }

  /** Builds a road through `stops` and returns its new sections; where it follows an older road there are none. */
  build(stops: readonly Spot[], kind: RoadClass): Spot[][] {
    const cells = stops.map((stop) => this.cellAt(stop));
    const sections: Spot[][] = [];
    let section: Spot[] | undefined;
    for (const [index, cell] of cells.entries()) {
      const way = this.find(cells[index - 1] ?? cell, cell, kind);
      for (const [from, to] of way) {
        if (this.built.get(from)?.has(to)) {
          section = undefined;
          continue;
        }
        // A new section begins where the road leaves an older one, and ends where it meets one.
        if (!section || this.isJunction(from)) {
          section = [spotOf(from)];
          sections.push(section);
        }
        section.push(spotOf(to));
      }
      for (const [from, to] of way) {
        this.built.set(from, (this.built.get(from) ?? new Set()).add(to));
        this.built.set(to, (this.built.get(to) ?? new Set()).add(from));
        for (const step of AROUND) this.beside[to + step] = 1;
      }
    }
    return sections;
  }

  private cellAt([x, y]: Spot): number {
    const cell = Math.round(y / STEP) * columns + Math.round(x / STEP);
    if (this.wet[cell]) throw new Error(`There is water at ${x}, ${y}`);
    return cell;
  }

  /** Whether other roads pass here than the one that is being built. */
  private isJunction(cell: number): boolean {
    return (this.built.get(cell)?.size ?? 0) > 1;
  }

  private rise(from: number, to: number): number {
    return at(this.heights, to) - at(this.heights, from);
  }

  /** The cheapest route (A*), as pairs of cells. */
  private find(start: number, end: number, kind: RoadClass): [number, number][] {
    const costs = new Float64Array(SIZE).fill(Number.POSITIVE_INFINITY);
    const before = new Int32Array(SIZE).fill(-1);
    const headings = new Float64Array(SIZE);
    const done = new Uint8Array(SIZE);
    const queue = new Queue();
    const [endX, endY] = spotOf(end);
    const remainingCost = (cell: number) => {
      const [x, y] = spotOf(cell);
      return Math.hypot(x - endX, y - endY) * Math.min(1, USE[kind]);
    };
    const visit = (from: number, to: number, heading: number, cost: number) => {
      if (done[to]) return;
      const turn = from === start ? 0 : Math.abs(Math.atan2(...sides(heading - at(headings, from))));
      if (turn > SHARPEST) return;
      const total = at(costs, from) + cost + TURN * turn * turn;
      if (total >= at(costs, to)) return;
      costs[to] = total;
      before[to] = from;
      headings[to] = heading;
      queue.add(to, total + remainingCost(to));
    };
    costs[start] = 0;
    queue.add(start, remainingCost(start));
    while (queue.size > 0) {
      const cell = queue.pop();
      if (cell === end) return trace(before, start, end);
      if (done[cell]) continue;
      done[cell] = 1;
      for (const other of this.built.get(cell) ?? []) {
        const [from, to] = [spotOf(cell), spotOf(other)];
        visit(cell, other, direction(from, to), distance(from, to) * USE[kind]);
      }
      for (const { dx, dy, metres, heading } of STRETCHES) {
        const other = cell + dy * columns + dx;
        const middle = cell + Math.trunc(dy / 2) * columns + Math.trunc(dx / 2);
        if (this.wet[other] || this.wet[middle]) continue;
        const climb = Math.abs(this.rise(cell, other)) / metres / GRADES[kind];
        if (climb > 2.5) continue;
        const slope =
          Math.hypot(this.rise(other - 1, other + 1), this.rise(other - columns, other + columns)) /
          (2 * STEP);
        const costPerMetre =
          1 + 1.2 * climb ** 2 + 60 * Math.max(0, climb - 1) + HILLSIDE * slope * at(this.rock, other);
        visit(cell, other, heading, metres * (costPerMetre + (this.beside[other] ? BESIDE : 0)));
      }
    }
    throw new Error(`There is no way from ${spotOf(start)} to ${spotOf(end)}`);
  }
}

const spotOf = (cell: number): Spot => [(cell % columns) * STEP, Math.floor(cell / columns) * STEP];

const sides = (angle: number): [number, number] => [Math.sin(angle), Math.cos(angle)];

function trace(before: Int32Array, start: number, end: number): [number, number][] {
  const way: [number, number][] = [];
  for (let cell = end; cell !== start; cell = at(before, cell)) way.push([at(before, cell), cell]);
  return way.reverse();
}

function divisor(a: number, b: number): number {
  return b === 0 ? a : divisor(b, a % b);
}
