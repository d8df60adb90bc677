/*
 * Builds tools and parts as markup from a point and a size. Nearly all measures are shares of that
 * size, so one drawing serves at different scales. Hanging tools measure downwards from their
 * point, standing ones upwards, and the flat parts are centred on it. The board picks its tools at
 * random and adds them to the canvas itself; the others return strings in which later pieces cover
 * earlier ones.
 */
import { darker } from './colour';
import type { Random } from './random';
import { type Canvas, circle, ellipse, line, rect, ring, shape, svg } from './svg';

// Each tool is drawn hanging from, or standing on, the given point.

/** A board with tools on hooks. */
export function toolBoard(
  canvas: Canvas,
  random: Random,
  x: number,
  y: number,
  width: number,
  height: number,
): void {
  const board = random.pick(['#d9b27a', '#e8dcc0', '#5f7f80']);
  const left = x - width / 2;
  const top = y - height / 2;
  canvas.add(
    rect(left, top, width, height, board, 'rx="5"'),
    line(
      svg`M${left + 16} ${top + 14}H${left + width - 12}`,
      darker(board, 0.35),
      3,
      'stroke-dasharray="3 9"',
    ),
  );
  // Six hooks on seven steps leave a whole step free at both ends: a board 700 wide has them from
  // 100 to 600. Tools hang from 0.2 of the height and are at most 0.68 of it long, which keeps
  // them on the board.
  const step = width / 7;
  for (let index = 0; index < 6; index++) {
    const hook = left + step * (index + 1);
    canvas.add(
      random.pick([spanner, spanner, driver, hammer, pliers])(
        random,
        hook,
        top + height * 0.2,
        height * random.between(0.5, 0.68),
      ),
    );
  }
}

const STEEL = '#7d858e';
export const HANDLES = ['#c8452f', '#e0893a', '#2f6f78', '#2b2a2e'] as const;

/**
 * Takes a random source it does not use, so that it can stand in the same pick lists as the other
 * tools. The jaw is half a curve that `t` continues as its mirror image, which leaves it open at
 * the top.
 */
export const spanner = (_: Random, x: number, y: number, size: number): string =>
  line(svg`M${x} ${y + size * 0.1}v${size * 0.78}`, STEEL, size * 0.09) +
  ring(x, y + size * 0.92, size * 0.085, STEEL, size * 0.07) +
  line(
    svg`M${x - size * 0.1} ${y}q0 ${size * 0.14} ${size * 0.1} ${size * 0.14}t${size * 0.1} ${-size * 0.14}`,
    STEEL,
    size * 0.08,
  );

export const driver = (random: Random, x: number, y: number, size: number): string =>
  line(svg`M${x} ${y + size * 0.4}v${size * 0.56}`, STEEL, size * 0.05) +
  line(
    svg`M${x} ${y + size * 0.06}v${size * 0.32}`,
    random.pick(HANDLES),
    size * 0.14,
    'stroke-linecap="round"',
  );

export const hammer = (random: Random, x: number, y: number, size: number): string =>
  line(
    svg`M${x} ${y + size * 0.1}v${size * 0.86}`,
    random.pick(['#a8703f', '#8a5a3a']),
    size * 0.08,
    'stroke-linecap="round"',
  ) +
  shape(
    svg`M${x - size * 0.18} ${y}h${size * 0.26}l${size * 0.14} ${size * 0.16}h${-size * 0.1}l${-size * 0.06} ${-size * 0.02}h${-size * 0.24}z`,
    '#565d68',
  );

/**
 * The two handles mirror each other about `x`. The jaws are added last and cover the place where
 * the handles meet.
 */
export const pliers = (random: Random, x: number, y: number, size: number): string =>
  line(
    svg`M${x - size * 0.03} ${y + size * 0.3}q${-size * 0.14} ${size * 0.3} ${-size * 0.05} ${size * 0.62}M${x + size * 0.03} ${y + size * 0.3}q${size * 0.14} ${size * 0.3} ${size * 0.05} ${size * 0.62}`,
    random.pick(HANDLES),
    size * 0.08,
    'stroke-linecap="round"',
  ) +
  shape(
    svg`M${x - size * 0.08} ${y + size * 0.32}l${size * 0.04} ${-size * 0.3}h${size * 0.08}l${size * 0.04} ${size * 0.3}z`,
    STEEL,
  );

