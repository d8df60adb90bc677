/*
 * Builds a fixed list of points of interest once, when the module loads. The entries go through
 * `place()`, which derives the id from the name with `slug()`, so identity rests on the name
 * alone: a renamed place gets a new id, and two names that differ just in accents, case or
 * punctuation would share one. The tests in world.test.ts hold the list to two rules: ids are
 * unique across places and towns together, and some road point lies within 0.8 km of each place.
 */
import type { Point } from './geometry';
import { slug } from './slug';

/**
 * The list below is checked against these exact strings, so a misspelt kind does not compile:
 * 'café' needs its accent and 'riding school' its space.
 */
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

/** A point of interest for riders. */
export interface Place extends Point {
  /** Also the place's Google place id. */
  readonly id: string;
  /**
   * Also the source of the id: "Café Kehre Sieben" gives "solvena-cafe-kehre-sieben". Correcting a
   * spelling here can therefore change the id too.
   */
  readonly name: string;
  readonly kind: PlaceKind;
}

/**
 * Latitude comes before longitude. Both are plain numbers, so swapping them would still compile.
 * Two entries may share a position, as Caffè Due Cilindri and Scuola Guida Equilibrio do at
 * 43.1908, 14.5689; their ids still differ, because they come from the names.
 */
export const places: readonly Place[] = [
  place('Passo delle Creste', 'pass', 43.3725, 14.736),
  place('Sella del Corvo', 'pass', 43.1562, 14.8774),
  place('Prelaz Orlovec', 'pass', 43.3195, 15.0339),
  place('Felsjoch', 'pass', 43.31, 14.8371),
  place('Passo dei Tre Venti', 'pass', 43.2528, 14.8291),
  place("Colle dell'Allodola", 'pass', 43.324, 14.1129),
  place('Passo del Mulo', 'pass', 43.3841, 14.1637),
  place('Prelaz Medvedjak', 'pass', 43.0286, 15.1153),
  place('Passo della Nebbia', 'pass', 43.3884, 14.4617),
  place('Forca dei Pini', 'pass', 43.3658, 15.1297),
  place('Terrazza del Fiordo', 'viewpoint', 43.2351, 14.5323),
  place('Balcone del Golfo', 'viewpoint', 43.0805, 14.4517),
  place('Belvedere dei Due Mari', 'viewpoint', 42.9633, 14.1552),
  place('Faro di San Corvino', 'viewpoint', 42.8378, 14.1113),
  place('Razgled Jezero', 'viewpoint', 43.0645, 14.8385),
  place('Croce del Vento', 'viewpoint', 43.4113, 14.2615),
  place('Punta Lunga', 'viewpoint', 43.5726, 14.4658),
  place('Gipfelblick', 'viewpoint', 43.1704, 14.9225),
  place('Razgled Trije Otoki', 'viewpoint', 43.4498, 15.1081),
  place('Capo Tramontana', 'viewpoint', 42.9193, 15.2728),
  place('Caffè Due Cilindri', 'café', 43.1908, 14.5689),
  place('Caffè della Darsena', 'café', 43.1889, 14.5642),
  place('Bar Quarta Marcia', 'café', 43.102, 14.7144),
  place('Bar Sella Calda', 'café', 43.1545, 14.8831),
  place('Kavarna Pri Mostu', 'café', 43.067, 14.8157),
  place('Caffè Manubrio', 'café', 43.087, 14.3139),
  place('Kavarna Lipa', 'café', 43.5056, 14.6217),
  place('Café Kehre Sieben', 'café', 43.2393, 14.9335),
  place('Bar Fine Corsa', 'café', 42.8852, 14.7601),
  place('Forno Mattutino', 'café', 43.0691, 14.1053),
  place('Trattoria La Sosta', 'restaurant', 43.1438, 14.6402),
  place('Gostilna Pod Orehom', 'restaurant', 42.9831, 14.9805),
  place('Osteria del Porto Vecchio', 'restaurant', 42.8792, 14.9934),
  place('Gasthof Zum Wilden Rad', 'restaurant', 43.2816, 14.7843),
  place('Locanda dei Tre Forni', 'restaurant', 43.2987, 14.2129),
  place('Officina Valvola', 'workshop', 43.1908, 14.5625),
  place('Servis Pri Verigi', 'workshop', 43.5029, 14.6202),
  place('Officina Il Cavalletto', 'workshop', 43.1023, 14.715),
  place('Gomme Ripadoro', 'workshop', 43.1444, 14.3031),
  place('Werkstatt Almried', 'workshop', 43.2524, 15.0238),
  place('Stazione Belvento Sud', 'fuel', 43.177, 14.5911),
  place('Stazione Golfo', 'fuel', 43.105, 14.3127),
  place('Stazione Castelmora Est', 'fuel', 43.0902, 14.7339),
  place('Črpalka Lipnova', 'fuel', 43.4768, 14.6071),
  place('Stazione Ponente', 'fuel', 43.3832, 14.0043),
  place('Črpalka Vršina', 'fuel', 43.2744, 15.1343),
  place('Tankstelle Felsau', 'fuel', 43.2822, 14.7868),
  place('Stazione Santa Viola', 'fuel', 42.8931, 15.0024),
  place('Camping Riva Lunga', 'campsite', 43.2065, 14.6038),
  place('Kamp Ob Jezeru', 'campsite', 43.0676, 14.8251),
  place('Campeggio Due Pini', 'campsite', 43.1715, 14.2674),
  place('Zeltplatz Seeblick', 'campsite', 43.2446, 14.9353),
  place('Campeggio Calamora', 'campsite', 42.8914, 14.7122),
  place('Rifugio delle Creste', 'lodging', 43.3705, 14.7414),
  place('Albergo Tornante', 'lodging', 43.2814, 14.7851),
  place('Penzion Reka', 'lodging', 43.4382, 14.8368),
  place('Traghetto Porto Sabino', 'ferry', 43.0944, 14.3188),
  place('Traghetto Tarsa', 'ferry', 42.9225, 14.3352),
  place('Scuola Guida Equilibrio', 'riding school', 43.1908, 14.5689),
  place('Castello di Roccapiuma', 'castle', 42.9748, 14.7069),
  place('Rocca dei Corvi', 'castle', 43.2773, 14.4433),
  place('Spiaggia delle Dune', 'beach', 42.8805, 15.0317),
  place('Plaža Bela', 'beach', 43.4862, 14.9793),
];

/**
 * This has to stay a function declaration, since the list above calls it while the module loads.
 * Declarations are hoisted, whereas an arrow function in a `const` down here would not be
 * initialised yet and would throw.
 */
function place(name: string, kind: PlaceKind, latitude: number, longitude: number): Place {
  return { id: slug(name), name, kind, latitude, longitude };
}
