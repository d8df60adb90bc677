/*
 * Draws the emblems for club badges as strings of SVG, centred on the origin. Each function takes
 * the club's colours and paints from back to front. Gaps and cut-outs are not holes but shapes in
 * the badge colour, so a motif looks right only on a badge of that colour. The ground colour is
 * skipped by all of them.
 */
import { darker, mix } from './colour';
import { circle, ellipse, group, line, ring, shape, svg } from './svg';

/** The colours of a club: ground, badge, drawing and accent. */
export type Colours = readonly [ground: string, badge: string, drawing: string, accent: string];

/**
 * The motifs are function declarations, which are hoisted; that lets the list below name them
 * before they are written. As arrow functions in constants they would throw on loading. The list's
 * type guarantees at least one entry.
 */
type Motif = (colours: Colours) => string;

/** The drawings on the clubs' badges, each centred in a box of 140 units. */
export const motifs: readonly [Motif, ...Motif[]] = [
  pass,
  wheel,
  spanners,
  piston,
  compass,
  firs,
  swallow,
  owl,
  lamp,
  goggles,
  wave,
  bolt,
  fox,
  stag,
];

function pass([, badge, drawing, accent]: Colours): string {
  // The road is one path painted twice, wide in the badge colour and then thin and dashed as its
  // centre line. Both copies have to stay the same. The sun comes first, so that the peaks can
  // cover part of it.
  return (
    circle(24, -30, 20, accent) +
    shape('M-72 44L-26 -42L4 8L22 -16L72 44Z', drawing) +
    shape('M-26 -42L4 8L-8 44H-30L-20 4Z', mix(drawing, badge, 0.35)) +
    line('M-40 64Q10 56 -4 42Q-22 26 -10 10', badge, 9) +
    line('M-40 64Q10 56 -4 42Q-22 26 -10 10', accent, 2.4, 'stroke-dasharray="6 6"')
  );
}

function wheel([, badge, drawing, accent]: Colours): string {
  const spokes = Array.from({ length: 16 }, (_, index) => {
    const angle = (index * Math.PI) / 8;
    // The inner end is turned ahead by 0.6 radians, about 34 degrees, so the spokes slant past the
    // hub instead of pointing at its centre. Their outer ends at 48 lie under the accent ring.
    return svg`M${Math.cos(angle + 0.6) * 10} ${Math.sin(angle + 0.6) * 10}L${Math.cos(angle) * 48} ${Math.sin(angle) * 48}`;
  });
  // The tyre spans radii 52 to 68. The dashed ring in the badge colour at 67 bites into its outer
  // edge and leaves a tread.
  return (
    ring(0, 0, 60, drawing, 16) +
    ring(0, 0, 67, badge, 3, 'stroke-dasharray="6 6"') +
    line(spokes.join(''), drawing, 2.6) +
    ring(0, 0, 48, accent, 4) +
    circle(0, 0, 14, accent) +
    circle(0, 0, 6, badge)
  );
}

function spanners([, badge, drawing, accent]: Colours): string {
  // Each spanner is drawn upright and then turned as a group, its jaw and eye included. The second
  // one lies on top where they cross.
  const one = (turn: number, colour: string) =>
    group(
      `transform="rotate(${turn})"`,
      line('M0 -46V46', colour, 13),
      circle(0, -56, 18, colour) + circle(0, 56, 16, colour),
      shape('M-8 -80H8V-56L0 -50L-8 -56Z', badge) + circle(0, 56, 7, badge),
    );
  return one(-42, drawing) + one(42, accent);
}

function piston([, badge, drawing, accent]: Colours): string {
  // The rod is painted before the piston, which hides its upper end. The grooves have butt caps,
  // so they stop flush with the sides at 42.
  return (
    line('M0 -10V44', mix(drawing, badge, 0.25), 18) +
    circle(0, 52, 20, drawing) +
    circle(0, 52, 10, badge) +
    shape('M-42 -58Q0 -72 42 -58V0Q42 8 34 8H-34Q-42 8 -42 0Z', drawing) +
    line('M-42 -44H42M-42 -32H42M-42 -20H42', badge, 4.6, 'stroke-linecap="butt"') +
    circle(0, -4, 9, accent)
  );
}

