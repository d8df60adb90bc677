/*
 * Paints the country behind and under a scene, from the sky to the foreground. A table pairs each
 * palette with a function that stacks ridges, water and buildings; `chooseRegion` picks an entry
 * and `drawCountry` runs it between the sky and the near ground. The functions paint on the
 * scene's canvas as they go, so the order of calls decides what covers what. They also share the
 * scene's generator, so an added, dropped or moved draw changes the rest of the picture for the
 * same seed.
 */
import { darker, mix } from './colour';
import { bridge, cliff, farmhouse, sail, skyline } from './landmarks';
import { drawSky, lit, type Scene } from './light';
import type { Plant } from './plants';
import type { Random } from './random';
import { ellipse, line, n, rect, shape, svg } from './svg';
import { hill, mesas, mountains } from './terrain';

interface Room {
  /** The upper edge of the foreground. */
  readonly foot: number;
  /** The maximum height of things above it. */
  readonly high: number;
}

/** A landscape: its colours from far to near, and its plants. */
export interface Region {
  readonly far: string;
  readonly middle: string;
  readonly near: string;
  /**
   * The plant for close views. The ridges don't follow it, as the draw functions name their own:
   * the lake has firs on its hills but leafy trees close by.
   */
  readonly plant: Plant;
  /** Draws what is between sky and foreground. */
  readonly draw: (scene: Scene, room: Room, region: Region) => void;
}

/**
 * The draw functions can be named here before their code because function declarations are
 * hoisted.
 */
export const regions = {
  alps: { far: '#6d87a0', middle: '#3f6660', near: '#6a8a4c', plant: 'fir', draw: alps },
  forest: { far: '#52796f', middle: '#2f5546', near: '#4c6b41', plant: 'fir', draw: forest },
  coast: { far: '#6f98a3', middle: '#8a9a58', near: '#a8a05c', plant: 'pine', draw: coast },
  desert: { far: '#b9654a', middle: '#c98250', near: '#dba768', plant: 'cactus', draw: desert },
  farmland: { far: '#7d9a6b', middle: '#a8a552', near: '#b9a648', plant: 'cypress', draw: farmland },
  city: { far: '#6b8394', middle: '#3f5f6c', near: '#627c58', plant: 'leafy', draw: city },
  winter: { far: '#8fa5b8', middle: '#5f7f8a', near: '#e6e4dd', plant: 'fir', draw: winter },
  lake: { far: '#5f7f93', middle: '#3d6a5a', near: '#7c8c4a', plant: 'leafy', draw: lake },
} as const satisfies Record<string, Region>;

/**
 * The number drawn selects by position among the keys, so adding, removing or reordering regions
 * changes which one a seed leads to. The cast is needed because `Object.keys` returns plain
 * strings.
 */
export const chooseRegion = (random: Random): Region =>
  regions[random.pick(Object.keys(regions) as [keyof typeof regions, ...(keyof typeof regions)[]])];

function alps(scene: Scene, { foot, high }: Room, { far, middle }: Region): void {
  mountains(scene, { foot, colour: far, distance: 0.55, rise: high, count: 4 });
  mountains(scene, { foot, colour: far, distance: 0.25, rise: high * 0.8, count: scene.random.whole(2, 3) });
  hill(scene, { foot, colour: middle, distance: 0.32, rise: high * 0.3, plant: 'fir', size: 24 });
  hill(scene, { foot, colour: middle, distance: 0.08, rise: high * 0.14, plant: 'fir', size: 46, bare: 0.3 });
}

function forest(scene: Scene, { foot, high }: Room, { far, middle }: Region): void {
  if (scene.random.chance(0.5)) mountains(scene, { foot, colour: far, distance: 0.7, rise: high, count: 3 });
  // Four ridges from the back to the front. From `near` 0 to 1 the distance falls from 0.72 to
  // 0.04, the rise from 0.85 to 0.17 of `high`, and the firs grow from 16 to 72, so each ridge
  // leaves the tops of those behind it in view.
  for (const near of [0, 0.33, 0.66, 1]) {
    const colour = mix(far, middle, near);
    const distance = 0.72 - near * 0.68;
    hill(scene, {
      foot,
      colour,
      distance,
      rise: high * (0.85 - near * 0.68),
      plant: 'fir',
      size: 16 + near * 56,
    });
  }
}

function winter(scene: Scene, { foot, high }: Room, { far, middle, near }: Region): void {
  mountains(scene, { foot, colour: far, distance: 0.45, rise: high, count: 4 });
  hill(scene, { foot, colour: middle, distance: 0.42, rise: high * 0.34, plant: 'fir', size: 24 });
  hill(scene, { foot, colour: near, distance: 0.3, rise: high * 0.2 });
  hill(scene, { foot, colour: middle, distance: 0.16, rise: high * 0.1, plant: 'fir', size: 46, bare: 0.3 });
}

