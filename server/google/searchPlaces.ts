/*
 * Finds the results for geocoding by address and for autocomplete. The requested kinds each supply
 * candidates with a rating, a point and a function that describes them. Candidates without a
 * rating are dropped, the others are sorted by penalty, and only the best are described.
 */
import { Query } from '../search/text';
import { addressOf } from '../world/addresses';
import { distanceKm, type Point } from '../world/geometry';
import { places } from '../world/places';
import { streetsOf } from '../world/streets';
import { nearestTown, towns } from '../world/towns';
import { COUNTRY, describeAddress, describePlace, describeTown, type GoogleResult, REGION } from './results';

export type ResultKind = 'towns' | 'places' | 'addresses';

interface Candidate {
  readonly point: Point;
  /** How well it matches, 0 being best; `null` when a word is missing. */
  readonly rating: { readonly typos: number; readonly rank: number } | null;
  /**
   * Called only for candidates that survive the cut, since it may have to look up an address.
   */
  readonly describe: () => GoogleResult | undefined;
}

const MAX_RESULTS = 20;

/** Places and addresses that match a text, best first. The last word may be incomplete. */
export function searchPlaces(text: string, kinds: ReadonlySet<ResultKind>, near?: Point): GoogleResult[] {
  const words = text.replace(/\d+/g, ' ').trim();
  if (words === '') return [];
  const query = new Query(words);
  // The house number. Longer numbers are postal codes.
  const number = Number(/\b\d{1,4}\b/.exec(text)?.[0] ?? 1);
  // The sort is stable, so with equal penalties towns stay before places, and places before
  // addresses.
  const candidates = [
    ...(kinds.has('towns') ? findTowns(query) : []),
    ...(kinds.has('places') ? findPlaces(query) : []),
    ...(kinds.has('addresses') ? findStreets(query, number) : []),
  ];
  // One typo outweighs any distance: one typo, rank 2 and 30 km give 12.3, while no typo, rank 2
  // and 200 km give 3.
  return candidates
    .flatMap(({ rating, point, describe }) => {
      if (!rating) return [];
      const distancePenalty = near ? Math.min(1, distanceKm(near, point) / 100) : 0;
      return [{ penalty: 10 * rating.typos + rating.rank + distancePenalty, describe }];
    })
    .sort((a, b) => a.penalty - b.penalty)
    .slice(0, MAX_RESULTS)
    .flatMap(({ describe }) => describe() ?? []);
}

const findTowns = (query: Query): Candidate[] =>
  towns.map((town) => ({
    point: town,
    rating: query.rate([town.name, `${REGION} ${COUNTRY.long_name}`]),
    describe: () => describeTown(town),
  }));

/**
 * The nearest town's name is rated too, so a text may name a place together with its town.
 */
const findPlaces = (query: Query): Candidate[] =>
  places.map((place) => ({
    point: place,
    rating: query.rate([place.name, nearestTown(place).name]),
    describe: () => describePlace(place),
  }));

const findStreets = (query: Query, number: number): Candidate[] =>
  towns.flatMap((town) => {
    const region = `${town.name} ${town.province.code} ${REGION} ${COUNTRY.long_name}`;
    // A text that only names the town should not return all of its streets.
    if (query.rate([region])) return [];
    // All streets of a town share its point, so distance does not rank them among themselves.
    return streetsOf(town).map((street, index) => ({
      point: town,
      rating: query.rate([street.name, region]),
      describe: () => {
        // If the street lacks the requested number, its first house stands in. Without that one
        // either, the candidate is left out.
        const address = addressOf(town, index, number) ?? addressOf(town, index, 1);
        return address && describeAddress(address);
      },
    }));
  });
