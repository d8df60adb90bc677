import type { MapBounds } from './types';

/** A map comes to rest also when it was sent to where it is, or when only a picture was loaded. */
export const isSamePlace = (a: MapBounds, b: MapBounds | undefined): boolean =>
  !!b && textOf(a) === textOf(b);

/** To a tenth of a metre. */
const textOf = (bounds: MapBounds) => `${bounds.flat().map((degrees) => degrees.toFixed(6))}`;
