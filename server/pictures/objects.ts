/*
 * Draws small still-life objects as SVG strings in picture coordinates, where y grows downwards,
 * so heights are subtracted from `y`. Most measures are fractions of `size`, and shadows and rear
 * pieces come first because later shapes cover them. `lamp` differs: its measures are fixed, and
 * it adds itself to the canvas, which it needs for the glow.
 */
import { darker, lighter } from './colour';
import type { Random } from './random';
import { type Canvas, circle, ellipse, group, line, n, rect, shape, svg } from './svg';

const HELMETS = ['#c8452f', '#f0e2c4', '#2f6f78', '#e0893a', '#2b2e3a', '#d9a441', '#4f6b46'] as const;

// Things that riders have around them. Each stands on `y`, and `size` is its width.

export function helmet(random: Random, x: number, y: number, size: number, facesLeft = false): string {
  // The stripe is picked from the colours left after the shell, so the two always differ.
  const shell = random.pick(HELMETS);
  const stripe = random.pick(HELMETS.filter((other) => other !== shell));
  // The helmet is drawn about 100 units wide with its base near (52, 92). The transform works from
  // right to left: that point moves to the origin, is scaled and perhaps mirrored there, then
  // lands on (x, y), so turning the helmet does not shift it.
  const scale = n(size / 100, 3);
  return (
    ellipse(x, y, size * 0.5, size * 0.05, '#10182a', 'opacity=".3"') +
    group(
      svg`transform="translate(${x} ${y}) scale(${facesLeft ? '-' : ''}${scale} ${scale}) translate(-52 -92)"`,
      shape('M8 58Q4 6 52 4Q94 4 98 46L97 70Q96 86 80 88L62 92H28Q10 90 8 58Z', shell),
      shape('M24 14Q52 -4 84 16L80 26Q52 8 30 24Z', stripe),
      shape(
        'M8 58Q8 80 16 87Q28 94 44 92Q20 86 18 56Q16 30 30 14Q6 26 8 58Z',
        darker(shell, 0.3),
        'opacity=".6"',
      ),
      shape('M52 36Q80 26 97 40L97 60Q76 66 54 60Q46 48 52 36Z', '#262b38'),
      shape('M58 40Q76 33 90 38L84 45Q70 42 58 48Z', '#8fb0ba', 'opacity=".7"'),
      line('M78 72L90 70M78 78L88 76', darker(shell, 0.45), 2.6),
      circle(44, 48, 4, darker(shell, 0.45)),
    )
  );
}

export function mug(x: number, y: number, size: number, colour: string): string {
  const high = size * 0.92;
  // The handle goes before the body, which hides its ends: at size 100 it starts at x + 46, while
  // the body reaches x + 50.
  return (
    ellipse(x, y, size * 0.62, size * 0.07, '#10182a', 'opacity=".3"') +
    line(
      svg`M${x + size * 0.46} ${y - high * 0.78}q${size * 0.4} 0 ${size * 0.34} ${high * 0.3}q${-size * 0.04} ${high * 0.26} ${-size * 0.38} ${high * 0.26}`,
      darker(colour, 0.12),
      size * 0.1,
    ) +
    shape(
      svg`M${x - size / 2} ${y - high}h${size}v${high * 0.74}q0 ${high * 0.26} ${-size * 0.26} ${high * 0.26}h${-size * 0.48}q${-size * 0.26} 0 ${-size * 0.26} ${-high * 0.26}z`,
      colour,
    ) +
    shape(
      svg`M${x + size * 0.22} ${y - high}h${size * 0.28}v${high * 0.74}q0 ${high * 0.26} ${-size * 0.26} ${high * 0.26}h${-size * 0.14}q${size * 0.14} ${-high * 0.4} ${size * 0.12} ${-high}z`,
      darker(colour, 0.3),
      'opacity=".35"',
    ) +
    ellipse(x, y - high, size / 2, size * 0.09, lighter(colour, 0.4)) +
    ellipse(x, y - high + size * 0.015, size * 0.43, size * 0.065, '#4a2c20')
  );
}

export function steam(random: Random, x: number, y: number, size: number): string {
  const wisps = [-0.22, 0.02, 0.24].map((shift) => {
    // The sign makes the left wisp start leftwards and the other two rightwards.
    const bend = size * random.between(0.14, 0.24) * (shift > 0 ? 1 : -1);
    const rise = -size * random.between(0.28, 0.4);
    // `t` mirrors the previous control point, so the upper half bends the other way and the wisp
    // becomes an S. It repeats `rise`, so a wisp is 0.56 to 0.8 of `size` tall.
    return svg`M${x + shift * size} ${y}q${bend} ${rise / 2} 0 ${rise}t0 ${rise}`;
  });
  return line(wisps.join(''), '#fffaf0', size * 0.055, 'opacity=".55" stroke-linecap="round"');
}