function coast(scene: Scene, { foot, high }: Room, { far, middle }: Region): void {
  const { canvas, random, light } = scene;
  // The line where the water begins, above the foreground. The distant hills use it as their foot,
  // and the water is painted after them from there down to `foot`.
  const sea = foot - high * random.between(0.35, 0.5);
  const side = random.chance(0.5) ? 1 : -1;
  hill(scene, { foot: sea, colour: far, distance: 0.62, rise: high * 0.34, side: -side });
  hill(scene, { foot: sea, colour: far, distance: 0.45, rise: high * 0.2, side });
  water(scene, sea, foot, mix(light.sky[2], '#4f93a3', 0.45), lit(light, '#2f7d8c', 0.05));
  if (random.chance(0.6)) canvas.add(sail(random, light, canvas.width * (side > 0 ? 0.3 : 0.7), sea + 14));
  cliff(scene, { sea, foot, high: high * random.between(0.25, 0.5), side, grass: middle });
}

function desert(scene: Scene, { foot, high }: Room, { far, middle }: Region): void {
  mesas(scene, { foot, colour: far, distance: 0.55, rise: high * 0.55, count: 4 });
  mesas(scene, { foot, colour: far, distance: 0.18, rise: high * 0.9, count: scene.random.whole(1, 3) });
  hill(scene, { foot, colour: middle, distance: 0.28, rise: high * 0.14 });
  hill(scene, {
    foot,
    colour: middle,
    distance: 0.06,
    rise: high * 0.07,
    plant: 'cactus',
    size: 44,
    bare: 0.4,
  });
}

function farmland(scene: Scene, { foot, high }: Room, { far }: Region): void {
  const { canvas, random, light } = scene;
  const fields = [far, '#c0ad50', '#86a052', '#d6ae50', '#9aa552'];
  const first = random.whole(0, 4);
  const house = canvas.width * random.between(0.15, 0.75);
  for (let layer = 0; layer < 4; layer++) {
    // Four successive entries of a list of five, so no two layers share an entry: a `first` of 3
    // gives 3, 4, 0 and 1. The remainder keeps the index in range; the fallback only satisfies the
    // type checker.
    const colour = fields[(first + layer) % fields.length] ?? far;
    const rise = high * (0.72 - layer * 0.17);
    hill(scene, {
      foot,
      colour,
      distance: 0.5 - layer * 0.15,
      rise,
      plant: 'cypress',
      size: 22 + layer * 14,
      bare: 0.6,
      rows: random.chance(0.6),
    });
    // The house goes in between the second and third layers, so that the nearer fields can cover
    // its foot. It stands at 0.36 of `high`, just below the third layer's rise of 0.38.
    if (layer === 1) canvas.add(farmhouse(light, house, foot - high * 0.36));
  }
}

function city(scene: Scene, { foot, high }: Room, { far, middle, near }: Region): void {
  const { random, light } = scene;
  // Half of the cities lie on water. Without it the shore equals `foot`, and that equality is what
  // the test further down relies on to leave out water and bridge.
  const shore = random.chance(0.5) ? foot - high * 0.24 : foot;
  hill(scene, { foot: shore, colour: far, distance: 0.68, rise: high * 0.6 });
  skyline(scene, { foot: shore, colour: far, distance: 0.48, rise: high });
  skyline(scene, { foot: shore, colour: middle, distance: 0.18, rise: high * 0.7 });
  if (shore < foot) {
    water(scene, shore, foot, mix(light.sky[1], middle, 0.4), mix(light.sky[0], middle, 0.3));
    if (random.chance(0.6)) bridge(scene, shore - high * 0.05, foot, '#b9503a');
  }
  hill(scene, { foot, colour: near, distance: 0.12, rise: high * 0.07, plant: 'leafy', size: 40, bare: 0.2 });
}

function lake(scene: Scene, { foot, high }: Room, { far, middle }: Region): void {
  const { light } = scene;
  // The water takes 0.32 of `high`, and the mountains rise 0.68 above the shore, so together they
  // just use up the height allowed.
  const shore = foot - high * 0.32;
  mountains(scene, { foot: shore, colour: far, distance: 0.42, rise: high * 0.68, count: 4 });
  hill(scene, { foot: shore, colour: middle, distance: 0.36, rise: high * 0.2, plant: 'fir', size: 18 });
  hill(scene, {
    foot: shore,
    colour: middle,
    distance: 0.14,
    rise: high * 0.16,
    plant: 'fir',
    size: 30,
    side: scene.random.chance(0.5) ? 1 : -1,
  });
  water(scene, shore, foot, mix(light.sky[1], far, 0.45), mix(light.sky[0], far, 0.3));
}

