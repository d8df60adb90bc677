/*
 * Paints a gathering of riders, two times in three as a meeting and otherwise as a ride out. Both
 * start with the country and build forward from it. The ride out asks its road for positions and
 * sizes, so the road must exist before the arch and riders. The meeting places stalls, guests and
 * motorcycles by shares of the width that can be mirrored as a whole. Cords with flags or bulbs
 * are hung last, in front of everything else.
 */
import { darker, lighter } from '../colour';
import { type Light, lights, lit, type Scene } from '../light';
import { parked } from '../motorcycles';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { riders } from '../riders';
import { drawRoad, type Road } from '../road';
import { type Canvas, circle, ellipse, line, n, type Point, rect, shape, svg } from '../svg';

/** Riders come together: at a meeting with flags and stalls, or on the road in a long row. */
export function eventScene(canvas: Canvas, random: Random): void {
  // The repeats are weights: golden, noon and dusk have two chances in seven each, night has one.
  const light = lights[random.pick(['golden', 'noon', 'dusk', 'night', 'noon', 'golden', 'dusk'])];
  random.pick([meeting, meeting, rideOut])({ canvas, random, light });
}

function rideOut(scene: Scene): void {
  const { canvas, random } = scene;
  const { width, height } = canvas;
  const region = chooseRegion(random);
  const foot = height * random.between(0.44, 0.52);
  const ground = drawCountry(scene, region, { foot, high: height * 0.34 });
  // The road is laid on the ground that `drawCountry` returned, with its horizon slightly above
  // the foot of the country.
  const road = drawRoad(scene, ground, {
    horizon: foot - height * 0.015,
    eye: random.between(2.4, 3),
    end: random.between(0.35, 0.65),
    start: 0.5,
    bends: 0.13,
  });
  // Either an arch or flags, not both. The arch goes in before the riders so that they pass in
  // front of it, while the flags go in after them.
  const starts = random.chance(0.5);
  if (starts) canvas.add(arch(scene, road));
  canvas.add(...riders(scene, road, random.whole(5, 7), 0.42));
  if (!starts) canvas.add(flags(scene, [0, height * 0.1], [width, height * 0.06]));
}

/** The start: an arch over the road. */
function arch({ random, light }: Scene, road: Road): string {
  // Both feet are taken at the same distance, 5 to either side of the road's middle. Height and
  // thickness are multiples of `metre` at that point, so the arch shrinks with distance like the
  // road.
  const ahead = road.nearest * 4.2;
  const left = road.at(ahead, -5);
  const right = road.at(ahead, 5);
  const high = left.metre * 5.5;
  // Each post is straight for 60% of the height and bends over the other 40%. With `metre` at 20
  // the arch is 110 high: 66 straight, then a curve of 44.
  const course = svg`M${left.x} ${left.y}v${-high * 0.6}q0 ${-high * 0.4} ${high * 0.4} ${-high * 0.4}H${right.x - high * 0.4}q${high * 0.4} 0 ${high * 0.4} ${high * 0.4}v${high * 0.6}`;
  const wide = left.metre * 1.1;
  // The same course is stroked three times: in full colour, in pale dashes half as long as their
  // gaps, and as a faint shifted shadow.
  return (
    line(course, lit(light, random.pick(['#c8452f', '#2f6f78', '#e0a340'])), wide) +
    line(course, lit(light, '#f3ead6'), wide, svg`stroke-dasharray="${wide * 0.8} ${wide * 1.6}"`) +
    line(
      course,
      '#10182a',
      wide * 0.25,
      svg`opacity=".15" transform="translate(${wide * 0.3} ${wide * 0.3})"`,
    )
  );
}

