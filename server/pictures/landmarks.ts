/*
 * Draws the buildings and other landmarks of outdoor scenes. The skyline, the bridge and the cliff
 * add themselves to the canvas, while the smaller things are returned as strings for the caller to
 * place. Colours pass through lit, so that everything shares the scene's time of day and fades
 * with distance. Since y grows downwards, heights are subtracted from a ground or water level.
 */
import { darker, lighter } from './colour';
import { type Light, lit, type Scene } from './light';
import type { Random } from './random';
import { line, n, type Point, polyline, rect, shape, svg } from './svg';
import type { Layer } from './terrain';

/**
 * Windows glow once the tint is stronger than 0.3, which holds for dusk (0.46) and night (0.66).
 * The flag for darkness would miss dusk.
 */
const litWindow = (light: Light, wall: string): string =>
  light.share > 0.3 ? '#ffd98a' : darker(wall, 0.45);

/** A skyline: towers with windows, denser in the middle. */
export function skyline({ canvas, random, light }: Scene, layer: Layer): void {
  const { width } = canvas;
  const { foot, rise, distance } = layer;
  const colour = lit(light, layer.colour, distance);
  const middle = random.between(0.25, 0.75) * width;
  let towers = '';
  let windows = '';
  // Starts left of the edge so that the first tower may be cut off. The step is at the end of the
  // body; as a tower is at least 24 wide, the loop ends.
  for (let x = -random.between(5, 30); x < width; ) {
    const wide = random.between(24, 56);
    // A bell curve over the distance from the middle: 1 in the middle, about 0.37 at 26 percent of
    // the width away, and close to 0 at twice that.
    const crowd = Math.exp(-(((x + wide / 2 - middle) / (width * 0.26)) ** 2));
    // In the middle a tower reaches 0.37 to 1.02 of the rise; far out, where crowd is near 0, it
    // stays between 0.22 and 0.32.
    const tall = rise * (0.12 + random.between(0.1, 0.2) + crowd * random.between(0.15, 0.7));
    const top = foot - tall;
    // Opens an outline that the roof has to carry to the right edge, x + wide, before it is closed
    // below. The 3 extra units reach under the ground line and prevent a gap.
    towers += svg`M${x} ${foot + 3}V${top}`;
    const roof = tall > rise * 0.55 ? random.pick(['mast', 'step', 'wedge', 'flat']) : 'flat';
    if (roof === 'mast') towers += svg`h${wide * 0.45}l2 -34l2 34H${x + wide}`;
    else if (roof === 'step') towers += svg`h${wide * 0.22}v-12h${wide * 0.56}v12H${x + wide}`;
    else if (roof === 'wedge') towers += svg`l${wide} ${-wide * 0.4}`;
    else towers += svg`H${x + wide}`;
    towers += svg`V${foot + 3}z`;
    // Dashed lines draw the windows, row by row.
    for (let column = x + 8; column < x + wide - 7; column += 9) {
      const first = random.whole(1, 4);
      // Rows are 13 apart, and the limit keeps windows off the foot of the tower. A tower 100 high
      // allows rows up to 6. From row 2 that makes a line of 4 * 13 - 7 = 45, which the dashes of
      // 6 and gaps of 7 split into exactly four windows.
      const last = Math.min(first + random.whole(0, 6), Math.floor(tall / 13) - 1);
      if (last > first) windows += `M${n(column, 0)} ${n(top + first * 13, 0)}v${(last - first) * 13 - 7}`;
    }
    x += wide + (random.chance(0.3) ? random.between(4, 26) : 0);
  }
  const glass = light.share > 0.3 ? '#ffd98a' : lighter(colour, 0.45);
  canvas.add(
    shape(towers, canvas.fade(colour, lit(light, layer.colour, Math.min(1, distance + 0.25)))),
    line(windows, glass, 4, svg`stroke-dasharray="6 7" opacity="${0.9 - distance}"`),
  );
}

