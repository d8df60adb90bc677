/*
 * Turns the stored street lines of a town into named streets. `streetsOf` looks up the lines by
 * the town's id, decodes them to grid spots and keeps the result in a module-wide cache, so the
 * work is done once per town. Names are not stored: `streetName` computes them from the town's
 * language and the position of the line in the list, so reordering the stored lines renames the
 * streets.
 */
import { decodePolyline } from '../../src/model/polyline';
import { type Spot, toSpot } from './grid';
import land from './land.json';
import type { Language, Town } from './towns';

export interface Street {
  readonly name: string;
  readonly line: readonly Spot[];
}

/**
 * Keyed by town id. Later calls get the very same array, not a copy.
 */
const cache = new Map<string, readonly Street[]>();

/** The streets of a town, those that lead out of it first. */
export function streetsOf(town: Town): readonly Street[] {
  let streets = cache.get(town.id);
  if (!streets) {
    // The keys are town ids, which `slug()` makes from the town's name. Renaming a town without
    // changing its key in the data leads to the error below.
    const lines = (land.streets as Readonly<Record<string, readonly string[]>>)[town.id];
    if (!lines) throw new Error(`${town.name} has no streets yet: run server/world/make`);
    streets = lines.map((line, index) => ({
      name: streetName(town.language, index),
      line: decodePolyline(line).map(toSpot),
    }));
    cache.set(town.id, streets);
  }
  return streets;
}

/** Each street takes the next word. When all words are used, they are combined with the next kind of street. */
function streetName(language: Language, index: number): string {
  // With 35 Italian words, index 36 gives form 1 and word 1: "Vicolo dei Mulini". The second
  // modulo starts again with the first form when the forms run out, so names repeat from then on:
  // German has 12 words and 2 forms, and index 24 is "Mühlweg" again, like index 0.
  const { words, forms } = NAMES[language];
  const form = forms[Math.floor(index / words.length) % forms.length] ?? '';
  return form.replace('*', words[index % words.length] ?? '');
}

/**
 * The star marks where the word goes, so German words join their ending without a space. Inserting
 * a word in the middle of a list shifts the names of the streets after it.
 */
const NAMES: Readonly<Record<Language, { forms: readonly string[]; words: readonly string[] }>> = {
  Italian: {
    forms: ['Via *', 'Vicolo *', 'Viale *', 'Salita *'],
    words: [
      'del Porto',
      'dei Mulini',
      'della Fontana',
      'delle Officine',
      'del Mercato',
      'degli Ulivi',
      'della Stazione',
      'del Castello',
      'dei Tigli',
      'della Pesa',
      'del Faro',
      'delle Ginestre',
      'dei Fornai',
      'della Torre',
      'dei Cordai',
      'del Ponte Nuovo',
      'delle Rondini',
      'della Vigna',
      'dei Carrai',
      'del Sole',
      'della Salvia',
      'dei Pescatori',
      'del Pozzo',
      'delle Lanterne',
      'della Filanda',
      'dei Cipressi',
      'del Noce',
      'delle Vele',
      'della Ghiaia',
      'dei Fabbri',
      'del Vento',
      'delle More',
      'della Meridiana',
      'dei Castagni',
      'del Guado',
    ],
  },
  Slovene: {
    forms: ['* ulica', '* pot', '* steza'],
    words: [
      'Lipova',
      'Mlinska',
      'Obrežna',
      'Tržna',
      'Kovaška',
      'Vrtna',
      'Javorjeva',
      'Sončna',
      'Gozdna',
      'Ribiška',
      'Kamnita',
      'Zvonarska',
      'Češnjeva',
      'Mostna',
      'Gornja',
      'Dolnja',
      'Pekovska',
      'Travniška',
      'Brezova',
      'Jutranja',
    ],
  },
  German: {
    forms: ['*weg', '*gasse'],
    words: [
      'Mühl',
      'Linden',
      'Kirch',
      'Sonnen',
      'Brunnen',
      'Alm',
      'Lärchen',
      'Schmied',
      'Wiesen',
      'Bach',
      'Sattel',
      'Kehren',
    ],
  },
};
