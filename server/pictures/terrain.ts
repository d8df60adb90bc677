/*
 * Paints three kinds of land: rolling hills, snowy peaks and table mountains. Each is given a foot
 * line and a rise, and subtracts heights from the foot because y grows downwards. Colours are lit
 * for the layer's distance at the top and for a greater one, capped at 1, towards the foot. Shapes
 * go straight to the scene's canvas, so far layers must be painted before near ones.
 */
import { darker, lighter, mix } from './colour';
import { lit, type Scene } from './light';
import { type Plant, plants } from './plants';
import { line, n, type Point, polyline, shape, smoothCurve, svg } from './svg';

export interface Layer {
  readonly foot: number;
  readonly colour: string;
  /** How strongly it fades into the haze, from 0 to 1. */
  readonly distance: number;
  /** Its height above its foot. */
  readonly rise: number;
}

interface Hill extends Layer {
  readonly plant?: Plant;
  /** The height of the plants. */
  readonly size?: number;
  /** The share of the ridge on which nothing grows. */
  readonly bare?: number;
  /** The side to which it slopes down: left (1) or right (-1). */
  readonly side?: number;
  /** Shows ploughed rows. */
  readonly rows?: boolean;
}

/** A soft ridge that fades into the haze towards its foot, with what grows along it. Returns its outline. */
export function hill({ canvas, random, light }: Scene, layer: Hill): string {
  const { width } = canvas;
  const { foot, rise, colour, distance, plant, size = 30, bare = 0, side = 0, rows = false } = layer;
  // Three sine waves, each with its own pace and shift, weigh 1, 1/2 and 1/3. Their sum stays
  // within 1.84 either way, so before any slope the ridge lies between about 0.18 and 1.06 of the
  // rise and never sinks below the foot.
  const waves = [3.6, 6.9, 12].map(
    (often) => [often * random.between(0.8, 1.2), random.between(0, 6.3)] as const,
  );
  const ridge = (x: number) => {
    const wave = waves.reduce(
      (sum, [often, shift], index) => sum + Math.sin((x / width) * often + shift) / (index + 1),
      0,
    );
    // With side 1 the hill is flat over the left 35 percent of the width and climbs to 0.65 * 1.7,
    // about 1.1, at the right edge. Side -1 is the mirror image, and 0 leaves the ridge as it is.
    const slope = side === 0 ? 1 : Math.max(0, side > 0 ? x / width - 0.35 : 0.65 - x / width) * 1.7;
    return foot - rise * (0.62 + wave * 0.24) * slope;
  };
  const points = Array.from(
    { length: 12 },
    (_, index): Point => [(index / 11) * width, ridge((index / 11) * width)],
  );
  const outline = svg`${smoothCurve(points)}V${foot + 3}H0Z`;
  const high = lit(light, colour, distance);
  // Plants are added before the hill, so that the ground covers whatever of them reaches below the
  // ridge. They get the same ridge function in order to follow its line.
  if (plant) canvas.add(plants(random, plant, { width, ridge, size, bare, colour: high }));
  canvas.add(shape(outline, canvas.fade(high, lit(light, colour, Math.min(1, distance + 0.22)))));
  if (rows) {
    const middle = random.between(0.2, 0.8) * width;
    const furrows = Array.from({ length: 22 }, (_, index) => {
      // Furrows lie 0.09 of the width apart at the foot and half as far at the top, which makes
      // them converge. They start above the foot by 1.1 times the rise, and the clip trims them to
      // the hill.
      const across = (index - 11) * width * 0.09;
      return `M${n(middle + across * 0.5, 0)} ${n(foot - rise * 1.1, 0)}L${n(middle + across, 0)} ${n(foot, 0)}`;
    });
    canvas.clip(outline, () => canvas.add(line(furrows.join(''), darker(high, 0.4), 4, 'opacity=".2"')));
  }
  return outline;
}

