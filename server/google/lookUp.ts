/*
 * Turns free text into a ranked list of results. The text is split into a house number and words,
 * the words are rated against the names of towns, streets and places, and a lower rate is better.
 * Results are described only after sorting and cutting the list, so an address is looked up just
 * for the streets that remain.
 */
import { Query } from '../search/text';
import { addressOf } from '../world/addresses';
import { distanceKm, type Point } from '../world/geometry';
import { places } from '../world/places';
import { streetsOf } from '../world/streets';
import { towns } from '../world/towns';
import { describeAddress, describePlace, describeTown, type GoogleResult } from './results';

export type Wanted = 'towns' | 'addresses' | 'places';

/** What the text may mean, the likeliest first. The last word may be unfinished. */
export function lookUp(text: string, wanted: ReadonlySet<Wanted>, near?: Point): GoogleResult[] {
  // Postal codes are longer than house numbers.
  const number = Number(/\b\d{1,4}\b/.exec(text)?.[0] ?? 1);
  // "via dei mulini 12 belv" gives the number 12 and leaves only the words to be rated.
  const words = text.replace(/\d+/g, ' ');
  if (words.trim() === '') return [];
  const query = new Query(words);
  const found: { rate: number; describe: () => GoogleResult | undefined }[] = [];
  const consider = (
    texts: readonly string[],
    point: Point,
    weight: number,
    describe: () => GoogleResult | undefined,
  ) => {
    const rating = query.rate(texts);
    if (!rating) return;
    const away = near ? distanceKm(near, point) / 100 : 0;
    // A slip costs 10, while distance adds at most 1, reached at 100 km. One slip, rank 0, weight
    // 0.5 and 30 km give 10.8.
    found.push({ rate: 10 * rating.slips + rating.rank + weight + Math.min(1, away), describe });
  };
  // The weight favours large towns: 1/50,000 is 0.00002, and 1/500 is 0.002.
  for (const town of towns) {
    // "Solvena, Italy" stands in the address of every town.
    if (wanted.has('towns'))
      consider([town.name, 'Solvena Italy'], town, 1 / town.population, () => describeTown(town));
    if (!wanted.has('addresses')) continue;
    // `addressOf` finds the street by its index, so the order of `streetsOf` must be kept.
    for (const [index, street] of streetsOf(town).entries()) {
      const describe = () => {
        const address = addressOf(town, index, number) ?? addressOf(town, index, 1);
        return address && describeAddress(address);
      };
      consider([street.name, `${town.name} ${town.province.code} Italy`], town, 0.5, describe);
    }
  }
  if (wanted.has('places')) {
    for (const place of places) consider([place.name], place, 0.2, () => describePlace(place));
  }
  return found
    .sort((a, b) => a.rate - b.rate)
    .slice(0, MOST)
    .flatMap(({ describe }) => describe() ?? []);
}

const MOST = 20;
