/*
 * Paints a head and shoulders before a plain or simply patterned backdrop. The two public
 * portraits settle the looks, and `draw` adds colours to make one `Rider`, which the functions for
 * hair, body, face and headwear share. Those parts return markup in common units with the origin
 * between the eyes, so they fit together without further placing. The order in which `draw` lists
 * them decides what covers what.
 */
import { darker, lighter } from '../colour';
import { beard, face, head, isDark, SKINS } from '../face';
import { hairBehind, hairInFront, headwear, type Rider } from '../headwear';
import type { Random } from '../random';
import { type Canvas, circle, group, line, n, rect, shape, svg } from '../svg';

const HAIRS = [
  '#2a211f',
  '#4a3024',
  '#7a4c2c',
  '#b8763a',
  '#d9b36a',
  '#a8452c',
  '#b9b6b0',
  '#ece6da',
] as const;
/**
 * Used in place of `HAIRS` when `isDark` holds for the skin.
 */
const DARK_HAIRS = ['#1f1917', '#2a211f', '#3a2620', '#b9b6b0'] as const;
const GROUNDS = [
  '#e9b872',
  '#7fb0ae',
  '#d9825b',
  '#9db17c',
  '#e6cfa3',
  '#6d8fae',
  '#c98f86',
  '#4f7a7c',
  '#8b7fa3',
] as const;
const COATS = [
  '#2f3440',
  '#7d2e38',
  '#2f6f78',
  '#8a5a3a',
  '#4f6b46',
  '#c8452f',
  '#d9a441',
  '#33507a',
] as const;
const GEAR = [
  '#c8452f',
  '#f0e2c4',
  '#2f6f78',
  '#e0893a',
  '#2f3440',
  '#d9a441',
  '#4f6b46',
  '#33507a',
] as const;
/**
 * `draw` leaves out the colour equal to the gear, so the trim stays visible on it.
 */
const TRIMS = ['#f0e2c4', '#c8452f', '#2f3440', '#d9a441', '#7fb0ae'] as const;

/** A random face. */
export const portrait = (canvas: Canvas, random: Random): void =>
  (random.chance(0.5) ? womanPortrait : manPortrait)(canvas, random);

/**
 * Long hair is listed twice and so comes up two times in seven. The headscarf is added to the
 * shared list here and has one chance in fourteen.
 */
export const womanPortrait = (canvas: Canvas, random: Random): void =>
  draw(canvas, random, {
    isMan: false,
    isBearded: false,
    hairstyle: random.pick(['long', 'long', 'bob', 'bun', 'braids', 'curls', 'short']),
    headwear: random.pick([...HEADWEAR, 'headscarf']),
  });

/**
 * Six in ten have a beard, decided apart from the hairstyle, so a bald head may have one too.
 */
export const manPortrait = (canvas: Canvas, random: Random): void =>
  draw(canvas, random, {
    isMan: true,
    isBearded: random.chance(0.6),
    hairstyle: random.pick(['short', 'short', 'quiff', 'curls', 'bald']),
    headwear: random.pick(HEADWEAR),
  });

/**
 * The repeats are weights: of 13 entries, four are open helmets, one is a full helmet and five are
 * bare heads.
 */
const HEADWEAR = [
  'openHelmet',
  'openHelmet',
  'openHelmet',
  'openHelmet',
  'fullHelmet',
  'none',
  'none',
  'none',
  'none',
  'none',
  'beanie',
  'bandana',
  'cap',
] as const;

/** Draws a portrait in a square, centred between the eyes. A face is 200 units wide. */
function draw(
  canvas: Canvas,
  random: Random,
  looks: Pick<Rider, 'isMan' | 'isBearded' | 'hairstyle' | 'headwear'>,
): void {
  const { width, height } = canvas;
  const skin = random.pick(SKINS);
  const gear = random.pick(GEAR);
  const hair = isDark(skin) ? random.pick(DARK_HAIRS) : random.pick(HAIRS);
  const trim = random.pick(TRIMS.filter((other) => other !== gear));
  const rider: Rider = { ...looks, skin, hair, gear, trim };
  // Goes straight to the canvas, so it has to come before the figure's group.
  backdrop(canvas, random, gear);
  // 460 units span the shorter side, so a face takes up about 43% of it. On a square of 920 the
  // scale is 2.
  const size = Math.min(width, height) / 460;
  // Hair is split in two so that one part falls behind the shoulders and the other over the
  // forehead. The beard goes under the features of the face, and headwear comes last to sit on the
  // hair. The round line ends set here also reach the parts inside.
  canvas.add(
    group(
      svg`transform="translate(${width / 2} ${height / 2 + 12 * size}) scale(${n(size, 2)})" stroke-linecap="round" stroke-linejoin="round"`,
      hairBehind(rider),
      body(random, rider),
      head(random, rider),
      rider.isBearded ? beard(random, rider) : '',
      face(random, rider),
      hairInFront(rider),
      headwear(random, rider),
    ),
  );
}