/** Peaks with a bright and a dark side, the high ones under snow. */
export function mountains(scene: Scene, layer: Layer & { readonly count: number }): void {
  const { canvas, random, light } = scene;
  const { foot, count, rise, distance } = layer;
  const colour = lit(light, layer.colour, distance);
  const low = lit(light, layer.colour, Math.min(1, distance + 0.35));
  const bright = canvas.fade(colour, low);
  const dark = canvas.fade(darker(colour, 0.2), low);
  // Each peak has an equal slot of the width and keeps to its middle 70 percent: with four on a
  // width of 1000, the second lies between 287.5 and 462.5.
  const peaks = Array.from({ length: count }, (_, index) => ({
    x: canvas.width * ((index + random.between(0.15, 0.85)) / count),
    height: rise * random.between(0.55, 1),
  }));
  // The tallest come first, so that lower peaks stand in front and do not disappear behind them.
  for (const { x, height } of peaks.sort((a, b) => b.height - a.height)) {
    const peak: Point = [x, foot - height];
    const slope = random.between(0.9, 1.35);
    const steps = [0.14, 0.28, 0.46, 0.7, 1];
    const side = (across: (step: number, down: number) => number) =>
      steps.map((down, step): Point => [x + height * across(step, down), foot - height + height * down]);
    // The jitter cannot fold a flank back on itself: even at the extremes, 0.7 * 1.1 = 0.77 stays
    // below 1 * 0.84 at the next step.
    const left = side((_, down) => -slope * down * random.between(0.84, 1.1));
    const right = side((_, down) => slope * down * random.between(0.84, 1.1));
    // The spine swings right and left by turns, wider towards the foot. The dark side is painted
    // over the bright peak from this line to the right flank.
    const spine = side((step, down) => (step % 2 ? -0.1 : 0.12) * (0.3 + down));
    canvas.add(
      shape(`${polyline([...left.toReversed(), peak, ...right])}Z`, bright),
      shape(`${polyline([peak, ...right, ...spine.toReversed()])}Z`, dark),
    );
    if (height < rise * 0.66) continue;
    const snow = mix(lit(light, '#fbf7ee'), light.haze, distance * 0.6);
    const cap = (flank: readonly Point[]) => {
      // The cap uses the two uppermost points of flank and spine, 14 and 28 percent down. Between
      // the lower two, the tongues give the snow a ragged hem from 0.23 to 0.33 of the height.
      const [high = peak, low = peak] = flank;
      const [spineHigh = peak, spineLow = peak] = spine;
      const tongue = (share: number, drop: number): Point => [
        low[0] + (spineLow[0] - low[0]) * share,
        low[1] + height * drop,
      ];
      return `${polyline([peak, high, low, tongue(0.25, -0.05), tongue(0.5, 0.05), tongue(0.75, -0.04), spineLow, spineHigh])}Z`;
    };
    canvas.add(shape(cap(left), snow), shape(cap(right), mix(snow, colour, 0.45)));
  }
}

/** Table mountains in bands of stone. */
export function mesas({ canvas, random, light }: Scene, layer: Layer & { readonly count: number }): void {
  const { foot, distance, rise, count } = layer;
  const colour = lit(light, layer.colour, distance);
  const fill = canvas.fade(colour, lit(light, layer.colour, Math.min(1, distance + 0.3)));
  for (let index = 0; index < count; index++) {
    const height = rise * random.between(0.5, 1);
    const room = canvas.width / count;
    // Capping the half width at 0.36 of the slot keeps the upper walls of neighbours apart, while
    // the skirts may overlap. In a slot of 200, the wall reaches at most 72 from the middle and
    // the skirt 112.
    const half = Math.min(rise * random.between(0.2, 0.9), room * 0.36);
    const x = room * (index + random.between(0.4, 0.6));
    const top = foot - height;
    const ledge = top + height * random.between(0.38, 0.55);
    const skirt = half + Math.min(height * 0.5, room * 0.2);
    const notch = half * random.between(0.2, 0.6);
    // Shared by outline and shade, so that the dark side ends exactly on the right edge.
    const wall: Point[] = [
      [x + half * 0.94, top],
      [x + half, ledge],
      [x + skirt, foot + 3],
    ];
    const outline = polyline([
      [x - skirt, foot + 3],
      [x - half * 1.06, ledge],
      [x - half, top + height * 0.06],
      [x - notch, top + height * 0.06],
      [x - notch + 5, top],
      ...wall,
    ]);
    const shade = polyline([
      [x + half * 0.3, top],
      ...wall,
      [x + half * 0.7, foot + 3],
      [x + half * 0.44, ledge],
    ]);
    const band = (share: number) => svg`M${x - half} ${top + (ledge - top) * share}H${x + half * 0.97}`;
    canvas.add(
      shape(`${outline}Z`, fill),
      line(band(0.34) + band(0.66), lighter(colour, 0.25), height * 0.035),
      shape(`${shade}Z`, darker(colour, 0.35), 'opacity=".35"'),
    );
  }
}
