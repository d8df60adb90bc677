/*
 * Defines the towns with their provinces, postal codes and street languages, and finds the one
 * closest to a point. The records are built while the module loads, so the provinces must be
 * declared above the first call of `town()`, which itself may stand last because function
 * declarations are hoisted. A town's id comes from its name through `slug()` and is also the key
 * to its streets in streets.ts, so a new name needs a new key there.
 */
import { nearest, type Point } from './geometry';
import { slug } from './slug';

interface Province {
  readonly name: string;
  /** The region's two-letter code in addresses. */
  readonly code: string;
}

export interface Town extends Point {
  /** Also the town's Google place id. */
  readonly id: string;
  readonly name: string;
  readonly province: Province;
  readonly postalCode: string;
  readonly population: number;
  /** The language of its street names. */
  readonly language: Language;
}

/**
 * The street names in streets.ts are a Record over this type, so a language added here does not
 * compile until it has forms and words there.
 */
export type Language = 'Italian' | 'Slovene' | 'German';

/**
 * The third digit of the postal codes below follows the province: 1 for Porto Sabino, 0 for
 * Belvento and 2 for Jezerca.
 */
const west: Province = { name: 'Porto Sabino', code: 'PW' };
const middle: Province = { name: 'Belvento', code: 'BV' };
const east: Province = { name: 'Jezerca', code: 'JZ' };

/** The main town, where most demonstration riders live. */
export const demonstrationTown = town('Belvento', 43.1905, 14.5655, 24_300, middle, '98010');

/**
 * Ordered by falling population, with the main town first. Language does not follow from the
 * province: Santa Viola and Jezerca share one, but have Italian and Slovene street names.
 */
export const towns: readonly Town[] = [
  demonstrationTown,
  town('Porto Sabino', 43.0862, 14.318, 18_700, west, '98100'),
  town('Castelmora', 43.1032, 14.7133, 9_800, middle, '98020'),
  town('Lipnova', 43.5043, 14.6197, 8_600, middle, '98030', 'Slovene'),
  town('Santa Viola', 42.8811, 14.9953, 7_900, east, '98210'),
  town('Villasorba', 43.0682, 14.1049, 6_200, west, '98110'),
  town('Jezerca', 43.0682, 14.8155, 5_900, east, '98200', 'Slovene'),
  town('Vršina', 43.2705, 15.1308, 4_700, east, '98220', 'Slovene'),
  town('Porto Lesina', 43.5043, 14.9091, 4_100, middle, '98032'),
  town('Serravento', 43.3838, 14.0015, 3_600, west, '98120'),
  town('Capolesto', 43.0951, 15.2909, 3_300, east, '98230'),
  town('Montefalce', 43.2813, 14.435, 2_900, middle, '98012'),
  town('Ripadoro', 43.1446, 14.2995, 2_700, west, '98102'),
  town('Podgorina', 42.9827, 14.983, 2_400, east, '98212', 'Slovene'),
  town('Cala Tordina', 42.882, 14.7638, 2_200, middle, '98024'),
  town('Zelenova', 43.4845, 14.1665, 1_900, west, '98124', 'Slovene'),
  town('Marzenigo', 43.2975, 14.2133, 1_700, west, '98104'),
  town('Roccapiuma', 42.9746, 14.7084, 1_500, middle, '98022'),
  town('Bistrena', 43.4378, 14.8389, 1_400, middle, '98034', 'Slovene'),
  town('Campoluna', 42.8487, 14.5372, 1_300, middle, '98026'),
  town('Pietrachiara', 42.9576, 14.1542, 1_200, west, '98112'),
  town('Kamnova', 43.4621, 14.3229, 1_100, west, '98126', 'Slovene'),
  town('Almried', 43.2516, 15.02, 1_000, east, '98222', 'German'),
  town('Studenca', 43.3155, 15.2416, 900, east, '98224', 'Slovene'),
  town('Torre Brina', 42.8353, 15.2786, 800, east, '98214'),
  town('San Corvino', 42.8388, 14.1086, 700, west, '98114'),
  town('Felsau', 43.2822, 14.7872, 640, middle, '98014', 'German'),
  town('Obertann', 43.2381, 14.935, 520, east, '98226', 'German'),
  town('Tarsa', 42.9, 14.27, 380, west, '98116'),
];

/**
 * There is no limit on the distance, so a point far out in the country gets a town as well.
 * Callers that need to know whether a point is in town must measure: `speedsAlong` in rides.ts
 * counts less than 0.7 km as town.
 */
export const nearestTown = (point: Point): Town => nearest(towns, point);

function town(
  name: string,
  latitude: number,
  longitude: number,
  population: number,
  province: Province,
  postalCode: string,
  language: Language = 'Italian',
): Town {
  return { id: slug(name), name, latitude, longitude, population, province, postalCode, language };
}
