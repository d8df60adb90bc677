import { at, grid, type Spot } from './grid';

const { cell, columns } = grid;

/**
 * The contours around cells with a value of at least `level`: counterclockwise, and clockwise around holes. Values at
 * the edge of the grid must be below `level`.
 */
export function contours(values: ArrayLike<number>, level: number): Spot[][] {
  const next = new Map<number, number>();
  const inside = new Uint8Array(values.length);
  for (let place = 0; place < inside.length; place++) inside[place] = (values[place] ?? 0) >= level ? 1 : 0;
  for (let place = 0; place < inside.length - columns - 1; place++) {
    const corners =
      at(inside, place) +
      at(inside, place + 1) +
      at(inside, place + columns) +
      at(inside, place + columns + 1);
    if (corners % 4 !== 0) joinCrossings(place, inside, next);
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
function joinCrossings(place: number, inside: Uint8Array, next: Map<number, number>): void {
  const corners = [place, place + 1, place + columns + 1, place + columns].map((corner) => inside[corner]);
  const sides = [2 * place, 2 * (place + 1) + 1, 2 * (place + columns), 2 * place + 1];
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
  return [column * cell, row * cell];
}