/** A bridge on two pylons over the whole width. */
export function bridge({ canvas, light }: Scene, deck: number, foot: number, colour: string): void {
  const { width } = canvas;
  const [left, right] = [width * 0.24, width * 0.76];
  // The pylons rise above the deck by 24 percent of the span: on a width of 1000 the span is 520
  // and the rise about 125.
  const top = deck - (right - left) * 0.24;
  // A quadratic curve passes halfway between its ends' height and its control point. Hence the
  // doubling: from 100 down to 300 the control point lies at 500, and the middle of the cable at
  // 300.
  const sag = (from: number, to: number, high: number, low: number) =>
    svg`M${from} ${high}Q${(from + to) / 2} ${low * 2 - high} ${to} ${high}`;
  const cables = svg`${sag(left, right, top, deck - 8)}M${left} ${top}Q${left * 0.5} ${deck - 20} 0 ${deck}M${right} ${top}Q${right + left * 0.5} ${deck - 20} ${width} ${deck}`;
  const hangers = Array.from({ length: 19 }, (_, index) => {
    const share = (index + 1) / 20;
    // The same parabola as the main cable's curve, so that each hanger starts on the cable: 0.75
    // of the sag at a quarter of the span, 1 in the middle. Changing sag means changing this too.
    const drop = 4 * share * (1 - share);
    return svg`M${left + (right - left) * share} ${top + (deck - 8 - top) * drop}V${deck}`;
  });
  const steel = lit(light, colour);
  // Two legs in one outline, joined from just below their tops to 12 under the deck.
  const pylon = (x: number) =>
    svg`M${x - 9} ${foot}V${top - 8}h5v16h8v-16h5V${foot}h-5V${deck + 12}h-8V${foot}z`;
  canvas.add(
    line(hangers.join(''), steel, 1.4),
    line(cables, steel, 3),
    shape(pylon(left) + pylon(right), steel),
    rect(0, deck, width, 8, darker(steel, 0.2)),
  );
}

export function cliff(
  scene: Scene,
  at: {
    readonly sea: number;
    readonly foot: number;
    readonly high: number;
    readonly side: number;
    readonly grass: string;
  },
): void {
  const { canvas, random, light } = scene;
  const { sea, foot, high, side } = at;
  // Mirrors the whole cliff: on a width of 1000, a share of 0.7 lies at 700 for a positive side,
  // and at 300 otherwise.
  const x = (share: number) => canvas.width * (side > 0 ? share : 1 - share);
  const top = sea - high;
  const rock = lit(light, '#d0b894', 0.1);
  const corner = random.between(0.58, 0.7);
  // Runs from the foot up to the plateau and out past the picture's edge; the share of 1.01 leaves
  // no strip of background there. The shade and the turf are placed from the same corner, so they
  // follow when it moves.
  const face: Point[] = [
    [x(corner - 0.13), foot + 3],
    [x(corner - 0.09), sea + (foot - sea) * 0.3],
    [x(corner - 0.05), sea - high * 0.3],
    [x(corner - 0.02), top + high * 0.3],
    [x(corner + 0.02), top + high * 0.08],
    [x(corner + 0.16), top],
    [x(1.01), top - high * 0.1],
    [x(1.01), foot + 3],
  ];
  const shade: Point[] = [
    [x(corner + 0.05), top + 20],
    [x(1.01), top + 10],
    [x(1.01), foot + 3],
    [x(corner + 0.12), foot + 3],
    [x(corner + 0.15), sea],
    [x(corner + 0.07), sea - high * 0.4],
  ];
  const turf: Point[] = [
    [x(corner - 0.025), top + high * 0.34],
    [x(corner + 0.02), top + high * 0.06],
    [x(corner + 0.16), top - 4],
    [x(1.01), top - high * 0.1 - 4],
    [x(1.01), top + high * 0.16],
    [x(corner + 0.24), top + high * 0.12],
    [x(corner + 0.14), top + high * 0.28],
    [x(corner + 0.07), top + high * 0.16],
  ];
  canvas.add(
    shape(`${polyline(face)}Z`, canvas.fade(rock, lit(light, '#a58b73', 0.05))),
    shape(`${polyline(shade)}Z`, darker(rock, 0.45), 'opacity=".3"'),
    shape(`${polyline(turf)}Z`, lit(light, at.grass, 0.05)),
  );
  if (random.chance(0.6)) canvas.add(lighthouse(light, x(corner + 0.18), top - 2));
}

