/*
 * Paints a banner in two stages: a background over the whole canvas, then one badge group laid on
 * top. The background is either a full landscape under a wash of colour or a tonal pattern
 * returned as markup. The badge is made of nested copies of one outline, a motif and optional
 * ornaments, drawn in units around the origin and then moved to the canvas centre and scaled. The
 * outline's flag for roundness decides which ornaments may be picked, and these in turn decide the
 * scale.
 */
import { darker, lighter, mix } from '../colour';
import { type Colours, motifs } from '../motifs';
import type { Random } from '../random';
import { type Canvas, group, line, n, rect, ring, shape, svg } from '../svg';
import { landscapeScene } from './landscape';

/**
 * Each row is read by position as ground, badge, drawing and accent. The `satisfies` clause makes
 * the compiler insist on at least one row, so picking from the list has something to return.
 */
const COLOURS = [
  ['#1f4a50', '#173236', '#f0e2c4', '#e0893a'],
  ['#c8452f', '#7d2430', '#f6e7c8', '#f0b04a'],
  ['#e3b75c', '#2b3245', '#f6e7c8', '#c8452f'],
  ['#33476b', '#222f4a', '#efe3cb', '#d9a441'],
  ['#d8c6a0', '#44583f', '#f3ead0', '#d9823d'],
  ['#2b2e3a', '#c9683a', '#f6e7c8', '#2b2e3a'],
  ['#7c3a3f', '#eddcb8', '#5b2530', '#c8753a'],
  ['#5f8583', '#f0e4c6', '#27444b', '#c8452f'],
  ['#8a5a3a', '#2a2a30', '#ecd9b0', '#d9a441'],
] as const satisfies readonly [Colours, ...Colours[]];

/** A club's banner: its badge before a pattern or a piece of country. */
export function clubScene(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  const colours: Colours = random.pick(COLOURS);
  const [ground, badge, drawing, accent] = colours;
  // The landscape picks colours of its own, so a 45% layer of the badge colour is laid over it to
  // tie it to the palette.
  if (random.chance(0.3)) {
    landscapeScene(canvas, random);
    canvas.add(rect(0, 0, width, height, badge, 'opacity=".45"'));
  } else {
    canvas.add(
      rect(0, 0, width, height, canvas.fade(lighter(ground, 0.08), darker(ground, 0.16))),
      pattern(canvas, random, ground),
    );
  }
  // The flag travels with the outline because laurels follow a circle of radius 130 and would not
  // fit a straight-sided badge.
  const [outline, isRound] = random.pick(OUTLINES);
  // Repeats set the odds: a round badge gets laurels two times in four, stars once and nothing
  // once. The picked function is called at once with the drawing colour.
  const ornaments = random.pick(isRound ? [laurels, laurels, stars, () => ''] : [stars, () => ''])(drawing);
  // 300 badge units span the shorter side, and a bare badge may grow a little. With a shorter side
  // of 600 the scale is 1.96 with ornaments and 2.16 without.
  const size = (Math.min(width, height) / 300) * (ornaments === '' ? 1.08 : 0.98);
  // Painted from back to front, each smaller copy leaves a rim of the one before. On a radius of
  // 110 the drawing colour shows for 6.6 units and the accent for 7.7. Ornaments come last, so
  // they lie over the edge.
  canvas.add(
    group(
      svg`transform="translate(${width / 2} ${height / 2}) scale(${n(size, 2)})" stroke-linecap="round" stroke-linejoin="round"`,
      group('transform="translate(4 6)"', shape(outline, '#10182a', 'opacity=".25"')),
      shape(outline, drawing),
      group('transform="scale(.94)"', shape(outline, accent)),
      group('transform="scale(.87)"', shape(outline, badge)),
      group('transform="scale(.81)"', line(outline, mix(badge, drawing, 0.5), 1.6, 'stroke-dasharray="5 5"')),
      random.pick(motifs)(colours),
      ornaments,
    ),
  );
}

/**
 * Outlines reach about 118 units from the origin, which the scale in `clubScene` counts on. The
 * last one alternates radius 117 and 106 over 32 points, giving 16 teeth.
 */
const OUTLINES = [
  ['M-110 0A110 110 0 1 1 110 0A110 110 0 1 1 -110 0Z', true],
  ['M0 -114Q50 -92 100 -94Q110 30 62 80Q34 106 0 118Q-34 106 -62 80Q-110 30 -100 -94Q-50 -92 0 -114Z', true],
  ['M0 -118L102 -59V59L0 118L-102 59V-59Z', false],
  ['M-76 -100H76Q82 -78 104 -72V72Q82 78 76 100H-76Q-82 78 -104 72V-72Q-82 -78 -76 -100Z', false],
  [
    `M${Array.from({ length: 32 }, (_, index) => {
      const [angle, r] = [(index * Math.PI) / 16, index % 2 ? 106 : 117];
      return svg`${Math.cos(angle) * r} ${Math.sin(angle) * r}`;
    }).join('L')}Z`,
    true,
  ],
] as const satisfies readonly (readonly [outline: string, isRound: boolean])[];