function meeting(scene: Scene): void {
  const { canvas, random, light } = scene;
  const { width, height } = canvas;
  const region = chooseRegion(random);
  const foot = height * 0.6;
  drawCountry(scene, region, { foot, high: height * random.between(0.34, 0.44) });
  const side = random.pick([-1, 1]);
  // Turns a share into an x position on either side of the middle. -0.32 gives 18% of the width
  // when `side` is 1 and 82% when it is -1, so one list of shares serves both layouts.
  const at = (share: number) => width / 2 + side * width * share;
  canvas.add(stall(scene, at(-0.32), height * 0.73, height * 0.36));
  if (random.chance(0.7)) canvas.add(stall(scene, at(0.36), height * 0.7, height * 0.3));
  // Guests are 11% of the width apart and stray by at most 2%, so they keep their order and don't
  // bunch up.
  for (let index = 0; index < 5; index++) {
    canvas.add(
      guest(
        random,
        light,
        at(-0.14 + index * 0.11 + random.between(-0.02, 0.02)),
        height * random.between(0.74, 0.77),
        height * random.between(0.2, 0.23),
      ),
    );
  }
  const length = Math.min(width * 0.42, height * 0.54);
  // Each row lists where its motorcycles stand. The number of entries also picks the enlargement
  // below: one gives 1.6, two give 1.25 and three give 1.
  const row = random.pick([[0.34, 0, -0.34], [0.3, -0.12], [0.18, -0.26], [0.08]]);
  // Fewer riders stand closer to the viewer.
  const closer = [1.6, 1.25, 1][row.length - 1] ?? 1;
  for (const share of row) {
    const place = at(share + random.between(-0.03, 0.03));
    // The strip in which they may stand grows with the enlargement, from 87% down to about 92% of
    // the height for a single motorcycle.
    canvas.add(parked(scene, place, height * (0.87 + 0.03 * closer * random.next()), length * closer));
  }
  // `stall` tests the same 0.4 to light its inside, so bulbs and lit stalls appear together.
  // Change both at once.
  const garland = light.share > 0.4 ? bulbs : flags;
  canvas.add(garland(scene, [0, height * 0.03], [width, height * 0.09]));
  if (random.chance(0.5)) canvas.add(garland(scene, [0, height * 0.17], [width, height * 0.12]));
}

/** A point on a hanging cord between two points. */
const hang = ([x1, y1]: Point, [x2, y2]: Point, share: number): Point => [
  x1 + (x2 - x1) * share,
  y1 + (y2 - y1) * share + 4 * 62 * share * (1 - share),
];

/**
 * A quadratic curve passes halfway to its control point, so the 124 here sags by 62. That is what
 * `hang` gives at the middle, 4 * 62 * 0.5 * 0.5, and the two agree along the whole cord. If only
 * one changes, flags and bulbs leave the cord.
 */
const cord = (from: Point, to: Point): string =>
  svg`M${from[0]} ${from[1]}Q${(from[0] + to[0]) / 2} ${(from[1] + to[1]) / 2 + 124} ${to[0]} ${to[1]}`;

function flags({ light, random }: Scene, from: Point, to: Point): string {
  // One pennant for about every 46 units across, so 20 on a width of 920. `from` has to be the
  // left end, as otherwise the count isn't positive and the cord stays bare.
  const count = Math.round((to[0] - from[0]) / 46);
  // Starts the colours at a different place in the list, so that two strings need not match.
  const shift = random.whole(0, 4);
  const pennants = Array.from({ length: count }, (_, index) => {
    // The half step centres each pennant in its own slot and keeps the ends of the cord free.
    const [x, y] = hang(from, to, (index + 0.5) / count);
    const colour = ['#c8452f', '#f0e2c4', '#2f6f78', '#e0a340', '#f0e2c4'][(index + shift) % 5] ?? '#c8452f';
    return shape(svg`M${x - 15} ${y}h30l-15 38z`, lit(light, colour));
  });
  return line(cord(from, to), lit(light, '#5b4a40'), 3) + pennants.join('');
}

/**
 * Takes the same arguments as `flags` so that `meeting` can swap them. The scene goes unused
 * because the bulbs glow by themselves and aren't tinted by the light.
 */
function bulbs(_: Scene, from: Point, to: Point): string {
  const count = Math.round((to[0] - from[0]) / 52);
  const lamps = Array.from({ length: count }, (_lamp, index) => {
    const [x, y] = hang(from, to, (index + 0.5) / count);
    return circle(x, y + 8, 20, '#ffd98a', 'opacity=".22"') + circle(x, y + 8, 7, '#ffeab0');
  });
  return line(cord(from, to), '#1b2030', 3) + lamps.join('');
}

/**
 * `x` is the middle and `y` the ground, and everything else is a share of `size`.
 */
