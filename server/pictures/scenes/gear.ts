/*
 * Lays one piece of gear on a cloth on a table of planks. The drawings in `things` return markup
 * in units around their own middle, and `gearScene` turns, scales and places them. Helmet and
 * gloves come from shared helpers that take a position and size instead, so they have branches of
 * their own. One colour and a different trim are picked for the drawings in `things`, though some
 * use just the colour.
 */
import { darker, lighter } from '../colour';
import { helmet } from '../objects';
import type { Random } from '../random';
import { type Canvas, circle, group, line, n, rect, shape, svg } from '../svg';
import { gloves, planks } from '../tabletop';

/**
 * Serves for both the main colour and the trim, so the list needs at least two different entries.
 */
const CLOTHS = ['#2b2e3a', '#8a5a3a', '#d8c8a4', '#4f6b46', '#2f4a6d', '#7d2e38', '#e0b04f'] as const;

/** Draws a thing within 100 units around its middle. */
type Draw = (colour: string, trim: string) => string[];

/**
 * The list is in painting order. Seams and folds are darker shades of the same colour, so they
 * suit any colour that is picked.
 */
const jacket: Draw = (colour, trim) => [
  // Sleeves, then the body over them
  shape('M-46 -62L-96 34L-70 50L-38 -6Z', darker(colour, 0.14)),
  shape('M46 -62L96 34L70 50L38 -6Z', darker(colour, 0.14)),
  line('M-92 26L-68 42M92 26L68 42', trim, 7),
  shape('M-22 -74Q0 -64 22 -74L48 -62L44 74Q0 84 -44 74L-48 -62Z', colour),
  shape('M-22 -74Q0 -64 22 -74L14 -56Q0 -48 -14 -56Z', darker(colour, 0.4)),
  line('M-47 -22H47', trim, 9),
  line('M0 -54V80', darker(colour, 0.45), 3.4),
  line('M-34 24L-14 30M34 24L14 30', darker(colour, 0.4), 3.4, 'stroke-linecap="round"'),
  shape('M-47 -60L-24 -72L-30 -44L-47 -36ZM47 -60L24 -72L30 -44L47 -36Z', lighter(colour, 0.14)),
];

/**
 * Both legs are one shape that parts at 0, -22. The trim makes the knee patches.
 */
const trousers: Draw = (colour, trim) => [
  shape('M-44 -88H44L52 86H12L0 -22L-12 86H-52Z', colour),
  shape('M-44 -88H44L45 -74H-45Z', darker(colour, 0.4)),
  line('M0 -74V-40M-30 -70Q-32 -50 -46 -48M30 -70Q32 -50 46 -48', darker(colour, 0.4), 3),
  shape('M-46 4H-16L-18 34H-48ZM46 4H16L18 34H48Z', trim),
];

const boots: Draw = (colour, trim) => {
  // Drawn once around its own origin and placed twice. The first is smaller and higher and partly
  // covered by the second, so it seems to stand behind.
  const boot = (place: string) =>
    group(
      `transform="${place}"`,
      shape('M-26 -78H16L18 20Q44 26 58 42Q64 52 62 62H-26Z', colour),
      shape('M-28 60H64V70Q64 74 58 74H-6V70H-12V74H-28Z', darker(colour, 0.55)),
      shape('M20 24Q44 28 56 44L34 50Q22 40 20 24Z', lighter(colour, 0.16)),
      line('M-26 -46H17M-26 -16H18M-26 12H18', trim, 6),
      rect(4, -52, 10, 12, '#cfd3d2', 'rx="2"'),
      rect(5, -22, 10, 12, '#cfd3d2', 'rx="2"'),
    );
  return [boot('translate(-34 -6) scale(.92)'), boot('translate(22 8)')];
};

/**
 * The handle ends at y = -44, just below the top of the body at -48, so the body drawn over it
 * hides the ends.
 */
const bag: Draw = (colour, trim) => [
  line('M-40 -44Q-38 -76 0 -76Q38 -76 40 -44', darker(colour, 0.45), 8),
  rect(-84, -48, 168, 108, colour, 'rx="22"'),
  rect(-84, 6, 168, 54, darker(colour, 0.12), 'rx="22"'),
  rect(-44, 2, 88, 42, darker(colour, 0.26), 'rx="8"'),
  line('M-62 -48V60M62 -48V60', trim, 9),
  line('M-74 -22H74', darker(colour, 0.45), 3.4),
  rect(-68, 12, 12, 16, '#cfd3d2', 'rx="3"'),
  rect(56, 12, 12, 16, '#cfd3d2', 'rx="3"'),
];

/**
 * The dark neck opening comes to a point at 0, -18, exactly where the zip starts.
 */
const vest: Draw = (colour, trim) => [
  shape('M-24 -78Q0 -60 24 -78L44 -70Q36 -34 56 -18L50 74Q0 84 -50 74L-56 -18Q-36 -34 -44 -70Z', colour),
  shape('M-24 -78Q0 -60 24 -78L0 -18Z', darker(colour, 0.4)),
  line('M0 -18V80', darker(colour, 0.45), 3.4),
  line('M-54 10H54M-52 42H52', trim, 8),
];

/**
 * The cap reaches 4 units over the top of the body, so no gap shows between them.
 */
const flask: Draw = (colour, trim) => [
  rect(-26, -52, 52, 132, colour, 'rx="12"'),
  rect(-26, -52, 14, 132, lighter(colour, 0.25), 'rx="7"'),
  rect(-22, -86, 44, 38, trim, 'rx="8"'),
  rect(-26, 40, 52, 10, trim),
  circle(0, 0, 11, darker(colour, 0.3)),
];

