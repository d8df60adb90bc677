import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';
import { grid, type Spot } from './grid';

export const heightsFile = join(__dirname, 'heights.br');

const { cell, columns, rows } = grid;
let heights: Int16Array | undefined;

/** The height of each corner of the grid in metres above the sea; negative on the sea floor. */
export function allHeights(): Int16Array {
  heights ??= unpackHeights(readFileSync(heightsFile));
  return heights;
}

/** The interpolated height in metres above the sea. */
export function heightAt([x, y]: Spot, from: ArrayLike<number> = allHeights()): number {
  const across = Math.max(1, Math.min(columns - 3, x / cell));
  const along = Math.max(1, Math.min(rows - 3, y / cell));
  const column = Math.floor(across);
  const row = Math.floor(along);
  const start = row * columns + column;
  return soft(
    softInRow(from, start - columns, across - column),
    softInRow(from, start, across - column),
    softInRow(from, start + columns, across - column),
    softInRow(from, start + 2 * columns, across - column),
    along - row,
  );
}

const softInRow = (from: ArrayLike<number>, start: number, share: number) =>
  soft(from[start - 1], from[start], from[start + 1], from[start + 2], share);

function soft(a = 0, b = 0, c = 0, d = 0, share = 0): number {
  const bend = 2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a);
  return b + 0.5 * share * (c - a + share * bend);
}

/** Stores each height as the difference from a prediction by its neighbours, which compresses better. */
export function packHeights(values: ArrayLike<number>): Buffer {
  const bytes = Buffer.alloc(2 * columns * rows);
  const whole = Int16Array.from(values, Math.round);
  for (let place = 0; place < whole.length; place++) {
    const difference = (whole[place] ?? 0) - guess(whole, place);
    bytes[place] = difference & 255;
    bytes[place + whole.length] = (difference >> 8) & 255;
  }
  return brotliCompressSync(bytes);
}

function unpackHeights(packed: Buffer): Int16Array {
  const bytes = brotliDecompressSync(packed);
  const values = new Int16Array(columns * rows);
  for (let place = 0; place < values.length; place++) {
    values[place] = guess(values, place) + ((bytes[place] ?? 0) | ((bytes[place + values.length] ?? 0) << 8));
  }
  return values;
}

function guess(values: Int16Array, place: number): number {
  const west = values[place - 1] ?? 0;
  const south = values[place - columns] ?? 0;
  return west + south - (values[place - columns - 1] ?? 0);
}
