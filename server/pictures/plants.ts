/*
 * Turns plants into SVG markup at two scales: `plants` joins many simple outlines into a single
 * path along a ridge, and `nearPlant` layers several shapes into one detailed plant. Both return
 * text, so the caller decides when it is painted and what it covers. The row takes its gaps and
 * sizes from the shared generator, while the near plant uses no random numbers. `y` grows
 * downwards and marks the foot of a plant, so heights are subtracted.
 */
import { darker, lighter } from './colour';
import { type Light, lit } from './light';
import type { Random } from './random';
import { circle, ellipse, line, n, shape, svg } from './svg';

export type Plant = 'fir' | 'leafy' | 'cypress' | 'pine' | 'cactus';

/** Plants along a ridge, seen from afar, in one colour. */
export function plants(
  random: Random,
  plant: Plant,
  row: {
    readonly width: number;
    readonly ridge: (x: number) => number;
    readonly size: number;
    /** The share of the ridge on which nothing grows. */
    readonly bare: number;
    readonly colour: string;
  },
): string {
  const step = row.size * { fir: 0.55, leafy: 0.9, cypress: 1.1, pine: 1.6, cactus: 3 }[plant];
  let all = '';
  // The size must be above zero, or the step would be zero and `x` would never reach the width.
  // For firs of size 24 the step is 13.2, so neighbours stand 7.92 to 19.8 apart.
  for (let x = 0; x < row.width; x += step * random.between(0.6, 1.5)) {
    // A gap is 1 to 4 steps on top of the loop's own advance. With `bare` at 0 no gap can occur,
    // but the draw still uses up a random number.
    if (random.chance(row.bare)) x += step * random.between(1, 4);
    else all += outlines[plant](x, row.ridge(x) + 3, row.size * random.between(0.65, 1.15));
  }
  return shape(all, darker(row.colour, plant === 'fir' ? 0.04 : 0.22));
}

const outlines: Readonly<Record<Plant, (x: number, y: number, size: number) => string>> = {
  fir: (x, y, s) => {
    // Small trees are drawn as plain spikes.
    if (s < 26)
      return `M${n(x, 0)} ${n(y - s * 1.3, 0)}l${n(s * 0.32, 0)} ${n(s * 1.3, 0)}h-${n(s * 0.64, 0)}z`;
    const [half, tier] = [n(s * 0.22, 0), n(s * 0.55, 0)];
    // The right side goes out 0.22, back 0.08 and out 0.22 again, which makes 0.36 of the size, so
    // the base line has to end 0.36 to the left. The tiers of 0.55 and 0.75 add up to the spike's
    // height of 1.3.
    return `M${n(x, 0)} ${n(y - s * 1.3, 0)}l${half} ${tier}h-${n(s * 0.08, 0)}l${half} ${n(s * 0.75, 0)}H${n(x - s * 0.36, 0)}l${half} -${n(s * 0.75, 0)}h-${n(s * 0.08, 0)}z`;
  },
  leafy: (x, y, s) => svg`M${x - s * 0.4} ${y}a${s * 0.42} ${s * 0.46} 0 1 1 ${s * 0.8} 0z`,
  cypress: (x, y, s) =>
    svg`M${x} ${y - s * 1.5}q${s * 0.32} ${s} ${s * 0.1} ${s * 1.5}h${-s * 0.2}q${-s * 0.22} ${-s * 0.5} ${s * 0.1} ${-s * 1.5}z`,
  pine: (x, y, s) =>
    svg`M${x} ${y}v${-s}h-3q${-s * 0.5} ${-s * 0.05} ${-s * 0.5} ${-s * 0.2}q${s * 0.6} ${-s * 0.5} ${s * 1.1} 0q0 ${s * 0.15} ${-s * 0.45} ${s * 0.2}v${s}z`,
  cactus: (x, y, s) =>
    svg`M${x} ${y}v${-s * 0.5}h${-s * 0.28}v${-s * 0.3}h${s * 0.1}v${s * 0.2}h${s * 0.18}v${-s * 0.6}q${s * 0.07} ${-s * 0.1} ${s * 0.14} 0v${s * 0.8}h${s * 0.16}v${-s * 0.25}h${s * 0.1}v${s * 0.35}h${-s * 0.26}v${s * 0.3}z`,
};