/**
 * Stands on `y` and rises from it. The spout starts inside the body, at 0.7 of the size, and is
 * drawn first so that the body hides its lower end.
 */
export const oilCan = (random: Random, x: number, y: number, size: number): string =>
  line(svg`M${x} ${y - size * 0.7}L${x + size * 0.7} ${y - size * 1.1}`, '#565d68', 4) +
  shape(
    svg`M${x - size * 0.4} ${y}h${size * 0.8}v${-size * 0.36}l${-size * 0.26} ${-size * 0.4}h${-size * 0.28}l${-size * 0.26} ${size * 0.4}z`,
    random.pick(HANDLES),
  );

/**
 * `y` is the floor line, where the shadow lies. The box takes up half the size above it, and the
 * handle rises another 0.12.
 */
export function toolbox(random: Random, x: number, y: number, size: number): string {
  const colour = random.pick(['#c8452f', '#2f6f78', '#e0893a']);
  return (
    ellipse(x, y, size * 0.6, size * 0.05, '#10182a', 'opacity=".35"') +
    line(
      svg`M${x - size * 0.2} ${y - size * 0.5}v${-size * 0.12}h${size * 0.4}v${size * 0.12}`,
      '#2b2a2e',
      7,
    ) +
    rect(x - size / 2, y - size * 0.5, size, size * 0.5, colour, 'rx="5"') +
    rect(x - size / 2, y - size * 0.32, size, 5, darker(colour, 0.4)) +
    circle(x, y - size * 0.3, size * 0.05, '#e8dcc0')
  );
}

/** A toothed wheel, lying flat. */
export function sprocket(random: Random, x: number, y: number, size: number): string {
  const steel = random.pick(['#8b9299', '#c99a4a', '#6d757f']);
  const holes = [0, 1, 2, 3, 4].map((index) => {
    // A fifth of a full turn in radians, which spaces the five holes evenly.
    const angle = index * 1.2566;
    return circle(
      x + Math.cos(angle) * size * 0.27,
      y + Math.sin(angle) * size * 0.27,
      size * 0.065,
      '#2b2f3a',
    );
  });
  // The teeth are dashes on a circle. Its length is 2π * 0.46, about 2.89 sizes, and a dash with
  // its gap takes 0.1445, so 20 teeth close the circle without a seam at any scale. The inner ring
  // reaches 0.43 and the toothed one begins at 0.42, so no gap opens between them.
  return (
    ring(x, y, size * 0.46, steel, size * 0.08, svg`stroke-dasharray="${size * 0.075} ${size * 0.0695}"`) +
    ring(x, y, size * 0.29, steel, size * 0.28) +
    holes.join('')
  );
}

/** Lying flat, its foot at the right. */
export function sparkPlug(x: number, y: number, size: number): string {
  // The pieces run from left to right across one full size, from x - 0.5 to x + 0.5 of it. The
  // pale body overlaps both neighbours by 0.02, which hides the joints.
  return (
    rect(x - size * 0.5, y - size * 0.05, size * 0.12, size * 0.1, '#b9bec2') +
    rect(x - size * 0.4, y - size * 0.09, size * 0.42, size * 0.18, '#f3ead6', 'rx="3"') +
    line(
      svg`M${x - size * 0.28} ${y - size * 0.09}v${size * 0.18}M${x - size * 0.18} ${y - size * 0.09}v${size * 0.18}`,
      '#d8caa8',
      3,
    ) +
    rect(x, y - size * 0.15, size * 0.16, size * 0.3, '#8b9299', 'rx="2"') +
    rect(x + size * 0.16, y - size * 0.1, size * 0.24, size * 0.2, '#a9afb4') +
    line(svg`M${x + size * 0.4} ${y + size * 0.07}h${size * 0.1}v${-size * 0.07}`, '#6d757f', 4)
  );
}
