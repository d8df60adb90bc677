import { at, grid, type Spot } from './grid';

const { cellSize, columns } = grid;

/**
 * The contours around cells with a value of at least `level`: counterclockwise, and clockwise around holes. Values at
 * the edge of the grid must be below `level`.
 */
export function contours(values: ArrayLike<number>, level: number): Spot[][] {
  const next = new Map<number, number>();
  const inside = new Uint8Array(values.length);
  for (let index = 0; index < inside.length; index++) inside[index] = (values[index] ?? 0) >= level ? 1 : 0;
  for (let index = 0; index < inside.length - columns - 1; index++) {
    const corners =
      at(inside, index) +
      at(inside, index + 1) +
      at(inside, index + columns) +
      at(inside, index + columns + 1);
    if (corners % 4 !== 0) joinCrossings(index, inside, next);
  }
  const outlines: Spot[][] = [];
  for (const start of next.keys()) {
    const outline: Spot[] = [];
    for (let side: number | undefined = start; side !== undefined; ) {
      outline.push(crossing(side, values, level));
      const following = next.get(side);
      next.delete(side);
      side = following === start ? undefined : following;
    }
    outlines.push(outline);
  }
  return outlines;
}

/**
 * Walks around a cell from its south-west corner: a contour enters where the walk leaves the area above `level`, and
 * exits where the walk next enters that area.
 */
function joinCrossings(index: number, inside: Uint8Array, next: Map<number, number>): void {
  const corners = [index, index + 1, index + columns + 1, index + columns].map((corner) => inside[corner]);
  const sides = [2 * index, 2 * (index + 1) + 1, 2 * (index + columns), 2 * index + 1];
  for (let from = 0; from < 4; from++) {
    if (!corners[from] || corners[(from + 1) % 4]) continue;
    let to = from + 1;
    while (!corners[(to + 1) % 4]) to++;
    next.set(sides[from] ?? 0, sides[to % 4] ?? 0);
  }
}

/** A side's number is twice that of the corner where it starts, plus one if it runs north. */
function crossing(side: number, values: ArrayLike<number>, level: number): Spot {
  const start = side >> 1;
  const isNorth = side % 2 === 1;
  const from = values[start] ?? 0;
  const to = values[start + (isNorth ? columns : 1)] ?? 0;
  const share = (level - from) / (to - from);
  const column = (start % columns) + (isNorth ? 0 : share);
  const row = Math.floor(start / columns) + (isNorth ? share : 0);
  return [column * cellSize, row * cellSize];
}
