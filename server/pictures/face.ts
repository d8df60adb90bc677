/*
 * Draws a rider's head, features and beard as strings of SVG around a common origin, with y
 * growing downwards. The three exported drawing functions return separate layers, which the caller
 * stacks. They read the shared choices from the Rider and take smaller variations from the Random,
 * so adding, dropping or moving a random call changes what the later calls yield for the same
 * seed. Within a string, later shapes cover earlier ones.
 */
import { darker, mix } from './colour';
import type { Rider } from './headwear';
import type { Random } from './random';
import { circle, ellipse, line, rect, shape } from './svg';

/** From light to dark. */
export const SKINS: readonly string[] = [
  '#f6d3b8',
  '#eebd98',
  '#dca178',
  '#c3855a',
  '#a0643f',
  '#80503a',
  '#65402f',
];
/**
 * The last three of the seven skins count as dark. The string must match an entry exactly; an
 * unknown colour has index -1 and counts as light.
 */
export const isDark = (skin: string): boolean => SKINS.indexOf(skin) > 3;

/**
 * Hair of exactly these colours gets a fixed brow colour in face instead of a darkened hair tone.
 */
const GREY = ['#b9b6b0', '#ece6da'];
const INK = '#2a2326';
const LIPS = '#7a2f2c';
const TEETH = '#fffaf0';

export function head(random: Random, { skin, headwear: worn }: Rider): string {
  // Each jaw ends in an unfinished curve: its last pair is a control point, and the "-100 20" in
  // the skull's path supplies the end point. A new jaw has to stop in the same way.
  const jaw = random.pick([
    'Q100 122 0 126Q-100 122',
    'Q96 108 44 124Q0 134 -44 124Q-96 108',
    'Q92 104 26 130Q0 138 -26 130Q-92 104',
  ]);
  const skull = shape(`M-100 -30Q-100 -128 0 -130Q100 -128 100 -30V20${jaw} -100 20Z`, skin);
  // These three get neither ears nor rings. Returning here also skips the draw for the rings.
  if (['openHelmet', 'fullHelmet', 'headscarf'].includes(worn)) return skull;
  const rings = random.chance(0.3) ? circle(-106, 38, 6, '#e8c65a') + circle(106, 38, 6, '#e8c65a') : '';
  // The ears come before the skull, which covers their inner halves.
  return (
    ellipse(-102, 12, 17, 24, darker(skin, 0.06)) +
    ellipse(102, 12, 17, 24, darker(skin, 0.1)) +
    rings +
    skull
  );
}

export function face(random: Random, rider: Rider): string {
  const { skin, hair, headwear: worn } = rider;
  const blush = mix(skin, '#d8503c', 0.35);
  const brow = GREY.includes(hair) ? '#8f8a84' : mix(hair, INK, 0.35);
  const lift = random.whole(-4, 4);
  // One number tilts both brows in opposite senses at their two ends. A lift of 4 puts the outer
  // ends at -18 and the inner ends at -27; a lift of -4 gives -26 and -23.
  const brows = `M-62 ${-22 + lift}Q-44 -36 -26 ${-25 - lift / 2}M62 ${-22 + lift}Q44 -36 26 ${-25 - lift / 2}`;
  const nose = random.pick(['M-3 10Q-16 34 2 37', 'M-12 36Q0 44 12 36', 'M2 6Q14 32 -4 36']);
  // Strokes of no length show as dots only with round or square caps; with butt caps the freckles
  // would vanish.
  const freckles = 'M-70 26h0M-58 32h0M-48 25h0M70 26h0M58 32h0M48 25h0';
  return [
    ellipse(-62, 40, 17, 11, blush, 'opacity=".45"'),
    ellipse(62, 40, 17, 11, blush, 'opacity=".45"'),
    random.chance(0.16) ? line(freckles, darker(skin, 0.25), 4.4) : '',
    eyes(random, rider),
    line(brows, brow, random.pick([5, 7, 9])),
    line(nose, darker(skin, 0.34), 5),
    worn === 'fullHelmet' ? '' : mouth(random, rider),
    glasses(random),
  ].join('');
}

