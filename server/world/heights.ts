/*
 * Loads a compressed grid of heights and interpolates between its corners. The file is unpacked at
 * the first call and the array is then shared, so callers must not change it. Packing and
 * unpacking rely on the same `predict`: after a change to it, an existing file no longer unpacks
 * correctly.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';
import { grid, type Spot } from './grid';

export const heightsFile = join(__dirname, 'heights.br');

const { cellSize, columns, rows } = grid;
let heights: Int16Array | undefined;

/** The height of each corner of the grid in metres above the sea; negative on the sea floor. */
export function allHeights(): Int16Array {
  heights ??= unpackHeights(readFileSync(heightsFile));
  return heights;
}

/** The interpolated height in metres above the sea. */
export function heightAt([x, y]: Spot, from: ArrayLike<number> = allHeights()): number {
  // Interpolation reads from one corner before to two corners after, so the position is clamped to
  // keep all 16 on the grid. Spots outside get the height at the limit.
  const across = Math.max(1, Math.min(columns - 3, x / cellSize));
  const along = Math.max(1, Math.min(rows - 3, y / cellSize));
  const column = Math.floor(across);
  const row = Math.floor(along);
  const start = row * columns + column;
  return interpolate(
    interpolateRow(from, start - columns, across - column),
    interpolateRow(from, start, across - column),
    interpolateRow(from, start + columns, across - column),
    interpolateRow(from, start + 2 * columns, across - column),
    along - row,
  );
}

const interpolateRow = (from: ArrayLike<number>, start: number, share: number) =>
  interpolate(from[start - 1], from[start], from[start + 1], from[start + 2], share);

/**
 * A cubic that gives exactly `b` at share 0 and `c` at share 1; `a` and `d` only shape the slope.
 */
function interpolate(a = 0, b = 0, c = 0, d = 0, share = 0): number {
  const bend = 2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a);
  return b + 0.5 * share * (c - a + share * bend);
}

/** Stores each height as the difference from a prediction by its neighbours, which compresses better. */
export function packHeights(values: ArrayLike<number>): Buffer {
  const bytes = Buffer.alloc(2 * columns * rows);
  const whole = Int16Array.from(values, Math.round);
  for (let index = 0; index < whole.length; index++) {
    const difference = (whole[index] ?? 0) - predict(whole, index);
    // Low bytes fill the first half and high bytes the second: -2 is stored as 254 and 255.
    bytes[index] = difference & 255;
    bytes[index + whole.length] = (difference >> 8) & 255;
  }
  return brotliCompressSync(bytes);
}

function unpackHeights(packed: Buffer): Int16Array {
  const bytes = brotliDecompressSync(packed);
  const values = new Int16Array(columns * rows);
  for (let index = 0; index < values.length; index++) {
    // Storing in an `Int16Array` wraps 65534 back to -2, which restores negative differences.
    values[index] =
      predict(values, index) + ((bytes[index] ?? 0) | ((bytes[index + values.length] ?? 0) << 8));
  }
  return values;
}

/**
 * Continues the slope of the neighbours: west 10, south 12 and south-west 9 predict 13. It reads
 * only earlier places, which unpacking has already restored.
 */
function predict(values: Int16Array, index: number): number {
  const west = values[index - 1] ?? 0;
  const south = values[index - columns] ?? 0;
  return west + south - (values[index - columns - 1] ?? 0);
}
