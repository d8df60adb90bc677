/*
 * Keeps a table of makes, models and drawing kinds, and splits a full motorcycle name back into
 * these parts. The types of makes and full names are derived from the table, so a new entry
 * extends the accepted names by itself. At run time the same table yields the make and then the
 * model's kind.
 */
import type { MotorcycleKind } from '../pictures/motorcycles';

/** The invented makes and models that the bike form suggests, and how each is drawn. */
export const motorcycles = {
  Bruant: {
    'Garrigue 700': 'scrambler',
    'Mistral 450': 'enduro',
    'Mistral 690 SM': 'enduro',
    'Pastis 125': 'naked',
  },
  Corvello: {
    'Nibbio 800': 'naked',
    'Saetta 600': 'cafeRacer',
    'Saetta 900': 'cafeRacer',
    'Vipera 750': 'naked',
    'Vipera 1000 S': 'naked',
  },
  Drossel: {
    'K 650 Wander': 'scrambler',
    'R 850': 'naked',
    'R 850 Gespann': 'tourer',
    'T 1100': 'tourer',
    'T 1300 Reise': 'tourer',
  },
  Kitsurei: {
    'Hoshi 700': 'naked',
    'Ibuki 1000': 'naked',
    'Kaze 400': 'naked',
    'Kaze 650': 'naked',
    'Tsuru 250': 'scrambler',
  },
  Ostravic: { 'Dvojka 350': 'cafeRacer', 'Jiskra 175': 'scrambler', 'Poutník 500': 'scrambler' },
  Pellaro: {
    'Brezza 125': 'scooter',
    'Brezza 300': 'scooter',
    'Rondine 150': 'scooter',
    'Rondine 200 Sport': 'scooter',
  },
  'Pike & Dell': {
    'Drover 900': 'cruiser',
    'Mesa 1200': 'cruiser',
    'Overland 1600': 'cruiser',
    'Tollgate 1450': 'cruiser',
  },
  Quillon: {
    'Heron 500': 'cafeRacer',
    'Heron 650': 'cafeRacer',
    'Magpie 350': 'cafeRacer',
    'Parson 900': 'cruiser',
  },
  Sturmvik: {
    'Fjell 700': 'tourer',
    'Fjell 900 Rally': 'enduro',
    'Skog 450': 'enduro',
    'Tundra 1200': 'tourer',
  },
  Vantera: { 'Cabra 280': 'enduro', 'Jara 300': 'enduro', 'Jara 450': 'enduro', 'Romero 250': 'scrambler' },
  Volterno: { E1: 'naked', E2: 'naked', 'E2 Lungo': 'tourer' },
} as const satisfies Readonly<Record<string, Readonly<Record<string, MotorcycleKind>>>>;

type Make = keyof typeof motorcycles;

/** A make and one of its models, such as "Corvello Saetta 600". Other combinations don't compile. */
export type Motorcycle = { [M in Make]: `${M} ${keyof (typeof motorcycles)[M] & string}` }[Make];

interface Parts {
  readonly make: Make;
  readonly model: string;
  readonly kind: MotorcycleKind;
}

/**
 * Compares whole makes instead of cutting at the first space, since a make can contain spaces:
 * "Pike & Dell Mesa 1200" matches "Pike & Dell", and slicing from index 12 leaves "Mesa 1200", a
 * cruiser.
 */
export function splitName(motorcycle: Motorcycle): Parts {
  const makes = Object.keys(motorcycles) as Make[];
  // The added space keeps a make from matching a longer word that begins with it. A valid
  // `Motorcycle` starts with a listed make, so the fallback only satisfies the type of `find`.
  const make = makes.find((name) => motorcycle.startsWith(`${name} `)) ?? 'Quillon';
  const model = motorcycle.slice(make.length + 1);
  // Widened to string keys, because the sliced model is no longer a literal type.
  const models: Readonly<Record<string, MotorcycleKind>> = motorcycles[make];
  return { make, model, kind: models[model] ?? 'naked' };
}
