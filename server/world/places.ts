import type { Point } from './geometry';

export type PlaceKind =
  | 'pass'
  | 'viewpoint'
  | 'café'
  | 'restaurant'
  | 'workshop'
  | 'fuel'
  | 'campsite'
  | 'lodging'
  | 'ferry'
  | 'riding school'
  | 'castle'
  | 'beach';

/** A place that a rider cares for. */
export interface Place extends Point {
  /** Also the place's Google place id. */
  readonly id: string;
  readonly name: string;
  readonly kind: PlaceKind;
}

export const places: readonly Place[] = [];
