/*
 * Draws a wooden table and things lying on it, looking straight down. The boards cover the whole
 * canvas, so they must be painted before anything that lies on them. Cup, map and gloves are drawn
 * around their own origin, and a group transform then moves and turns them to the given point.
 */
import { darker, lighter } from './colour';
import type { Random } from './random';
import { type Canvas, circle, ellipse, group, line, n, rect, shape, svg } from './svg';

// Things on a table, seen from above.

export const CUPS = ['#f3ead6', '#c8452f', '#2f6f78', '#e0b04f', '#4a5a6a'] as const;

/** A table of boards that fills the picture. */
export function planks(canvas: Canvas, random: Random, wood: string): void {
  const { width, height } = canvas;
  // Five boards share the height, and each stops 3 units short, so that the wood painted
  // underneath shows as a joint beside tinted boards.
  const board = height / 5;
  canvas.add(rect(0, 0, width, height, wood));
  for (let index = 0; index < 5; index++) {
    canvas.add(
      rect(0, index * board, width, board - 3, random.pick([lighter(wood, 0.06), darker(wood, 0.06), wood])),
    );
  }
  // Starting as far left as -100 lets some lines of grain run in from beyond the edge.
  const grain = Array.from(
    { length: 26 },
    () =>
      `M${n(random.between(-100, width), 0)} ${n(random.between(0, height), 0)}q60 ${random.whole(-5, 5)} ${random.whole(120, 300)} 0`,
  );
  canvas.add(line(grain.join(''), darker(wood, 0.35), 2, 'opacity=".3" stroke-linecap="round"'));
}

export function cupFromAbove(canvas: Canvas, random: Random, x: number, y: number, r: number): void {
  const cup = random.pick(CUPS);
  const turn = random.whole(-60, 60);
  const heart = svg`M0 ${r * 0.42}C${-r * 0.7} ${-r * 0.05} ${-r * 0.3} ${-r * 0.5} 0 ${-r * 0.18}C${r * 0.3} ${-r * 0.5} ${r * 0.7} ${-r * 0.05} 0 ${r * 0.42}Z`;
  // Five sagging strokes make the leaf. They narrow as they go down, from 0.42 of the radius on
  // either side to 0.18, and the stem is drawn through them.
  const leaf = Array.from(
    { length: 5 },
    (_, index) =>
      svg`M${-r * (0.42 - index * 0.06)} ${r * (-0.28 + index * 0.16)}Q0 ${r * (-0.02 + index * 0.16)} ${r * (0.42 - index * 0.06)} ${r * (-0.28 + index * 0.16)}`,
  );
  const milk = random.chance(0.5)
    ? shape(heart, '#f4e3c8')
    : line(svg`${leaf.join('')}M0 ${-r * 0.5}V${r * 0.52}`, '#f4e3c8', r * 0.075, 'stroke-linecap="round"');
  // Shadow and saucer stay outside the turned group, so the shadow falls the same way whatever the
  // turn. The handle begins at 0.9 of the radius and is drawn before the cup, whose edge at 1.04
  // hides its inner end.
  canvas.add(
    circle(x + 8, y + 12, r * 1.62, '#10182a', 'opacity=".22"'),
    circle(x, y, r * 1.6, '#f3ead6'),
    circle(x, y, r * 1.3, '#e4d8bf'),
    group(
      svg`transform="translate(${x} ${y}) rotate(${turn})"`,
      line(svg`M${r * 0.9} 0h${r * 0.5}`, darker(cup, 0.15), r * 0.2, 'stroke-linecap="round"'),
      circle(0, 0, r * 1.04, cup),
      circle(0, 0, r * 0.9, '#7a4a2c'),
      circle(0, 0, r * 0.82, '#a5683b'),
      milk,
      line(
        svg`M${-r * 1.42} ${r * 0.2}L${-r * 1.1} ${r * 1.05}`,
        '#b9b7b0',
        r * 0.09,
        'stroke-linecap="round"',
      ),
      ellipse(-r * 1.42, r * 0.14, r * 0.11, r * 0.19, '#cfccc4'),
    ),
  );
}

/** A folded map with a route on it. */
export function map(canvas: Canvas, random: Random, x: number, y: number, size: number): void {
  const half = size / 2;
  // The bends are random but their control points stay within half the size of the middle, so the
  // route cannot leave the paper. Its end, at 0.7 and -0.7 of the half, must match the red dot
  // drawn last.
  const route = svg`M${-half * 0.8} ${half * 0.7}C${-half * 0.2} ${random.between(-half, half)} ${half * 0.1} ${random.between(-half, half)} ${half * 0.7} ${-half * 0.7}`;
  const heights = [0.12, 0.22, 0.32].map((r) =>
    ellipse(
      -half * 0.2,
      -half * 0.4,
      size * r,
      size * r * 0.7,
      'none',
      `stroke="#b9c4a0" stroke-width="2.5"`,
    ),
  );
  canvas.add(
    group(
      svg`transform="translate(${x} ${y}) rotate(${random.whole(-24, 24)})"`,
      rect(-half + 7, -half * 1.25 + 10, size, size * 1.25, '#10182a', 'opacity=".2"'),
      rect(-half, -half * 1.25, size, size * 1.25, '#f1e7cd'),
      shape(
        svg`M${-half} ${half * 0.5}Q0 ${half * 0.2} ${half} ${half * 0.8}V${half * 1.25}H${-half}Z`,
        '#a9cdd0',
      ),
      ...heights,
      rect(0, -half * 1.25, half, size * 1.25, '#10182a', 'opacity=".07"'),
      line(svg`M${-half} ${-half * 0.3}H${half}`, '#d8caa8', 2),
      line(route, '#c8452f', 6, 'stroke-linecap="round" stroke-dasharray="14 9"'),
      circle(half * 0.7, -half * 0.7, 9, '#c8452f'),
    ),
  );
}

export function gloves(canvas: Canvas, random: Random, x: number, y: number, size: number): void {
  const leather = random.pick(['#2b2a2e', '#8a5a3a', '#c99a5a', '#5b3a2a']);
  // The hand is drawn in fixed units and scaled by size / 100. That factor is formatted beforehand
  // with two digits, because the tag would round a number to one: 1.25 would become 1.3. `dx` is
  // applied before the scale, so it does not grow with the size.
  const glove = (turn: number, dx: number, colour: string) =>
    group(
      svg`transform="translate(${x + dx} ${y}) rotate(${turn}) scale(${n(size / 100, 2)})" stroke-linecap="round"`,
      line('M-17 -22L-20 -52M-6 -26L-7 -62M6 -26L7 -60M17 -20L21 -48M20 8L38 -14', colour, 12),
      shape('M-24 -26Q0 -36 24 -26L24 20L18 50H-18L-24 14Z', colour),
      shape('M-20 30H20L18 52H-18Z', darker(colour, 0.3)),
      line('M-14 -14H14', lighter(colour, 0.3), 3),
    );
  canvas.add(glove(24, 8, darker(leather, 0.15)), glove(-14, -14, leather));
}
