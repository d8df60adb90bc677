import type { ModType } from '../../../src/model/records';
import type { Thing } from '../../pictures/scenes/gear';
import type { RiderKey } from './riders';

type Item = readonly [name: string, description: string];

/** Words in a product's name that decide how it is drawn. A product without any of them has no photo. */
export const productDrawings: readonly (readonly [words: RegExp, thing: Thing])[] = [
  [/helmet/i, 'helmet'],
  [/jacket|suit|leathers/i, 'jacket'],
  [/gloves/i, 'gloves'],
  [/boot/i, 'boots'],
  [/jeans|trousers/i, 'trousers'],
  [/bag|panniers|pack/i, 'bag'],
  [/vest|protector/i, 'vest'],
  [/thermos/i, 'flask'],
  [/screen/i, 'screen'],
  [/spring/i, 'springs'],
  [/grips/i, 'grips'],
  [/bars|guards/i, 'bars'],
];

/** Gear of which every rider has some. */
export const commonGear: readonly Item[] = [
  ['Textile jacket, black', 'Three winters, two zips, still dry at the shoulders.'],
  ['Summer gloves', 'Short cuff, palm slider. The left one is newer.'],
  ['Touring boots, size 43', 'Resoled once. Fine for walking as well.'],
  ['Full-face helmet, white', 'Easy to see and easy to clean.'],
  ['Rain suit, yellow', 'Folds down to the size of a loaf.'],
  ['Back protector', 'Level 2. You forget that you’re wearing it.'],
  ['Neck warmer, wool', 'Knitted by an aunt.'],
  ['Tank bag, 12 litres', 'Map pocket, magnets, crumbs.'],
  ['Flip-up helmet, grey', 'For coffee without undressing.'],
  ['Leather jacket, brown', 'Second-hand. Somebody else did the breaking in.'],
  ['Riding jeans', 'Armour at the hips and knees.'],
  ['Winter gloves', 'Warm down to about four degrees, honest down to two.'],
  ['Disc lock with reminder cable', 'The cable is the important part.'],
  ['Puncture kit', 'Used twice, once for a stranger.'],
  ['Roll bag, 30 litres', 'Waterproof. Also a decent pillow.'],
];

/** Gear and wishes of single riders, beside `commonGear`. */
export const ownGear: Readonly<
  Partial<Record<RiderKey, { gear: readonly Item[]; wishes?: readonly Item[] }>>
> = {
  lena: {
    gear: [
      ['Open-face helmet, cream', 'For Aunt Vera and for speeds below eighty.'],
      ['Adventure helmet with peak', 'The peak is for the sun, and a little for the look.'],
      ['Laminated jacket, sand', 'Zofia replaced the main zip. It’ll outlive me.'],
      ['Gloves with a visor wiper', 'The best four centimetres of rubber I own.'],
      ['Thermos, 0.5 litres', 'One for me, or two small ones for people I like.'],
    ],
    wishes: [
      ['Soft panniers, 2 × 20 litres', 'So that I stop hitting walls with the hard ones.'],
      ['Heated vest', 'My hands are warm. The rest would like to join.'],
      ['Centre stand for the Fjell', 'Chain days would take half as long.'],
    ],
  },
  tomas: {
    gear: [
      ['Enduro helmet, scratched', 'Every scratch has a tree.'],
      ['Knee braces', 'Lena’s orders.'],
      ['Boots, one and a half pairs', 'The half is in a lake.'],
      ['Hydration pack', 'Water at the start, mud at the end.'],
    ],
    wishes: [
      ['Left boot, size 43', 'See above.'],
      ['Light trials bike', 'I look at Carmen’s every time.'],
    ],
  },
  aiko: {
    gear: [
      ['Camera bag, waist', 'Two lenses, one sandwich.'],
      ['Tripod, 900 g', 'Strapped to the left side, where it doesn’t burn.'],
    ],
    wishes: [['A third hand', 'For the clutch while I’m taking the picture.']],
  },
  vlad: {
    gear: [
      ['Tent, 1.4 kg', 'Green, so that I lose it now and then.'],
      ['Spoon, titanium', '17 grams.'],
    ],
  },
  chiara: {
    gear: [
      ['One-piece leathers', 'Size 40, and size 42 in winter.'],
      ['Track boots', 'Worn through on the right side. I know, Dario.'],
    ],
    wishes: [['Tyre warmers', 'Could also be used for dough.']],
  },
};

/** Modifications of the riders' first bikes. */
export const mods: Readonly<Partial<Record<RiderKey, readonly (readonly [type: ModType, ...Item])[]>>> = {
  lena: [
    ['upgrade', 'Tall touring screen', 'Nine centimetres higher. I can hear myself think.'],
    ['upgrade', 'Progressive fork springs', 'Set up for me, a thermos and a cake.'],
    ['accessory', 'Heated grips', 'Three levels: warm, warmer, toast.'],
    ['accessory', 'Crash bars', 'Already earned their money. Twice.'],
  ],
  tomas: [
    ['upgrade', 'Flywheel weight', 'Stalls less. Not never, but less.'],
    ['accessory', 'Hand guards', 'The left one is a bit of an old road sign.'],
  ],
  katja: [['upgrade', 'Softer rear spring', 'Finally stays on the ground over the bumps at corner 31.']],
  wojtek: [
    ['upgrade', 'Braided brake lines', 'Lever travel: minus 6 mm. Measured.'],
    ['accessory', 'Tyre pressure sensors', 'Front, rear and peace of mind.'],
  ],
  hugo: [['upgrade', 'Rear sprocket, plus two teeth', 'The front wheel says hello.']],
  ines: [['accessory', 'Cable bag', 'Three plugs, one adapter for campsites.']],
  freya: [['accessory', 'Long-range tank', '31 litres. Heavy in the morning, lovely in the evening.']],
};