function stall({ random, light }: Scene, x: number, y: number, size: number): string {
  const cloth = lit(light, random.pick(['#c8452f', '#2f6f78', '#e0a340', '#4f6b46']));
  const white = lit(light, '#f3ead6');
  const [left, wide, top] = [x - size / 2, size, y - size * 0.86];
  const strip = wide / 6;
  // The top edge is inset by 8% on both sides while the bottom spans the full width, so the strips
  // fan out. At size 300 a strip is 42 wide above and 50 below, closed by a rounded scallop.
  const awning = Array.from({ length: 6 }, (_, index) =>
    shape(
      svg`M${left + wide * 0.08 + index * strip * 0.84} ${top}h${strip * 0.84}L${left + (index + 1) * strip} ${top + size * 0.24}a${strip / 2} ${strip * 0.4} 0 0 1 ${-strip} 0z`,
      index % 2 ? white : cloth,
    ),
  );
  const inside = light.share > 0.4 ? '#ffcf7a' : darker(cloth, 0.55);
  // The order makes the depth: the inside, then the posts, the seller, the counter that hides the
  // seller's legs, and the awning over all.
  return (
    ellipse(x, y, wide * 0.6, size * 0.035, '#10182a', 'opacity=".3"') +
    rect(left + wide * 0.08, top + size * 0.1, wide * 0.84, size * 0.5, inside) +
    line(
      svg`M${left + wide * 0.07} ${y}V${top + 6}M${left + wide * 0.93} ${y}V${top + 6}`,
      lit(light, '#7a573f'),
      7,
    ) +
    guest(random, light, x + wide * 0.1, y - size * 0.08, size * 0.62) +
    rect(left + wide * 0.03, y - size * 0.32, wide * 0.94, size * 0.32, lit(light, '#b98252')) +
    rect(left, y - size * 0.35, wide, size * 0.05, lit(light, '#e0b883')) +
    awning.join('')
  );
}

/** Somebody standing about, `size` tall. */
function guest(random: Random, light: Light, x: number, y: number, size: number): string {
  const skin = lit(light, random.pick(['#eebd98', '#c3855a', '#7c4a30', '#f6d3b8']));
  const coat = lit(
    light,
    random.pick(['#2f3440', '#7d2e38', '#2f6f78', '#8a5a3a', '#d9a441', '#c8452f', '#4f6b46']),
  );
  const hair = lit(light, random.pick(['#2a211f', '#7a4c2c', '#b9b6b0', '#d9b36a', '#a8452c']));
  // Whole numbers for the relative steps of a path, which keeps the many small figures short in
  // the markup.
  const s = (share: number) => n(size * share, 0);
  // One arm hangs down, the other bends at the elbow with the hand raised.
  const arm = random.pick([
    svg`M${x + size * 0.1} ${y - size * 0.74}l${s(0.07)} ${s(0.16)}l${s(-0.04)} ${s(0.13)}`,
    svg`M${x + size * 0.1} ${y - size * 0.74}l${s(0.1)} ${s(0.1)}l${s(0.02)} ${s(-0.16)}`,
  ]);
  // `y` is where the feet stand, and heights are measured upwards from it. Legs and arms come
  // before the coat so that it covers their upper ends.
  return (
    ellipse(x, y, size * 0.16, size * 0.02, '#10182a', 'opacity=".3"') +
    line(
      svg`M${x - size * 0.05} ${y - size * 0.44}V${y - size * 0.03}M${x + size * 0.05} ${y - size * 0.44}V${y - size * 0.03}`,
      lit(light, random.pick(['#33507a', '#2f3440', '#6b5a4a'])),
      size * 0.085,
      'stroke-linecap="round"',
    ) +
    line(
      svg`M${x - size * 0.1} ${y - size * 0.74}l${s(-0.05)} ${s(0.3)}${arm}`,
      darker(coat, 0.2),
      size * 0.07,
      'stroke-linecap="round" stroke-linejoin="round"',
    ) +
    rect(x - size * 0.12, y - size * 0.79, size * 0.24, size * 0.37, coat, `rx="${s(0.07)}"`) +
    line(svg`M${x} ${y - size * 0.76}v${s(0.32)}`, lighter(coat, 0.3), 1.6) +
    circle(x, y - size * 0.89, size * 0.075, skin) +
    shape(
      svg`M${x - size * 0.08} ${y - size * 0.87}a${s(0.08)} ${s(0.085)} 0 0 1 ${s(0.16)} 0q${s(-0.08)} ${s(-0.06)} ${s(-0.16)} 0z`,
      hair,
    )
  );
}