function backdrop(canvas: Canvas, random: Random, gear: string): void {
  const { width, height } = canvas;
  const colour = random.pick(GROUNDS.filter((ground) => ground !== gear));
  canvas.add(rect(0, 0, width, height, canvas.fade(lighter(colour, 0.18), colour)));
  // A value without a figure below leaves the plain gradient.
  const figure = random.whole(0, 3);
  if (figure === 0)
    canvas.add(circle(width / 2, height * 0.46, height * 0.39, lighter(colour, 0.4), 'opacity=".6"'));
  if (figure === 1) {
    // Two peaks, at 26% and 80% of the width, closed along the bottom edge so that the shape fills
    // as solid ground.
    const far = svg`M0 ${height * 0.7}L${width * 0.26} ${height * 0.36}L${width * 0.5} ${height * 0.66}L${width * 0.8} ${height * 0.3}L${width} ${height * 0.6}V${height}H0Z`;
    canvas.add(
      circle(width * 0.2, height * 0.2, height * 0.08, '#fff3d2', 'opacity=".8"'),
      shape(far, darker(colour, 0.25), 'opacity=".6"'),
    );
  }
  if (figure === 2) {
    const rays = Array.from({ length: 12 }, (_, index) => {
      const angle = (index * Math.PI) / 6;
      // Width and height stretch the ray separately, so the ends lie on an ellipse that is outside
      // the canvas at any proportions.
      const corner = (turn: number) =>
        svg`${width / 2 + Math.cos(angle + turn) * width} ${height / 2 + Math.sin(angle + turn) * height}`;
      return svg`M${width / 2} ${height / 2}L${corner(-0.13)}L${corner(0.13)}Z`;
    });
    canvas.add(shape(rays.join(''), lighter(colour, 0.4), 'opacity=".4"'));
  }
}

function body(random: Random, { skin, trim }: Rider): string {
  const coat = random.pick(COATS);
  // Runs down to 270. On a square the bottom edge is at 230 - 12 = 218 in these units, so the
  // shoulders are cut off by the picture and don't end within it.
  const shoulders = 'M-230 270Q-226 196 -140 174L-58 150H58L140 174Q226 196 230 270Z';
  const neck =
    shape('M-46 70H46V150Q46 186 0 190Q-46 186 -46 150Z', darker(skin, 0.12)) +
    shape('M-46 92Q0 140 46 92V112Q0 158 -46 112Z', darker(skin, 0.3), 'opacity=".5"');
  const stripe = random.chance(0.5)
    ? shape('M-196 200L-168 184L-150 270H-184ZM196 200L168 184L150 270H184Z', trim)
    : '';
  // All four fronts are built and one is kept, which costs little as they are plain strings. The
  // neckerchief's spots are steps of no length and show as dots just because of the round line
  // ends set in `draw`.
  const front = random.pick([
    // Zipped jacket with a collar
    shape('M-62 146L-30 176L0 270H-40L-92 166ZM62 146L30 176L0 270H40L92 166Z', lighter(coat, 0.16)) +
      line('M0 200V270', '#d8d3c6', 4, 'stroke-dasharray="5 4"'),
    // Scarf
    shape('M-66 146Q0 190 66 146L74 176Q0 226 -74 176Z', trim) +
      shape('M18 186L58 178L66 262L34 268Z', darker(trim, 0.12)) +
      line('M-52 168Q0 204 52 168', darker(trim, 0.3), 3),
    // Neckerchief
    shape('M-68 146Q0 186 68 146L72 166L6 250Q0 256 -6 250L-72 166Z', trim) +
      line('M-40 176h0M-12 190h0M18 188h0M42 174h0M-16 212h0M14 214h0M0 234h0', lighter(trim, 0.6), 7),
    // Shirt under an open jacket
    shape('M-46 152Q0 200 46 152L70 270H-70Z', '#efe6d2') +
      shape(
        'M-62 146L-92 168L-70 270H-30Q-64 200 -62 146ZM62 146L92 168L70 270H30Q64 200 62 146Z',
        lighter(coat, 0.14),
      ),
  ]);
  // The coat covers the lower neck, so a piece in the same skin shade is laid over it again to cut
  // the neckline. The front comes last and frames that opening.
  return (
    neck +
    shape(shoulders, coat) +
    stripe +
    shape('M-46 148Q0 196 46 148V130H-46Z', darker(skin, 0.12)) +
    front
  );
}
