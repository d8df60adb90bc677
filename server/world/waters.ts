import { curve } from './curve';
import { type Spot, toSpot } from './grid';
import land from './land.json';
import { decodePolyline } from './polyline';

export interface River {
  readonly line: readonly Spot[];
  /** Square kilometres that drain into it. */
  readonly area: number;
}

export const rivers = (): River[] =>
  land.rivers.map(({ line, area }) => ({ area, line: curve(decodePolyline(line).map(toSpot), 4) }));

/** The shores of the lakes, closed. */
export const lakes = (): Spot[][] => land.lakes.map((shore) => decodePolyline(shore).map(toSpot));