function compass([, , drawing, accent]: Colours): string {
  // An arm has a bright and a dark half, which look like a folded edge. Its widest points, 11 to
  // the side and 11 up, lie on the diagonals, so four arms a quarter turn apart meet without gaps.
  // The long arms come last and cover the feet of the short ones.
  const arm = (turn: number, length: number, bright: string, dark: string) =>
    group(
      `transform="rotate(${turn})"`,
      shape(`M0 ${-length}L-11 -11L0 0Z`, bright) + shape(`M0 ${-length}L11 -11L0 0Z`, dark),
    );
  return (
    ring(0, 0, 50, mix(drawing, accent, 0.2), 3) +
    [45, 135, 225, 315].map((turn) => arm(turn, 48, accent, darker(accent, 0.3))).join('') +
    [0, 90, 180, 270].map((turn) => arm(turn, 74, drawing, mix(drawing, '#4a4038', 0.4))).join('')
  );
}

function firs([, badge, drawing, accent]: Colours): string {
  // Three tiers, each wider than the one above. At a size of 100 their tips are 100, 72 and 44
  // above y and their lower edges 58, 30 and 2, so neighbours overlap by 14. The width is twice
  // the sideways step, which keeps the tree symmetrical.
  const fir = (x: number, y: number, size: number, colour: string) =>
    [0, 0.28, 0.56]
      .map((from) =>
        shape(
          svg`M${x} ${y - size * (1 - from)}l${size * (0.2 + from * 0.26)} ${size * 0.42}h${-size * (0.4 + from * 0.52)}z`,
          colour,
        ),
      )
      .join('') + line(svg`M${x} ${y}v10`, colour, size * 0.09);
  // The second circle, in the badge colour, covers most of the first and leaves a crescent.
  return (
    circle(38, -40, 17, accent) +
    circle(46, -45, 15, badge) +
    fir(-38, 44, 78, mix(drawing, badge, 0.35)) +
    fir(38, 44, 66, mix(drawing, badge, 0.35)) +
    fir(-4, 50, 112, drawing) +
    line('M-62 58H62', accent, 4)
  );
}

function swallow([, badge, drawing, accent]: Colours): string {
  // The lighter breast retraces the body's lower edge from 8 34 to 38 4, so a change to that curve
  // belongs in both.
  return (
    circle(0, 4, 58, accent) +
    shape(
      'M-78 -34Q-30 -50 2 -14Q30 -60 82 -60Q52 -34 38 4Q32 30 8 34Q-8 56 -46 66Q-22 50 -18 38Q-34 46 -62 40Q-28 30 -14 14Q-40 -18 -78 -34Z',
      drawing,
    ) +
    shape('M8 34Q32 30 38 4Q28 12 14 10Q0 14 -14 14Q-8 30 8 34Z', mix(drawing, badge, 0.4)) +
    circle(28, 12, 3.4, badge) +
    shape('M36 10L50 16L35 20Z', darker(accent, 0.4))
  );
}

function owl([, badge, drawing, accent]: Colours): string {
  // The highlight is shifted to the right in both eyes, not mirrored, as if lit from one side.
  const eye = (x: number) =>
    circle(x, -18, 25, drawing) +
    ring(x, -18, 25, accent, 5) +
    circle(x, -18, 11, badge) +
    circle(x + 4, -22, 3.6, drawing);
  return (
    shape(
      'M-54 -62Q-30 -50 0 -50Q30 -50 54 -62Q62 -36 56 20Q48 68 0 72Q-48 68 -56 20Q-62 -36 -54 -62Z',
      mix(drawing, accent, 0.45),
    ) +
    shape('M-56 10Q-50 60 -18 70Q-44 40 -38 4ZM56 10Q50 60 18 70Q44 40 38 4Z', mix(accent, badge, 0.4)) +
    line('M-16 28q8 9 16 0q8 9 16 0M-16 44q8 9 16 0q8 9 16 0', badge, 3.4) +
    eye(-26) +
    eye(26) +
    shape('M-8 -4H8L0 14Z', accent)
  );
}

function lamp([, badge, drawing, accent]: Colours): string {
  // The fork and bars are painted first and vanish behind the housing. The glass, 8 smaller in
  // radius, leaves the housing visible as a rim.
  return (
    line('M-74 -30Q-56 -44 -34 -38H34Q56 -44 74 -30', drawing, 8) +
    line('M-78 -28L-64 -34M78 -28L64 -34', accent, 13) +
    line('M-24 -30L-30 66M24 -30L30 66', drawing, 9) +
    shape('M-14 34H14V70Q0 78 -14 70Z', mix(drawing, badge, 0.5)) +
    circle(0, -6, 38, drawing) +
    circle(0, -6, 30, accent) +
    line('M-18 -26V14M0 -36V24M18 -26V14', drawing, 3) +
    ellipse(-10, -18, 8, 5, drawing, 'opacity=".8"')
  );
}