/**
 * The glass is translucent and lets the cloth show through. The chosen colour appears just in the
 * lower edge.
 */
const screen: Draw = (colour) => [
  shape('M-58 78Q-66 -60 0 -88Q66 -60 58 78Q0 60 -58 78Z', '#8fc0cf', 'opacity=".75"'),
  shape('M-44 60Q-50 -44 -6 -74Q-26 -20 -22 56Z', '#ffffff', 'opacity=".35"'),
  line('M-58 78Q0 60 58 78', darker(colour, 0.3), 8, 'stroke-linecap="round"'),
  ...[-34, 0, 34].map((x) => circle(x, 62 - Math.abs(x) * 0.06, 4.4, '#2b2e3a')),
];

const springs: Draw = (colour) =>
  [-34, 34].flatMap((x) => [
    line(svg`M${x} -84V84`, '#9aa0a6', 9, 'stroke-linecap="round"'),
    line(svg`M${x} -62V62`, colour, 36, 'stroke-dasharray="6 7"'),
    circle(x, -84, 9, '#555b66'),
    circle(x, 84, 9, '#555b66'),
  ]);

/**
 * The factor -0.8 bends each cable towards the middle: from y = -30 it ends at -6, and from 30 at
 * 6.
 */
const grips: Draw = (colour, trim) =>
  [-30, 30].flatMap((y) => [
    rect(-78, y - 16, 132, 32, '#20232c', 'rx="13"'),
    line(svg`M-60 ${y}H40`, '#454a58', 30, 'stroke-dasharray="3 7"'),
    rect(46, y - 21, 15, 42, colour, 'rx="5"'),
    line(svg`M60 ${y}q26 2 22 ${-y * 0.8}`, trim, 4, 'stroke-linecap="round"'),
  ]);

const bars: Draw = (colour) => [
  line('M-70 -50Q-84 10 -46 62H46Q84 10 70 -50M-62 -16H-22M62 -16H22', colour, 13, 'stroke-linecap="round"'),
  line('M-72 -44Q-82 8 -48 56', lighter(colour, 0.4), 3.4, 'stroke-linecap="round"'),
  ...[-70, 70].map((x) => circle(x, -50, 9, '#cfd3d2')),
];

/**
 * The keys are the names that `gearScene` accepts and picks from, and `Thing` is derived from
 * them. A new drawing added here is therefore part of all three.
 */
const things = { jacket, trousers, boots, bag, vest, flask, screen, springs, grips, bars };

export type Thing = keyof typeof things | 'helmet' | 'gloves';

/** What a rider wears, carries or mounts, laid out on a table. */
export function gearScene(canvas: Canvas, random: Random, thing?: string): void {
  const { width, height } = canvas;
  const unit = Math.min(width, height);
  planks(canvas, random, random.pick(['#a8703f', '#6b4a36', '#5d6f72', '#b58a5c']));
  const [middle, high] = [width / 2, height / 2];
  const cloth = random.pick(['#efe4cc', '#2f5f68', '#d9b35a', '#c9d2c8', '#b9604a']);
  // The cloth's tilt in degrees. The thing is turned the other way by 60% of it, so a cloth at 5
  // has its thing at -3 and the two don't look aligned.
  const turn = random.between(-7, 7);
  // The shadow is the cloth's own size, shifted by 1% of `unit` to the right and 2% down. The
  // stitching keeps 2.5% inside the edge all round.
  canvas.add(
    group(
      svg`transform="translate(${middle} ${high}) rotate(${turn})"`,
      rect(-unit * 0.47, -unit * 0.43, unit * 0.96, unit * 0.9, '#10182a', 'opacity=".22" rx="10"'),
      rect(-unit * 0.48, -unit * 0.45, unit * 0.96, unit * 0.9, cloth, 'rx="10"'),
      rect(
        -unit * 0.455,
        -unit * 0.425,
        unit * 0.91,
        unit * 0.85,
        'none',
        `rx="6" stroke="${lighter(cloth, 0.45)}" stroke-width="3" stroke-dasharray="11 8"`,
      ),
    ),
  );
  const colour = random.pick(CLOTHS);
  // Leaving out the main colour keeps stripes and straps visible.
  const trim = random.pick(CLOTHS.filter((other) => other !== colour));
  // A drawing of 200 units then fills 78% of the shorter side, which leaves a border of cloth
  // around it.
  const size = unit * 0.0039;
  // Only a missing name leads to a random pick, with one chance in twelve for each. An empty
  // string counts as a name and, like others that aren't known, ends at the helmet.
  // `Object.hasOwn` keeps inherited names such as `toString` from being taken for drawings.
  const name = thing ?? random.pick(['helmet', 'gloves', ...Object.keys(things)]);
  // `gloves` is handed the canvas and draws on it directly, unlike the other two branches, which
  // add what they are given.
  if (name === 'gloves') gloves(canvas, random, middle, high, unit * 0.62);
  else if (Object.hasOwn(things, name))
    canvas.add(
      group(
        svg`transform="translate(${middle} ${high}) rotate(${turn * -0.6}) scale(${n(size, 2)})"`,
        ...things[name as keyof typeof things](colour, trim),
      ),
    );
  else canvas.add(helmet(random, middle, high + unit * 0.27, unit * 0.58, random.chance(0.5)));
}
