import type { Point } from './geometry';

/** `main` joins the larger towns, `country` the others, `pass` climbs over the mountains, `gravel` has no tarmac. */
export type RoadClass = 'main' | 'country' | 'pass' | 'gravel';

export interface RoadPoint extends Point {
  /** Metres above the sea. */
  readonly altitude: number;
}

export interface Road {
  /** As on its signs: "SS 3". */
  readonly name: string;
  readonly class: RoadClass;
  readonly points: readonly RoadPoint[];
}

export const roads: readonly Road[] = [];
