/*
 * Draws a staggered group of motorcyclists on a road that has already been laid out. `riders` asks
 * the road for each position and scale, derives a lean from the course ahead, and hands both to
 * `riderFromBehind`, which builds the markup. The result runs from far to near and has to be
 * painted in that order, so that nearer riders cover those ahead of them.
 */
import { darker, lighter } from './colour';
import { type Light, lit, type Scene } from './light';
import type { Random } from './random';
import type { Road } from './road';
import { circle, ellipse, group, line, n, rect, shape, svg } from './svg';

const JACKETS = ['#2b2e3a', '#7d2e38', '#1f6f78', '#8a5a3a', '#4f6b46', '#d9a441', '#2f4a6d'] as const;
const HELMETS = ['#f3ead6', '#c8452f', '#e0893a', '#23262f', '#2f6f78', '#d9a441'] as const;

/** Riders one behind the other in the right lane, the farthest first. `gap` is relative to the nearest one's distance. */
export function riders({ random, light }: Scene, road: Road, count: number, gap = 0.85): string[] {
  return Array.from({ length: count }, (_, index) => {
    // The last rider is always at 1.5 times the nearest distance. With three riders and a gap of
    // 0.85, the factors are 4.05, 2.775 and 1.5.
    const ahead = road.nearest * 1.5 * (1 + (count - 1 - index) * gap);
    const place = road.at(ahead, index % 2 ? 1 : 2.1);
    const next = road.at(ahead * 1.25, index % 2 ? 1 : 2.1);
    // Dividing by `metre` turns the sideways shift in the picture into metres, so that far and
    // near riders lean alike. Half a metre gives 4.5 degrees, and beyond about 1.8 metres the
    // limit of 16 applies.
    const lean = Math.max(-16, Math.min(16, ((next.x - place.x) / place.metre) * 9));
    return riderFromBehind(random, light, { ...place, lean });
  });
}

/** A rider from behind. `metre` is the length of a metre at their position; `lean` is in degrees. */
function riderFromBehind(
  random: Random,
  light: Light,
  {
    x,
    y,
    metre,
    lean,
  }: { readonly x: number; readonly y: number; readonly metre: number; readonly lean: number },
): string {
  const jacket = lit(light, random.pick(JACKETS));
  const helmet = lit(light, random.pick(HELMETS));
  const paint = lit(light, random.pick(HELMETS));
  const rubber = lit(light, '#20232c');
  const trousers = darker(lit(light, '#3c4456'), 0.1);
  const luggage = random.chance(0.45)
    ? rect(-46, 42, 28, 36, lit(light, '#a9aca8')) + rect(18, 42, 28, 36, lit(light, '#8f938f'))
    : '';
  // The figure is drawn in centimetres, with its origin on the ground. The negative vertical scale
  // below makes `y` point upwards, so the helmet, centred at 159 with a radius of 17, tops out at
  // 176.
  const size = n(metre / 100, 3);
  return (
    ellipse(x, y, metre * 0.6, metre * 0.07, '#10182a', 'opacity=".35"') +
    group(
      svg`transform="translate(${x} ${y}) rotate(${lean}) scale(${size} -${size})" stroke-linecap="round" stroke-linejoin="round"`,
      line('M-40 106L40 106M-40 106L-48 120M40 106L48 120', rubber, 4),
      ellipse(-50, 124, 8, 5, rubber) + ellipse(50, 124, 8, 5, rubber),
      line('M0 7V52', rubber, 14),
      line('M-16 88Q-38 84 -32 62L-28 40M16 88Q38 84 32 62L28 40', trousers, 14),
      luggage,
      shape('M-16 66H16L20 92H-20Z', paint),
      rect(-9, 50, 18, 12, lit(light, '#efe8d8')),
      circle(0, 74, 17, '#ff5a3c', 'opacity=".25"') + line('M-8 74H8', '#f2482e', 6),
      line('M-24 132L-42 112L-36 105M24 132L42 112L36 105', darker(jacket, 0.12), 13),
      shape('M-21 88Q-30 118 -30 132Q-26 144 -10 145H10Q26 144 30 132Q30 118 21 88Q0 80 -21 88Z', jacket),
      line('M-26 126H26', lighter(jacket, 0.4), 4),
      shape('M0 92L14 90Q24 112 30 132Q26 144 10 145H0Z', darker(jacket, 0.35), 'opacity=".35"'),
      circle(0, 159, 17, helmet),
      shape('M-4 142Q-4 160 -3 176H3Q4 160 4 142Z', lit(light, '#f3ead6'), 'opacity=".8"'),
      shape('M2 142Q17 146 17 159Q16 174 2 176Q10 160 2 142Z', darker(helmet, 0.4), 'opacity=".35"'),
    )
  );
}