function goggles([, badge, drawing, accent]: Colours): string {
  // The badge-coloured body goes over the helmet and the strap's inner ends, and the lenses go on
  // top of it. The lenses mirror each other, but their reflections lean the same way.
  return (
    shape('M-62 10Q-66 -66 0 -68Q66 -66 62 10Z', drawing) +
    shape('M-10 -67H10V-20H-10Z', accent) +
    line('M-68 12Q-60 -14 -40 -10M68 12Q60 -14 40 -10', badge, 13) +
    shape(
      'M-58 8Q-58 -16 -32 -16H32Q58 -16 58 8Q58 36 30 36Q12 36 6 22H-6Q-12 36 -30 36Q-58 36 -58 8Z',
      badge,
    ) +
    shape(
      'M-50 8Q-50 -8 -30 -8H-10Q-6 28 -30 28Q-50 28 -50 8ZM50 8Q50 -8 30 -8H10Q6 28 30 28Q50 28 50 8Z',
      accent,
    ) +
    line('M-40 2L-30 16M20 2L30 16', drawing, 4) +
    line('M-30 54Q0 70 30 54', drawing, 5)
  );
}

function wave([, badge, drawing, accent]: Colours): string {
  // In the lowest line, "T" mirrors the previous control point, so the ripples alternate up and
  // down without further control points.
  return (
    circle(-14, -26, 30, accent) +
    shape(
      'M-76 40Q-44 34 -22 6Q2 -40 50 -34Q28 -30 28 -8Q30 8 50 8Q66 8 72 -2Q78 34 44 50Q0 66 -76 40Z',
      drawing,
    ) +
    line('M-50 38Q-16 30 4 0M-24 46Q10 38 22 16', mix(drawing, badge, 0.45), 5) +
    line('M-62 58Q-40 50 -20 58T22 58T62 56', accent, 5)
  );
}

function bolt([, badge, drawing, accent]: Colours): string {
  // The dashes of the outer ring are the teeth of a gear. A radius of 64 has a circumference of
  // about 402, and 16 + 17.5 = 33.5 goes into it twelve times, so the teeth close evenly. Another
  // radius needs other dashes. The bolt is painted twice: the first copy's stroke leaves a margin
  // of 6 around it.
  return (
    ring(0, 0, 54, drawing, 13) +
    ring(0, 0, 64, drawing, 12, 'stroke-dasharray="16 17.5" stroke-linecap="butt"') +
    shape('M12 -62L-30 10H-4L-12 62L32 -12H6Z', badge, `stroke="${badge}" stroke-width="12"`) +
    shape('M12 -62L-30 10H-4L-12 62L32 -12H6Z', accent)
  );
}

function fox([, badge, drawing, accent]: Colours): string {
  // The cheeks and the nose end in the same point as the chin, at 0 70, so the tip of the face has
  // to move in all of them.
  return (
    shape('M-66 -62L-24 -34H24L66 -62L62 2L0 70L-62 2Z', accent) +
    shape('M-66 -62L-24 -34L-50 -14ZM66 -62L24 -34L50 -14Z', darker(accent, 0.3)) +
    shape('M-62 2L-22 10L0 70ZM62 2L22 10L0 70Z', drawing) +
    shape('M-10 56L0 70L10 56L0 50Z', badge) +
    line('M-32 -6L-18 0M32 -6L18 0', badge, 7)
  );
}

function stag([, badge, drawing, accent]: Colours): string {
  // The side is 1 or -1 and multiplies every x, which mirrors the antler; heights stay as they
  // are.
  const antler = (side: number) =>
    `M${side * 14} -8Q${side * 20} -34 ${side * 52} -42Q${side * 62} -54 ${side * 56} -72M${side * 30} -36Q${side * 28} -54 ${side * 34} -70M${side * 50} -42Q${side * 68} -40 ${side * 74} -54`;
  // The antlers come first, so that the head covers their roots.
  return (
    line(antler(1) + antler(-1), drawing, 7) +
    shape('M-20 -6L-50 -10L-28 12ZM20 -6L50 -10L28 12Z', mix(accent, badge, 0.3)) +
    shape('M-24 -8Q0 -18 24 -8Q26 20 14 56Q0 72 -14 56Q-26 20 -24 -8Z', accent) +
    shape('M-10 48Q0 42 10 48Q8 62 0 62Q-8 62 -10 48Z', badge) +
    circle(-13, 12, 4.4, badge) +
    circle(13, 12, 4.4, badge)
  );
}