/** One plant close by, with light on one side. `size` is about its height. */
export function nearPlant(plant: Plant, light: Light, x: number, y: number, size: number): string {
  const green = lit(
    light,
    { fir: '#2f5a48', leafy: '#6b8a3e', cypress: '#3f5f3a', pine: '#4f7a4a', cactus: '#5b8457' }[plant],
  );
  const bright = lighter(green, light.dark ? 0.05 : 0.2);
  const trunk = lit(light, '#6b4a36');
  const shadow = ellipse(x, y, size * 0.3, size * 0.035, '#10182a', 'opacity=".25"');
  if (plant === 'fir') {
    // The tips lie at 1, 0.76 and 0.5 of the size above the foot, and each tier is 0.36 high, so
    // they overlap. The list runs from the top down and is reversed for painting, so that each
    // upper tier covers the tip of the one below.
    const tiers = [0.16, 0.4, 0.66].map((from, index) => {
      const half = size * (0.13 + index * 0.06);
      const top = y - size * (1 - from + 0.16);
      const drop = size * 0.36;
      return (
        shape(svg`M${x} ${top}l${half} ${drop}h${-half * 2}z`, green) +
        shape(svg`M${x} ${top}l${half} ${drop}h${-half * 0.9}z`, darker(green, 0.28))
      );
    });
    return (
      shadow +
      shape(svg`M${x - size * 0.025} ${y}h${size * 0.05}v${-size * 0.2}h${-size * 0.05}z`, trunk) +
      tiers.reverse().join('')
    );
  }
  if (plant === 'leafy') {
    const [r, top] = [size * 0.2, y - size * 0.7];
    return (
      shadow +
      line(
        svg`M${x} ${y}V${y - size * 0.5}M${x} ${y - size * 0.36}l${size * 0.1} ${-size * 0.14}`,
        trunk,
        size * 0.04,
        'stroke-linecap="round"',
      ) +
      circle(x + r * 0.7, top + r * 0.5, r, darker(green, 0.2)) +
      circle(x - r * 0.8, top + r * 0.4, r * 0.9, darker(green, 0.08)) +
      circle(x, top - r * 0.3, r * 1.1, green) +
      circle(x - r * 0.35, top - r * 0.6, r * 0.55, bright)
    );
  }
  if (plant === 'cypress') {
    // The right edge is left open at the foot because it serves twice: closed by a left edge it
    // gives the whole tree, closed by a straight line its dark half.
    const half = svg`M${x} ${y - size}q${size * 0.16} ${size * 0.55} ${size * 0.05} ${size * 0.95}`;
    return (
      shadow +
      shape(
        svg`${half}h${-size * 0.1}q${-size * 0.11} ${-size * 0.4} ${size * 0.05} ${-size * 0.95}z`,
        green,
      ) +
      shape(svg`${half}h${-size * 0.05}z`, darker(green, 0.25))
    );
  }
  if (plant === 'pine') {
    const crown = (dx: number, dy: number, r: number, colour: string) =>
      ellipse(x + dx * size, y - dy * size, size * r, size * r * 0.42, colour);
    return (
      shadow +
      line(
        svg`M${x} ${y}q${size * 0.06} ${-size * 0.4} ${-size * 0.02} ${-size * 0.75}`,
        trunk,
        size * 0.035,
        'stroke-linecap="round"',
      ) +
      crown(0.14, 0.74, 0.2, darker(green, 0.22)) +
      crown(-0.16, 0.76, 0.22, darker(green, 0.1)) +
      crown(0, 0.86, 0.24, green) +
      crown(-0.05, 0.9, 0.12, bright)
    );
  }
  const w = size * 0.13;
  const arms = svg`M${x} ${y}V${y - size * 0.93}M${x} ${y - size * 0.35}h${-size * 0.2}v${-size * 0.25}M${x} ${y - size * 0.48}h${size * 0.19}v${-size * 0.22}`;
  return (
    shadow +
    line(arms, green, w, 'stroke-linecap="round" stroke-linejoin="round"') +
    line(svg`M${x - w * 0.2} ${y - 4}V${y - size * 0.92}`, bright, w * 0.14, 'stroke-linecap="round"')
  );
}
