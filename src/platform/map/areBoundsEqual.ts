import type { MapBounds } from './types';

/**
 * Maps also report a region that hasn't changed: after a move to the current position, or when a picture was
 * loaded.
 */
export const areBoundsEqual = (a: MapBounds, b: MapBounds | undefined): boolean =>
  !!b && textOf(a) === textOf(b);

/** Rounded to a tenth of a metre. */
const textOf = (bounds: MapBounds) => `${bounds.flat().map((degrees) => degrees.toFixed(6))}`;
