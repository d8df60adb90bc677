/** The makers of this world and what they build, as the bike form suggests them. */
export const motorcycles = {
  Bruant: ['Garrigue 700', 'Mistral 450', 'Mistral 690 SM', 'Pastis 125'],
  Corvello: ['Nibbio 800', 'Saetta 600', 'Saetta 900', 'Vipera 750', 'Vipera 1000 S'],
  Drossel: ['K 650 Wander', 'R 850', 'R 850 Gespann', 'T 1100', 'T 1300 Reise'],
  Kitsurei: ['Hoshi 700', 'Ibuki 1000', 'Kaze 400', 'Kaze 650', 'Tsuru 250'],
  Ostravic: ['Dvojka 350', 'Jiskra 175', 'Poutník 500'],
  Pellaro: ['Brezza 125', 'Brezza 300', 'Rondine 150', 'Rondine 200 Sport'],
  'Pike & Dell': ['Drover 900', 'Mesa 1200', 'Overland 1600', 'Tollgate 1450'],
  Quillon: ['Heron 500', 'Heron 650', 'Magpie 350', 'Parson 900'],
  Sturmvik: ['Fjell 700', 'Fjell 900 Rally', 'Skog 450', 'Tundra 1200'],
  Vantera: ['Cabra 280', 'Jara 300', 'Jara 450', 'Romero 250'],
  Volterno: ['E1', 'E2', 'E2 Lungo'],
} as const;

type Make = keyof typeof motorcycles;

/** A make and one of its models, "Corvello Saetta 600"; a model of another make does not compile. */
export type Motorcycle = { [M in Make]: `${M} ${(typeof motorcycles)[M][number]}` }[Make];

export function splitName(motorcycle: Motorcycle): { readonly make: Make; readonly model: string } {
  const makes = Object.keys(motorcycles) as Make[];
  const make = makes.find((name) => motorcycle.startsWith(`${name} `)) ?? 'Quillon';
  return { make, model: motorcycle.slice(make.length + 1) };
}
