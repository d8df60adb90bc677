/*
 * Turns positions in motorcycle units into SVG strings for the pieces the machines are built from.
 * Larger y is higher and larger x is nearer the front wheel. The surrounding group sets round line
 * ends, which would close narrow gaps, so the spokes, studs and spring coils ask for butt ends.
 */
import { darker, lighter } from './colour';
import { circle, ellipse, line, n, type Point, polyline, ring, shape, svg } from './svg';

/** The colours of one motorcycle. */
export interface Finish {
  readonly paint: string;
  readonly accent: string;
  readonly seat: string;
  readonly metal: string;
  readonly engine: string;
  readonly rubber: string;
  /**
   * Chosen without the scene's light mixed in, unlike the other six colours.
   */
  readonly glass: string;
}

export function castWheel(x: number, y: number, radius: number, finish: Finish): string {
  // For a radius of 31 this is 22, and the tyre's stroke, 9 wide around 26.5, fills exactly 22 to
  // 31.
  const rim = radius - 9;
  // The dashes of a wide ring look like spokes; this gap gives five pairs.
  const gap = (rim * Math.PI) / 5 - 6.4;
  // A stroke as wide as the rim, on a circle of half its radius, reaches the centre. That circle
  // is rim * π long, 69.1 for a rim of 22, which holds five patterns of 6.4 + 7.42.
  return [
    ring(x, y, radius - 4.5, finish.rubber, 9),
    ring(x, y, rim, finish.engine, 2.6),
    ring(
      x,
      y,
      rim / 2,
      finish.engine,
      rim,
      `stroke-dasharray="1.9 2.6 1.9 ${n(gap, 2)}" stroke-linecap="butt"`,
    ),
    ring(x, y, 12, finish.metal, 3, 'stroke-dasharray="5 1.4"'),
    circle(x, y, 5, finish.engine),
  ].join('');
}

export function spokedWheel(
  x: number,
  y: number,
  radius: number,
  finish: Finish,
  tyre: number,
  studded = false,
): string {
  const rim = radius - tyre - 1;
  // The studs lie under the tyre, which shrinks by 1 to show them: at radius 35 they reach 36 and
  // the tyre 34. The dashes repeat 24 times around, giving 24 thin spokes.
  return [
    studded
      ? ring(x, y, radius - 1, finish.rubber, 4, 'stroke-dasharray="3.4 2.4" stroke-linecap="butt"')
      : '',
    ring(x, y, radius - tyre / 2 - (studded ? 1 : 0), finish.rubber, tyre),
    ring(
      x,
      y,
      rim / 2,
      finish.metal,
      rim,
      `stroke-dasharray=".5 ${n((rim * Math.PI) / 24 - 0.5, 3)}" stroke-linecap="butt"`,
    ),
    ring(x, y, rim, finish.metal, 2.2),
    ring(x, y, 9, finish.metal, 2.4, 'stroke-dasharray="4 1.2"'),
    circle(x, y, 4.6, finish.engine),
  ].join('');
}

/** From the axle up to the steering head: a wide lower leg, and the tube that slides in it. */
export function fork([x, y]: Point, [headX, headY]: Point, finish: Finish, legs: string): string {
  const middle: Point = [x + (headX - x) * 0.5, y + (headY - y) * 0.5];
  // The wider leg is painted second to cover the joint halfway up.
  return (
    line(polyline([middle, [headX, headY]]), finish.metal, 3.4) +
    line(polyline([[x, y], middle]), legs, 5.6) +
    circle(x, y, 3.2, finish.engine)
  );
}

export function spring([x, y]: Point, [topX, topY]: Point, finish: Finish): string {
  return (
    line(
      polyline([
        [x, y],
        [topX, topY],
      ]),
      finish.engine,
      3,
    ) +
    line(
      polyline([
        [x + (topX - x) * 0.2, y + (topY - y) * 0.2],
        [topX, topY],
      ]),
      finish.metal,
      7,
      'stroke-dasharray="1.6 2" stroke-linecap="butt"',
    )
  );
}

export const handlebar = (from: Point, to: Point, finish: Finish): string =>
  line(polyline([from, to]), finish.metal, 3) +
  line(polyline([to, [to[0] - 8, to[1] + 1]]), finish.rubber, 5) +
  mirror(to, [to[0] + 5, to[1] + 10], finish);

export const mirror = (from: Point, to: Point, finish: Finish): string =>
  line(polyline([from, to]), finish.rubber, 1.6) + ellipse(to[0], to[1] + 1, 5.4, 3.2, finish.rubber);

/**
 * `x` is the lamp's face; the shell reaches 1.5 radii back from it.
 */
export const headlight = (x: number, y: number, radius: number, finish: Finish): string =>
  shape(
    svg`M${x} ${y + radius}Q${x - radius * 1.5} ${y + radius * 0.8} ${x - radius * 1.5} ${y}Q${x - radius * 1.5} ${y - radius * 0.8} ${x} ${y - radius}Z`,
    finish.engine,
  ) +
  ellipse(x, y, radius * 0.42, radius, finish.metal) +
  ellipse(x + 1, y, radius * 0.3, radius * 0.78, finish.glass);

/**
 * `x` and `y` are the lower rear corner, and the lower front corner is cut off. The straps stop at
 * 56 % of the height, below the lid's seam at 68 %.
 */
export const box = (x: number, y: number, width: number, height: number, colour: string): string =>
  shape(
    svg`M${x} ${y + 4}Q${x} ${y} ${x + 4} ${y}H${x + width - 8}L${x + width} ${y + 10}V${y + height - 4}Q${x + width} ${y + height} ${x + width - 4} ${y + height}H${x + 4}Q${x} ${y + height} ${x} ${y + height - 4}Z`,
    darker(colour, 0.12),
  ) +
  line(svg`M${x + 1} ${y + height * 0.68}H${x + width - 1}`, darker(colour, 0.5), 1.6) +
  line(
    svg`M${x + 8} ${y + 6}V${y + height * 0.56}M${x + width - 12} ${y + 6}V${y + height * 0.56}`,
    lighter(colour, 0.5),
    2,
  );
