/*
 * Turns the simulated drainage into lines to draw. Cells that drain enough land become river
 * cells, each linked to its main tributary; their spots are smoothed, and the links are then
 * followed upstream from every mouth, with a new section at each change of width. Lake shores are
 * found separately, as contours around the blurred lake cells.
 */
import { contours } from '../contours';
import { curve } from '../curve';
import { at, grid, type Spot } from '../grid';
import { simplify } from '../simplify';
import type { River } from '../waters';
import type { Terrain } from './terrain';

const { cellSize, columns } = grid;

/** A river begins where this many square kilometres drain into one cell. */
const SOURCE = 5;
/** It is drawn wider from these areas on. */
const WIDER = [25, 100];

export function rivers({ drained, next, heights }: Terrain): River[] {
  const isRiver = (cell: number) => at(drained, cell) >= SOURCE && at(heights, cell) > -1.5;
  const cells = Array.from(drained.keys()).filter(isRiver);
  const above = new Map<number, number>();
  for (const cell of cells) {
    const below = at(next, cell);
    const rival = above.get(below);
    // Of several tributaries, the one that drains most continues the river; on a tie the first
    // stays. Sea cells lead to themselves and are no tributaries.
    if (below !== cell && (rival === undefined || at(drained, rival) < at(drained, cell)))
      above.set(below, cell);
  }
  const spots = smoothCourses(cells, next, above);
  const spotAt = (cell: number) => spots.get(cell) ?? spotOf(cell);

  // Rivers are traced from their mouth, in the sea or a larger river, up to their source.
  const mouths = cells.filter((cell) => above.get(at(next, cell)) !== cell || !isRiver(at(next, cell)));
  return mouths.flatMap((mouth) => {
    const sections: River[] = [];
    // Starting one cell below the mouth makes a tributary touch the river it flows into.
    let line = [spotAt(at(next, mouth))];
    for (let cell: number | undefined = mouth; cell !== undefined; cell = above.get(cell)) {
      line.push(spotAt(cell));
      const further = above.get(cell);
      // Areas of 120, 90, 30 and 20 from the mouth upwards have widths 3, 2, 2 and 1, so the line
      // is cut after the first and the third cell.
      if (further !== undefined && width(at(drained, further)) === width(at(drained, cell))) continue;
      if (line.length > 2) sections.push({ line: simplify(line, 15), width: width(at(drained, cell)) });
      line = [spotAt(cell)];
    }
    return sections;
  });
}

/** The smoothed shores of the lakes. */
export function lakeShores({ lakes }: Terrain): Spot[][] {
  const water = Float64Array.from(lakes, (lake) => (lake > 0 ? 1 : 0));
  const smooth = (values: Float64Array) =>
    values.map((value, cell) => {
      // The weights add up to 1. A lone lake cell falls to 0.4 and then to 0.25, below the contour
      // at 0.45, so it gets no shore.
      const around = [-1, 1, -columns, columns].reduce((sum, step) => sum + (values[cell + step] ?? 0), 0);
      return 0.4 * value + 0.15 * around;
    });
  return contours(smooth(smooth(water)), 0.45).map((shore) =>
    simplify(curve([...shore, ...shore.slice(0, 1)], 4), 5),
  );
}

const width = (area: number) => 1 + WIDER.filter((limit) => area >= limit).length;

const spotOf = (cell: number): Spot => [(cell % columns) * cellSize, Math.floor(cell / columns) * cellSize];

/** The smoothed courses of the rivers. */
function smoothCourses(
  cells: readonly number[],
  next: Int32Array,
  above: Map<number, number>,
): Map<number, Spot> {
  let spots = new Map(cells.map((cell) => [cell, spotOf(cell)]));
  for (let round = 0; round < 3; round++) {
    spots = new Map(
      [...spots].map(([cell, spot]) => {
        // Both neighbours come from the previous round, as `spots` is replaced only afterwards.
        // Where one is missing, at a source or mouth, the spot itself stands in and moves less.
        const [ax, ay] = spots.get(at(next, cell)) ?? spot;
        const [bx, by] = spots.get(above.get(cell) ?? cell) ?? spot;
        return [cell, [(ax + 2 * spot[0] + bx) / 4, (ay + 2 * spot[1] + by) / 4]];
      }),
    );
  }
  return spots;
}