function eyes(random: Random, { skin, isMan }: Rider): string {
  // The offset x is added on both sides, not mirrored, so the highlights of both eyes sit on the
  // same side of the pupil.
  const pair = (x: number, y: number, r: number, colour: string) =>
    circle(x - 42, y, r, colour) + circle(x + 42, y, r, colour);
  const dots = pair(0, 0, 8.5, INK) + pair(3, -3, 2.6, '#fff');
  const open = ellipse(-42, 0, 15, 11, '#fff') + ellipse(42, 0, 15, 11, '#fff') + pair(2, 0, 8, INK);
  const laughing = line('M-56 4Q-42 -12 -28 4M28 4Q42 -12 56 4', INK, 6);
  const lashes = 'M-58 -6L-52 -9M58 -6L52 -9M-54 -12L-49 -13M54 -12L49 -13';
  // A dark skin skips the pick altogether. Otherwise dots fill two of the four entries, which
  // makes them the likeliest eyes.
  return (
    // In a dark face, dark eyes are only visible with their white.
    (isDark(skin) ? open : random.pick([dots, dots, laughing, open])) +
    (!isMan && random.chance(0.5) ? line(lashes, INK, 3.4) : '')
  );
}

function mouth(random: Random, { isBearded, isMan }: Rider): string {
  // A bearded rider has one fixed open smile, and no random draw is made for it.
  if (isBearded) {
    return (
      shape('M-24 62Q0 70 24 62Q18 86 0 86Q-18 86 -24 62Z', LIPS) +
      shape('M-20 64Q0 71 20 64L17 72Q0 77 -17 72Z', TEETH)
    );
  }
  const smiles = [
    line('M-30 64Q0 92 30 64', LIPS, 6),
    line('M-22 70Q6 84 30 62', LIPS, 6),
    shape('M-34 60Q0 70 34 60Q28 96 0 96Q-28 96 -34 60Z', LIPS) +
      shape('M-29 63Q0 72 29 63L25 74Q0 80 -25 74Z', TEETH),
  ];
  const painted =
    shape('M-26 68Q-12 60 0 65Q12 60 26 68Q12 86 0 86Q-12 86 -26 68Z', '#b8443f') +
    line('M-22 69Q0 75 22 69', LIPS, 2.4);
  // The painted lips join the three smiles as a fourth choice, for riders who are not men.
  return random.pick(isMan ? smiles : [...smiles, painted]);
}

function glasses(random: Random): string {
  const round =
    'M-74 -14Q-42 -26 -12 -14Q-10 26 -42 26Q-74 24 -74 -14ZM74 -14Q42 -26 12 -14Q10 26 42 26Q74 24 74 -14Z';
  const bridge = line('M-12 -10Q0 -18 12 -10', '#b98a3a', 4);
  const frame = 'stroke="#b98a3a" stroke-width="4"';
  const square = 'rx="9" fill-opacity=".2" stroke="#2f3440" stroke-width="5"';
  // Five of the eight entries are empty, so most faces stay without glasses.
  return random.pick([
    '',
    '',
    '',
    '',
    '',
    shape(round, '#ffffff', `fill-opacity=".25" ${frame}`) + bridge,
    shape(round, '#33404e', frame) +
      bridge +
      line('M-60 -6L-48 10M24 -6L36 10', '#ffffff', 4, 'opacity=".5"'),
    rect(-72, -20, 58, 40, '#ffffff', square) +
      rect(14, -20, 58, 40, '#ffffff', square) +
      line('M-14 -4Q0 -12 14 -4', '#2f3440', 5),
  ]);
}

/**
 * isBearded is not looked at here, so the caller has to decide whether to draw a beard.
 */
export function beard(random: Random, { hair, skin }: Rider): string {
  const moustache = shape(
    'M0 46Q-20 38 -40 58Q-46 66 -52 62Q-40 78 0 62Q40 78 52 62Q46 66 40 58Q20 38 0 46Z',
    hair,
  );
  const short = 'M-101 6Q-92 44 -60 50Q-30 36 0 44Q30 36 60 50Q92 44 101 6V30Q96 122 0 132Q-96 122 -101 30Z';
  const full = 'M-101 0Q-94 40 -60 50Q-30 36 0 44Q30 36 60 50Q94 40 101 0V40Q106 150 0 176Q-106 150 -101 40Z';
  // The third entry reuses the short outline with only 30 percent of the hair colour mixed into
  // the skin, which reads as stubble.
  return random.pick([
    shape(full, hair),
    shape(short, hair),
    shape(short, mix(skin, hair, 0.3)),
    moustache,
    moustache + shape('M-24 92Q0 84 24 92Q28 140 0 150Q-28 140 -24 92Z', hair),
  ]);
}
