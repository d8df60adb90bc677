/*
 * Cuts lines and closed outlines to a rectangle. Both clip functions first compare bounding boxes,
 * which settles shapes entirely outside or inside without looking at single segments. The rest are
 * cut at one edge of the box after the other, each step working on the result of the previous one.
 * A line can fall into several parts, whereas an outline stays a single one.
 */
import type { Spot } from '../world/grid';

/** West, south, east and north edge. */
export type Box = readonly [west: number, south: number, east: number, north: number];

/**
 * Without any spots the infinite start values remain, giving an inverted box that overlaps no
 * finite one.
 */
export function boxAround(...lines: readonly (readonly Spot[])[]): Box {
  let west = Number.POSITIVE_INFINITY;
  let south = west;
  let east = -west;
  let north = -west;
  for (const line of lines) {
    for (const spot of line) {
      if (spot[0] < west) west = spot[0];
      if (spot[0] > east) east = spot[0];
      if (spot[1] < south) south = spot[1];
      if (spot[1] > north) north = spot[1];
    }
  }
  return [west, south, east, north];
}

/**
 * Boxes that merely touch count as overlapping.
 */
export const overlaps = (a: Box, b: Box): boolean =>
  a[0] <= b[2] && a[2] >= b[0] && a[1] <= b[3] && a[3] >= b[1];

const isWithin = (a: Box, b: Box) => a[0] >= b[0] && a[2] <= b[2] && a[1] >= b[1] && a[3] <= b[3];

/** Clips a line to the box. */
export function clipLine(line: readonly Spot[], box: Box): (readonly Spot[])[] {
  const around = boxAround(line);
  if (!overlaps(around, box)) return [];
  if (isWithin(around, box)) return [line];
  let parts: (readonly Spot[])[] = [line];
  // A line that leaves across an edge and returns becomes two parts, and each is then cut at the
  // remaining edges.
  for (const edge of edges(box)) parts = parts.flatMap((part) => clipLineAt(part, edge));
  return parts;
}

/** Clips a closed outline to the box (Sutherland–Hodgman). */
export function clipOutline(outline: readonly Spot[], box: Box): readonly Spot[] {
  const around = boxAround(outline);
  if (!overlaps(around, box)) return [];
  if (isWithin(around, box)) return outline;
  return edges(box).reduce(clipOutlineAt, outline);
}

interface Edge {
  readonly axis: 0 | 1;
  readonly at: number;
  /** 1 keeps what lies beyond the edge, -1 what lies before it. */
  readonly side: 1 | -1;
}

const edges = ([west, south, east, north]: Box): readonly Edge[] => [
  { axis: 0, at: west, side: 1 },
  { axis: 1, at: south, side: 1 },
  { axis: 0, at: east, side: -1 },
  { axis: 1, at: north, side: -1 },
];

/**
 * Spots exactly on the edge are kept. For an east edge at 10, x = 12 gives (12 - 10) * -1 = -2 and
 * is dropped.
 */
const isKept = (spot: Spot, { axis, at, side }: Edge) => (spot[axis] - at) * side >= 0;

/**
 * Call this only for spots on different sides of the edge, otherwise the divisor can be 0. From
 * (0, 0) to (10, 20) with a west edge at 5, y is 0 + 20 * 5 / 10 = 10.
 */
function intersection([ax, ay]: Spot, [bx, by]: Spot, { axis, at }: Edge): Spot {
  if (axis === 0) return [at, ay + ((by - ay) * (at - ax)) / (bx - ax)];
  return [ax + ((bx - ax) * (at - ay)) / (by - ay), at];
}

function clipOutlineAt(outline: readonly Spot[], edge: Edge): readonly Spot[] {
  const clipped: Spot[] = [];
  // Starting from the last spot includes the segment that closes the outline.
  let before = outline.at(-1);
  for (const spot of outline) {
    // The crossing goes in before the spot itself, which keeps the outline's order.
    if (before && isKept(before, edge) !== isKept(spot, edge)) clipped.push(intersection(before, spot, edge));
    if (isKept(spot, edge)) clipped.push(spot);
    before = spot;
  }
  return clipped;
}

function clipLineAt(line: readonly Spot[], edge: Edge): Spot[][] {
  const parts: Spot[][] = [];
  let part: Spot[] = [];
  // Unset at first, because an open line has no segment leading to its first spot.
  let before: Spot | undefined;
  for (const spot of line) {
    if (before && isKept(before, edge) !== isKept(spot, edge)) part.push(intersection(before, spot, edge));
    if (isKept(spot, edge)) part.push(spot);
    else if (part.length > 0) {
      parts.push(part);
      part = [];
    }
    before = spot;
  }
  // The last part is empty if the line ends outside, and a single spot makes no line.
  return [...parts, part].filter(({ length }) => length > 1);
}
