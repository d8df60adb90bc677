import type { PictureKind } from '../pictures';
import { chooseLight } from '../pictures/light';
import { Random } from '../pictures/random';
import { chooseRegion, regions } from '../pictures/regions';
import type { Place } from '../world/places';
import { nearestTown } from '../world/towns';
import { findPlace } from './locations';

type RegionName = keyof typeof regions;

/** The landscapes around the towns where riders live. */
const aroundTowns: Readonly<Record<string, readonly RegionName[]>> = {
  Belvento: ['lake', 'farmland', 'coast'],
  'Porto Sabino': ['coast', 'farmland'],
  'Cala Tordina': ['coast'],
  'Santa Viola': ['coast', 'farmland'],
  Jezerca: ['lake', 'forest', 'alps'],
  Montefalce: ['farmland', 'forest'],
  Felsau: ['alps', 'forest'],
};
const elsewhere: readonly RegionName[] = ['coast', 'farmland', 'forest'];

const atPlaces: Readonly<Partial<Record<Place['kind'], readonly RegionName[]>>> = {
  pass: ['alps'],
  beach: ['coast'],
  ferry: ['coast'],
};

function regionsAt(name: string): readonly RegionName[] {
  const place = findPlace(name);
  return ('kind' in place && atPlaces[place.kind]) || (aroundTowns[nearestTown(place).name] ?? elsewhere);
}

/** Pictures of the open country. Their seed decides first on the light, then on the region. */
const outside: ReadonlySet<PictureKind> = new Set(['landscape', 'road', 'bike', 'detail', 'campsite']);

/** The seed of a picture that could have been taken near `place` at this time of day. */
export function seedOf(kind: PictureKind, name: string, place: string, time: number): string {
  if (!outside.has(kind)) return name;
  const hour = new Date(time).getHours();
  const isDay = hour >= 8 && hour < 18;
  const expectedRegions = regionsAt(place).map((region) => regions[region]);
  for (let attempt = 0; attempt < 100; attempt += 1) {
    const seed = `${name}-${attempt}`;
    const random = new Random(`${kind}/${seed}`);
    const { dark } = chooseLight(random);
    const region = chooseRegion(random);
    if (expectedRegions.some((found) => found === region) && !(isDay && dark)) return seed;
  }
  return name;
}
