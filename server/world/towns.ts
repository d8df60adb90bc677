import { nearest, type Point } from './geometry';

export interface Province {
  readonly name: string;
  /** The two letters that stand for it in addresses. */
  readonly code: string;
}

export interface Town extends Point {
  /** Also the town's Google place id. */
  readonly id: string;
  readonly name: string;
  readonly province: Province;
  readonly postalCode: string;
  readonly population: number;
}

const BELVENTO: Province = { name: 'Belvento', code: 'BZ' };
const SABINA: Province = { name: 'Porto Sabino', code: 'PK' };
const JEZERCA: Province = { name: 'Jezerca', code: 'JZ' };

const town = (
  name: string,
  latitude: number,
  longitude: number,
  population: number,
  province: Province,
  postalCode: string,
): Town => ({
  id: `solvena-${name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^a-z]+/g, '')}`,
  name,
  latitude,
  longitude,
  population,
  province,
  postalCode,
});

/** Where most riders of the demonstration community live. */
export const demonstrationTown = town('Belvento', 43.196, 14.617, 61_400, BELVENTO, '98010');

export const towns: readonly Town[] = [
  demonstrationTown,
  town('Porto Sabino', 43.133, 14.49, 38_200, SABINA, '98100'),
  town('Jezerca', 43.4, 14.75, 14_900, JEZERCA, '98200'),
];

export const nearestTown = (point: Point): Town => nearest(towns, point);
