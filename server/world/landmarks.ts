/*
 * Holds the island's peaks, lakes and bays as a fixed list of named points. A small helper turns
 * positional arguments into objects, which keeps the table to one line per landmark.
 */
import type { Point } from './geometry';

/** What nature made and people named. */
export interface Landmark extends Point {
  readonly name: string;
  readonly kind: 'peak' | 'lake' | 'bay';
}

/**
 * The helper is a hoisted function declaration, so this list can call it before its definition; as
 * a `const` arrow function it would throw when the module loads.
 */
export const landmarks: readonly Landmark[] = [
  landmark('Cima Solvena', 'peak', 43.1401, 14.9368),
  landmark('Cima Tempesta', 'peak', 43.3402, 14.7398),
  landmark('Orlova Glava', 'peak', 43.3739, 14.2687),
  landmark('Felskopf', 'peak', 43.2975, 14.7336),
  landmark('Belogrič', 'peak', 43.3177, 14.9799),
  landmark('Dente del Lupo', 'peak', 43.3672, 14.6659),
  landmark('Monte Mulo', 'peak', 43.4076, 14.1825),
  landmark('Vrtoglavec', 'peak', 43.3357, 15.0938),
  landmark('Monte Nuvola', 'peak', 43.2188, 14.7952),
  landmark('Cima Allodola', 'peak', 43.3424, 14.1086),
  landmark('Medvedjak', 'peak', 42.9827, 15.1369),
  landmark('Monte Brina', 'peak', 42.8951, 15.1924),
  landmark('Colle Sereno', 'peak', 42.9782, 14.8629),
  landmark('Poggio Falco', 'peak', 43.1581, 14.1425),
  landmark('Monte Chiaro', 'peak', 42.9355, 14.1517),
  landmark('Lago di Ripadoro', 'lake', 43.165, 14.281),
  landmark('Lago di Belvento', 'lake', 43.189, 14.62),
  landmark('Jezero', 'lake', 43.063, 14.853),
  landmark('Tannensee', 'lake', 43.247, 14.902),
  landmark('Golfo di Solvena', 'bay', 42.94, 14.42),
  landmark('Fiordo di Belvento', 'bay', 43.155, 14.545),
];

/**
 * Latitude comes before longitude. Both are plain numbers, so the compiler accepts them swapped.
 */
function landmark(name: string, kind: Landmark['kind'], latitude: number, longitude: number): Landmark {
  return { name, kind, latitude, longitude };
}