/**
 * Returns markup instead of adding it, so the caller decides the layer. The colours come from
 * `ground` alone, which keeps the pattern quiet behind the badge.
 */
function pattern({ width, height }: Canvas, random: Random, ground: string): string {
  const colour = lighter(ground, 0.22);
  const [x, y] = [width / 2, height / 2];
  switch (random.whole(0, 4)) {
    case 0: {
      // Longer than the distance from the centre to a corner, so the outer ends of the rays stay
      // out of sight.
      const far = width + height;
      // 0.349 radians is about 20 degrees and 0.1745 about 10, so 18 rays and 18 equal gaps fill
      // the circle.
      const rays = Array.from({ length: 18 }, (_, index) => {
        const corner = (turn: number) =>
          svg`${x + Math.cos(index * 0.349 + turn) * far} ${y + Math.sin(index * 0.349 + turn) * far}`;
        return svg`M${x} ${y}L${corner(0)}L${corner(0.1745)}Z`;
      });
      return shape(rays.join(''), colour, 'opacity=".4"');
    }
    case 1: {
      // Bands start 128 apart along the bottom and rise at 45 degrees. The first starts at
      // `-height` to cover the top left corner. For 800 by 400 there are 11, and the last starts
      // at 880, past the right edge.
      const step = 64;
      const bands = Array.from(
        { length: Math.ceil((width + height) / step / 2) + 1 },
        (_, index) => svg`M${index * step * 2 - height} ${height}l${height} ${-height}`,
      );
      return line(bands.join(''), colour, step * 0.6, 'opacity=".3"');
    }
    case 2:
      return [1, 2, 3, 4, 5, 6, 7]
        .map((index) => ring(x, y, height * (0.34 + index * 0.12), colour, height * 0.045, 'opacity=".3"'))
        .join('');
    case 3: {
      const chevrons = Array.from(
        { length: 9 },
        (_, index) => svg`M0 ${index * 110 - 60}L${x} ${index * 110 - 160}L${width} ${index * 110 - 60}`,
      );
      return line(chevrons.join(''), colour, 40, 'opacity=".3"');
    }
    default: {
      // Even points sit at `level` and odd ones rise above it by 8 to 26% of the height, drawn
      // afresh for each peak.
      const ridge = (level: number) =>
        Array.from(
          { length: 9 },
          (_, index) =>
            svg`L${(index * width) / 8} ${height * (level - (index % 2) * random.between(0.08, 0.26))}`,
        ).join('');
      // Ridges go from far to near, so each lower one covers the foot of the one behind.
      return [0.62, 0.8, 0.98]
        .map((level, index) =>
          shape(
            svg`M0 ${height}${ridge(level)}L${width} ${height}Z`,
            index === 0 ? colour : darker(ground, index * 0.14),
            'opacity=".5"',
          ),
        )
        .join('');
    }
  }
}

function laurels(colour: string): string {
  const reach = 130;
  // Angles run clockwise because y points down: 1.7 is just past the bottom and 3.4 just past the
  // left, so the branch climbs the left side.
  const at = (angle: number, r = reach) => svg`${Math.cos(angle) * r} ${Math.sin(angle) * r}`;
  const leaves = Array.from({ length: 10 }, (_, index) => {
    const angle = 1.82 + index * 0.16;
    return [-12, 12].map((across) => {
      // Leaves follow the circle's tangent, tilted 28.8 degrees to either side. The first outer
      // leaf gets about 104 + 90 + 29 = 223 degrees.
      const turn = (angle * 180) / Math.PI + 90 + across * 2.4;
      return `<ellipse rx="11" ry="4.2" transform="translate(${at(angle + 0.08, reach + across * 0.62)}) rotate(${n(turn, 0)})"/>`;
    });
  });
  const branch = `<path d="M${at(1.7)}A${reach} ${reach} 0 0 1 ${at(3.4)}" fill="none" stroke="${colour}" stroke-width="2.4"/>${leaves.flat().join('')}`;
  // Mirroring about x = 0 gives the right branch, which works because the circle is centred on the
  // origin.
  return group(`fill="${colour}"`, branch, group('transform="scale(-1 1)"', branch));
}

/**
 * The middle star of each side is larger and stands 6 units further out, so each column bows
 * around the badge.
 */
const stars = (colour: string): string =>
  [-1, 1]
    .flatMap((side) =>
      [-26, 0, 26].map((y) => ({ x: side * (Math.abs(y) > 0 ? 134 : 140), y, r: y === 0 ? 10 : 6.5 })),
    )
    .map(({ x, y, r }) => star(x, y, r, colour))
    .join('');

function star(x: number, y: number, r: number, colour: string): string {
  // Ten points, 36 degrees apart from straight up, alternate between the full radius and 45% of
  // it, giving five tips.
  const points = Array.from({ length: 10 }, (_, index) => {
    const [angle, reach] = [(index * Math.PI) / 5 - Math.PI / 2, index % 2 ? r * 0.45 : r];
    return svg`${x + Math.cos(angle) * reach} ${y + Math.sin(angle) * reach}`;
  });
  return shape(`M${points.join('L')}Z`, colour);
}