/** Draws sky, landscape and foreground, which begins at `foot`. Returns the outline of the foreground. */
export function drawCountry(
  scene: Scene,
  region: Region,
  { foot, high, rise = 0.03 }: Room & { readonly rise?: number },
): string {
  drawSky(scene, foot);
  // The draw functions get their colours from this argument, so the region has to be handed to its
  // own function.
  region.draw(scene, { foot, high }, region);
  return nearGround(scene, region, foot, scene.canvas.height * rise);
}

/** Water with light on it: short level strokes, longer towards the near shore. */
function water({ canvas, random, light }: Scene, top: number, foot: number, far: string, near: string): void {
  const strokes = Array.from({ length: 36 }, () => {
    // The power crowds the strokes towards the far shore: a draw of 0.5 becomes a depth of about
    // 0.35. The same depth sets the longest possible stroke, from 12 at the top to 62 at the
    // bottom.
    const depth = random.next() ** 1.5;
    const y = top + 4 + depth * (foot - top - 8);
    return svg`M${n(random.between(0, canvas.width), 0)} ${y}h${n(12 + depth * 50 * random.next(), 0)}`;
  });
  // The surface reaches 3 below `foot`, so that no gap shows where the foreground begins. The
  // strokes must come after it, or it would hide them.
  canvas.add(
    rect(0, top, canvas.width, foot - top + 3, canvas.fade(far, near)),
    line(strokes.join(''), light.sun, 2.2, 'opacity=".4" stroke-linecap="round"'),
  );
}

/** Draws the foreground with tufts and stones. Returns its outline. */
function nearGround(scene: Scene, region: Region, top: number, rise: number): string {
  const { canvas, random, light } = scene;
  const { width, height } = canvas;
  const near = lit(light, region.near);
  const outline = hill(scene, { foot: top, colour: region.near, distance: 0.1, rise });
  // This covers the hill from `top` down with a gradient and leaves its crest above that line as
  // the uneven edge of the foreground.
  canvas.add(
    rect(0, top, width, height - top, canvas.fade(lit(light, region.near, 0.28), darker(near, 0.2))),
  );
  // Shadows of clouds
  for (let index = 0; index < 3; index++) {
    const depth = random.next();
    const place = [random.between(0, width), top + 10 + depth * (height - top)] as const;
    canvas.add(ellipse(...place, 90 + depth * 240, 7 + depth * 24, darker(near, 0.4), 'opacity=".16"'));
  }
  const tufts = Array.from({ length: 34 }, () => {
    const depth = random.next();
    const size = 3 + depth * 11;
    const foot = `M${n(random.between(0, width), 0)} ${n(top + 8 + depth ** 1.4 * (height - top), 0)}`;
    // Moves are relative, and the first two pairs cancel out (-0.4 and 0.4, 0.1 and -0.1), which
    // brings the line back to the root before the last blade.
    const blade = (across: number, up: number) => `l${n(across * size, 0)} ${n(up * size, 0)}`;
    return foot + blade(-0.4, -1) + blade(0.4, 1) + blade(0.1, -1.3) + blade(-0.1, 1.3) + blade(0.6, -0.9);
  });
  canvas.add(line(tufts.join(''), darker(near, 0.25), 2, 'opacity=".6"'));
  // The number of stones is drawn once, in the initialiser. Drawing it in the condition would roll
  // again on each pass.
  for (let index = random.whole(1, 4); index > 0; index--) {
    const depth = random.next();
    canvas.add(
      stone(scene, random.between(0, width), top + 12 + depth * (height - top - 20), 8 + depth * 24),
    );
  }
  // Replaces the closing part, from the last `V` on, so that the outline reaches the bottom of the
  // picture and covers the whole foreground. An outline with a different ending would come back
  // unchanged.
  return outline.replace(/V[^V]*Z$/, svg`V${height}H0Z`);
}

function stone({ light }: Scene, x: number, y: number, size: number): string {
  return (
    ellipse(x, y, size * 1.3, size * 0.2, '#10182a', 'opacity=".2"') +
    shape(
      svg`M${x - size} ${y}l${size * 0.3} ${-size * 0.7}l${size * 0.7} ${-size * 0.25}l${size * 0.8} ${size * 0.5}l${size * 0.2} ${size * 0.45}z`,
      lit(light, '#a59a8a'),
    ) +
    shape(
      svg`M${x} ${y - size * 0.95}l${size * 0.8} ${size * 0.5}l${size * 0.2} ${size * 0.45}h${-size * 0.7}z`,
      lit(light, '#7f766c'),
    )
  );
}
