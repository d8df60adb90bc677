import { parseDrawnLine, type Spot } from '../grid';

/** The areas where land may rise. The coast forms where the sea fills the valleys near their edge. */
export const SHELVES: readonly (readonly Spot[])[] = [
  parseDrawnLine(
    '14,92 26,101 40,98 54,103 68,100 84,102 98,94 114,88 122,74 116,62 123,48 118,32 122,18 110,11 94,15 80,24 68,20 56,14 50,20 53,32 48,39 39,34 32,22 20,16 10,24 15,40 9,56 17,68 11,80',
  ),
  parseDrawnLine('32,27 35,31 39,32 42,29 42,24 38,21 34,23'),
];

/** Mountain ranges: how fast the ground rises there, and how far to each side in kilometres. */
export const RANGES: readonly { line: readonly Spot[]; rise: number; width: number }[] = [
  { line: parseDrawnLine('24,80 36,78 48,82 61,78 74,80 88,74 100,76'), rise: 1, width: 9 },
  { line: parseDrawnLine('74,80 78,66 90,54'), rise: 0.6, width: 7 },
  { line: parseDrawnLine('90,54 102,42 110,26'), rise: 0.55, width: 8 },
  { line: parseDrawnLine('24,66 22,50 24,32'), rise: 0.28, width: 7 },
  { line: parseDrawnLine('64,32 76,36 90,36'), rise: 0.22, width: 7 },
];

/** Lakes: where a river passes near `where`, its valley is filled `depth` metres high. */
export const LAKES: readonly { where: Spot; depth: number }[] = [
  { where: [35_000, 57_000], depth: 26 },
  { where: [81_000, 47_000], depth: 45 },
  { where: [86_000, 66_000], depth: 75 },
  { where: [93_000, 33_000], depth: 20 },
  { where: [61_000, 60_000], depth: 40 },
  { where: [86_000, 82_000], depth: 70 },
  { where: [74_000, 73_000], depth: 60 },
];