function lighthouse(light: Light, x: number, ground: number): string {
  const white = lit(light, '#f6eedd');
  const red = lit(light, '#c8452f');
  // Painted first, behind the tower, and pointing left whichever side the cliff is on.
  const beam = light.dark ? shape(svg`M${x} ${ground - 80}l-320 -60v96z`, '#fff1c4', 'opacity=".2"') : '';
  // The tower narrows from 22 to 14 over a height of 72. The red bands follow that taper: at 20
  // above the ground the tower is about 19.8 wide and the band 19.4. New proportions need new
  // bands.
  return (
    beam +
    shape(svg`M${x - 11} ${ground}l4 -72h14l4 72z`, white) +
    shape(
      svg`M${x - 9.7} ${ground - 20}h19.4l-.8 -15h-17.8zM${x - 8} ${ground - 52}h16l-.8 -14h-14.4z`,
      red,
    ) +
    rect(x - 6, ground - 86, 12, 14, litWindow(light, white)) +
    shape(svg`M${x - 9} ${ground - 85}h18l-9 -10z`, red)
  );
}

/**
 * x is the left wall. The walls reach 8 below the ground, so that no gap shows on uneven terrain.
 */
export function farmhouse(light: Light, x: number, ground: number): string {
  const wall = lit(light, '#f0e2c4', 0.08);
  const roof = lit(light, '#b9583b', 0.08);
  return (
    rect(x, ground - 26, 58, 34, wall) +
    shape(svg`M${x - 5} ${ground - 25}l10 -17h48l10 17z`, roof) +
    rect(x + 36, ground - 48, 22, 56, darker(wall, 0.08)) +
    shape(svg`M${x + 33} ${ground - 47}l14 -11l14 11z`, darker(roof, 0.1)) +
    line(
      svg`M${x + 12} ${ground - 14}h6M${x + 24} ${ground - 14}h6M${x + 44} ${ground - 34}h6`,
      litWindow(light, wall),
      8,
    )
  );
}

export function sail(random: Random, light: Light, x: number, y: number): string {
  const size = random.between(16, 30);
  // The hull comes last and covers the feet of both sails.
  return (
    shape(svg`M${x} ${y}v${-size * 1.6}l${size * 0.8} ${size * 1.5}z`, lit(light, '#f8efdc', 0.1)) +
    shape(svg`M${x - 3} ${y}v${-size * 1.2}l${-size * 0.5} ${size * 1.1}z`, lit(light, '#e2c9a0', 0.1)) +
    shape(svg`M${x - size * 0.7} ${y + 2}h${size * 1.6}l-5 7h${-size * 1.2}z`, lit(light, '#7d2e38', 0.1))
  );
}

export function balloon(random: Random, light: Light, x: number, y: number, size: number): string {
  const [first, second] = random.pick([
    ['#c8452f', '#f0d9a8'],
    ['#e0893a', '#2f6f78'],
    ['#d9a441', '#7d2e38'],
  ]);
  const skin = lit(light, first, 0.12);
  // Both outlines share the crown and the mouth, and only the bulge differs. The narrower one
  // therefore lies inside the wider one as a central panel. y is the height of the mouth; the
  // ropes and basket hang below it.
  const envelope = (half: number) =>
    svg`M${x} ${y - size}c${half} 0 ${half} ${size * 0.8} ${size * 0.1} ${size}h${-size * 0.2}c${-half + size * 0.1} ${-size * 0.2} ${-half + size * 0.1} ${-size} ${size * 0.1} ${-size}z`;
  return (
    shape(envelope(size * 0.72), skin) +
    shape(envelope(size * 0.34), lit(light, second, 0.12)) +
    line(
      svg`M${x - size * 0.08} ${y}v${size * 0.16}M${x + size * 0.08} ${y}v${size * 0.16}`,
      darker(skin, 0.5),
      1,
    ) +
    rect(x - size * 0.1, y + size * 0.15, size * 0.2, size * 0.13, lit(light, '#8a5a3a', 0.1))
  );
}
