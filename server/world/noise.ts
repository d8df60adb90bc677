// Local names, since these run millions of times and are found faster than properties of `Math`.
const { floor, imul } = Math;

/** Gradient noise between -1 and 1. */
function noise(x: number, y: number, seed: number): number {
  const column = floor(x);
  const row = floor(y);
  const across = ease(x - column);
  const along = ease(y - row);
  const south = mix(corner(column, row, seed), corner(column + 1, row, seed), across);
  const north = mix(corner(column, row + 1, seed), corner(column + 1, row + 1, seed), across);
  return mix(south, north, along) * 2 - 1;
}

/** Fractal noise: the sum of ever finer octaves, which looks like natural coasts and hills. */
export function fractal(x: number, y: number, seed: number, octaves: number): number {
  let sum = 0;
  let total = 0;
  for (let octave = 0; octave < octaves; octave++) {
    const weight = 0.5 ** octave;
    const scale = 2.03 ** octave;
    sum += weight * noise(x * scale, y * scale, seed + octave);
    total += weight;
  }
  return sum / total;
}

const ease = (t: number) => t * t * (3 - 2 * t);
const mix = (from: number, to: number, share: number) => from + (to - from) * share;

function corner(column: number, row: number, seed: number): number {
  let hash = imul(column, 374761393) + imul(row, 668265263) + imul(seed, 974634777);
  hash = imul(hash ^ (hash >>> 13), 1274126177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 4294967296;
}
