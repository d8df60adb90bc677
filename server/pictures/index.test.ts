/*
 * Checks for each kind that thirty seeds give thirty different pictures, repeatably, and that
 * every size yields a complete SVG.
 */
import { drawPicture, pictureKinds } from '.';

const seeds = Array.from({ length: 30 }, (_, index) => `rider-${index}`);
const sizes = [
  { width: 1200, height: 900 },
  { width: 1500, height: 500 },
  { width: 600, height: 900 },
];

it.each(pictureKinds)('%s: one picture for each seed, whole at every size', (kind) => {
  const pictures = seeds.map((seed) => drawPicture(kind, seed));
  expect(seeds.map((seed) => drawPicture(kind, seed))).toEqual(pictures);
  expect(new Set(pictures).size).toBe(seeds.length);

  for (const picture of seeds.flatMap((seed) => sizes.map((size) => drawPicture(kind, seed, size)))) {
    expect(picture).toMatch(/^<svg [^>]*>.*<\/svg>$/s);
    // A double minus appears when a minus sign is written before a number that is already
    // negative.
    expect(picture).not.toMatch(/NaN|undefined|Infinity|--\d/);
    for (const id of picture.match(/(?<=url\(#)\w+/g) ?? []) expect(picture).toContain(`id="${id}"`);
  }
});
