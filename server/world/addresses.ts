import type { Point } from './geometry';
import { type Spot, toPoint, toSpot } from './grid';
import { type Street, streetsOf } from './streets';
import { nearestTown, type Town, towns } from './towns';

export interface Address extends Point {
  /** Also the address's Google place id. */
  readonly id: string;
  readonly street: string;
  readonly number: number;
  readonly town: Town;
}

/**
 * The width of a plot along the street, and the distance from the middle of the street to that of the house, in
 * metres.
 */
const PLOT = 16;
const SETBACK = 13;

/** The house nearest to `point`, in the town nearest to it. */
export function nearestAddress(point: Point): Address {
  const town = nearestTown(point);
  const [x, y] = toSpot(point);
  let best = { street: 0, number: 1 };
  let least = Number.POSITIVE_INFINITY;
  for (const [index, street] of streetsOf(town).entries()) {
    for (const [number, [houseX, houseY]] of housesAlong(street)) {
      const away = Math.hypot(houseX - x, houseY - y);
      if (away < least) [best, least] = [{ street: index, number }, away];
    }
  }
  return addressOf(town, best.street, best.number) as Address;
}

/** The address with this id, if there is such a house. */
export function findAddress(id: string): Address | undefined {
  const [townId, street, number] = id.split('.');
  const town = towns.find((other) => other.id === townId);
  return town && addressOf(town, Number(street), Number(number));
}

export function addressOf(town: Town, index: number, number: number): Address | undefined {
  const street = streetsOf(town)[index];
  const spot = street && housesAlong(street).get(number);
  return spot && { id: `${town.id}.${index}.${number}`, street: street.name, number, town, ...toPoint(spot) };
}

/** The houses of a street by their number: odd ones to the left, even ones to the right. */
export function housesAlong({ line }: Street): Map<number, Spot> {
  const houses = new Map<number, Spot>();
  let next = PLOT / 2;
  let plot = 0;
  for (const [index, [x, y]] of line.entries()) {
    const [beforeX, beforeY] = line[index - 1] ?? [x, y];
    const length = Math.hypot(x - beforeX, y - beforeY);
    const [east, north] = [(x - beforeX) / length, (y - beforeY) / length];
    for (; next < length; next += PLOT) {
      const [middleX, middleY] = [beforeX + east * next, beforeY + north * next];
      houses.set(2 * plot + 1, [middleX - north * SETBACK, middleY + east * SETBACK]);
      houses.set(2 * plot + 2, [middleX + north * SETBACK, middleY - east * SETBACK]);
      plot++;
    }
    next -= length;
  }
  return houses;
}
