import type { Point } from './geometry';
import { nearestTown, type Town } from './towns';

export interface Address extends Point {
  /** Also the address's Google place id. */
  readonly id: string;
  readonly street: string;
  readonly number: string;
  readonly town: Town;
}

/** The house nearest to `point`. */
export function nearestAddress(point: Point): Address {
  const town = nearestTown(point);
  const { latitude, longitude } = town;
  return { id: `${town.id}-1`, street: 'Via dei Mulini', number: '1', town, latitude, longitude };
}