/** A plate with something sweet on it. */
export function cake(random: Random, x: number, y: number, size: number): string {
  const plate =
    ellipse(x, y - size * 0.05, size * 0.62, size * 0.09, '#f6eedd') +
    ellipse(x, y - size * 0.065, size * 0.4, size * 0.05, '#e2d6bd');
  if (random.chance(0.5)) {
    // Overlapping ovals form a croissant. Distance from the middle lowers and shrinks them: half
    // the width is 0.15 of `size` at the centre and 0.116 at the tips.
    const lobes = [-0.34, -0.18, 0, 0.18, 0.34].map((shift, index) =>
      ellipse(
        x + shift * size,
        y - size * (0.2 - Math.abs(shift) * 0.26),
        size * (0.15 - Math.abs(shift) * 0.1),
        size * (0.17 - Math.abs(shift) * 0.16),
        index % 2 ? '#c98a45' : '#dda257',
      ),
    );
    return plate + lobes.join('');
  }
  const icing = random.pick(['#f3d9c4', '#7d2e38', '#6b4130']);
  const layers = svg`M${x - size * 0.34} ${y - size * 0.08}v${-size * 0.34}h${size * 0.66}v${size * 0.34}z`;
  // The slice spans 0.08 to 0.42 of `size` above `y`, so the thin filling at 0.25 lies exactly
  // halfway and the thick icing on the top edge.
  return (
    plate +
    shape(layers, '#e0b06c') +
    line(svg`M${x - size * 0.34} ${y - size * 0.25}h${size * 0.66}`, icing, size * 0.06) +
    line(svg`M${x - size * 0.34} ${y - size * 0.42}h${size * 0.66}`, icing, size * 0.1) +
    circle(x + size * 0.1, y - size * 0.5, size * 0.06, '#c8452f')
  );
}

export function tyre(x: number, y: number, size: number): string {
  const high = size * 0.24;
  // Nine grooves have eight gaps, hence the division by 8: at size 100 they start from x - 42 to x
  // + 42, 10.5 apart.
  const groove = Array.from(
    { length: 9 },
    (_, index) =>
      svg`M${x - size * 0.42 + (index * size * 0.84) / 8} ${y - high * 0.72}l${size * 0.035} ${high * 0.44}`,
  );
  return (
    rect(x - size / 2, y - high, size, high, '#2a2d38', svg`rx="${high * 0.42}"`) +
    line(groove.join(''), '#454a58', size * 0.018)
  );
}

export function backpack(x: number, y: number, size: number, colour: string): string {
  const high = size * 1.3;
  // The roll is painted before the pack, which covers most of it. At size 100 it shows 8 above the
  // pack and 6 at either side.
  return (
    ellipse(x, y, size * 0.56, size * 0.06, '#10182a', 'opacity=".3"') +
    rect(
      x - size * 0.56,
      y - high - size * 0.08,
      size * 1.12,
      size * 0.26,
      '#d9b27a',
      svg`rx="${size * 0.13}"`,
    ) +
    rect(x - size / 2, y - high, size, high, colour, svg`rx="${size * 0.24}"`) +
    rect(
      x - size * 0.36,
      y - high * 0.5,
      size * 0.72,
      high * 0.42,
      darker(colour, 0.2),
      svg`rx="${size * 0.1}"`,
    ) +
    line(
      svg`M${x - size * 0.26} ${y - high}v${high * 0.42}M${x + size * 0.26} ${y - high}v${high * 0.42}`,
      darker(colour, 0.45),
      size * 0.07,
    )
  );
}

/** A lamp that hangs from above and is lit. */
export function lamp(canvas: Canvas, x: number, y: number, colour: string): void {
  // The order matters: the shade comes after cord and bulb, hiding the cord's end and the bulb's
  // upper half, as its rim runs through the bulb's centre at y + 4. The glow, 190 in radius, also
  // falls over whatever the canvas received earlier.
  canvas.add(
    line(svg`M${x} 0V${y - 40}`, '#23262f', 3),
    circle(x, y + 10, 190, canvas.glow(['#ffe2a0', 0.5], ['#ffe2a0', 0.1], ['#ffe2a0', 0])),
    circle(x, y + 4, 13, '#fff3cf'),
    shape(svg`M${x - 58} ${y + 4}q4 -46 46 -50h24q42 4 46 50z`, colour),
    shape(svg`M${x + 12} ${y - 46}q42 4 46 50h-30q-2 -34 -16 -50z`, darker(colour, 0.3), 'opacity=".5"'),
  );
}
