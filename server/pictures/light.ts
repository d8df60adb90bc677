/*
 * Defines the light of a scene and applies it to colours and to the sky. One Light is chosen for a
 * picture and travels in the Scene, together with the canvas and the Random, to the drawing
 * functions. They pass their colours through lit, which tints first and adds haze second. The sky
 * fills the whole width, so it has to be drawn before anything that stands in front of it.
 */
import { mix } from './colour';
import type { Random } from './random';
import { type Canvas, circle, group, line, n, rect, shape, svg } from './svg';

/** What all drawing functions need. */
export interface Scene {
  readonly canvas: Canvas;
  readonly random: Random;
  readonly light: Light;
  /** The motorcycle in the picture, if a particular one is requested. */
  readonly machine?: string;
}

/** The light of a time of day. */
export interface Light {
  /** The sky's gradient, from top to bottom. */
  readonly sky: readonly [string, string, string];
  /**
   * The moon and its halo take this colour too.
   */
  readonly sun: string;
  /** The colour into which distant things fade. */
  readonly haze: string;
  /** The tint of near things, and its strength. */
  readonly tint: string;
  /**
   * From 0 for unchanged colours to 1 for the tint alone. Above 0.3 the landmarks also light their
   * windows.
   */
  readonly share: number;
  /** The range for the height of sun or moon, relative to the sky. */
  readonly sunHeight: readonly [number, number];
  /**
   * Brings moon and stars instead of the sun, leaves out the birds, and switches on the lighthouse
   * beam.
   */
  readonly dark: boolean;
}

/**
 * The satisfies clause checks each entry against Light but keeps the exact names as keys, so a
 * misspelled light does not compile.
 */
export const lights = {
  dawn: {
    sky: ['#6f93b3', '#d9b9bf', '#fcdcb4'],
    sun: '#fff4dc',
    haze: '#efcdbd',
    tint: '#8d6f93',
    share: 0.2,
    sunHeight: [0.72, 0.92],
    dark: false,
  },
  noon: {
    sky: ['#4c97b8', '#93c7d0', '#e4ecda'],
    sun: '#fffbe9',
    haze: '#c5dcd8',
    tint: '#fff3cf',
    share: 0.06,
    sunHeight: [0.2, 0.4],
    dark: false,
  },
  golden: {
    sky: ['#5b93a0', '#f2c27f', '#f79a54'],
    sun: '#fff0bf',
    haze: '#f6b677',
    tint: '#c75a2c',
    share: 0.2,
    sunHeight: [0.6, 0.85],
    dark: false,
  },
  dusk: {
    sky: ['#2c3566', '#94567f', '#f58f5e'],
    sun: '#ffd9a0',
    haze: '#b9667a',
    tint: '#37295c',
    share: 0.46,
    sunHeight: [0.78, 0.95],
    dark: false,
  },
  night: {
    sky: ['#0d1734', '#1e3860', '#46698a'],
    sun: '#f7efd6',
    haze: '#3d5f83',
    tint: '#101e40',
    share: 0.66,
    sunHeight: [0.15, 0.45],
    dark: true,
  },
  grey: {
    sky: ['#8ba2ac', '#bccac9', '#e8e2d3'],
    sun: '#f8f3e6',
    haze: '#cdd3cd',
    tint: '#5f7480',
    share: 0.24,
    sunHeight: [0.3, 0.5],
    dark: false,
  },
} as const satisfies Record<string, Light>;

/** Picks a light. Common times of day are more likely. */
export const chooseLight = (random: Random): Light =>
  lights[random.pick(['dawn', 'noon', 'noon', 'golden', 'golden', 'dusk', 'night', 'grey'])];

/** A colour as it looks in this light; `distance` goes from 0, near, to 1, lost in the haze. */
export const lit = (light: Light, colour: string, distance = 0): string =>
  mix(mix(colour, light.tint, light.share), light.haze, distance);

/** The sky down to `horizon`, with sun or moon, stars and clouds. */
export function drawSky({ canvas, random, light }: Scene, horizon: number): void {
  const { width } = canvas;
  // The 2 extra units overlap whatever begins at the horizon, so no seam shows.
  canvas.add(rect(0, 0, width, horizon + 2, canvas.fade(...light.sky)));
  // Two candidates are drawn and one is picked, which keeps the sun or moon out of the middle,
  // between 0.38 and 0.62 of the width.
  const x = width * random.pick([random.between(0.16, 0.38), random.between(0.62, 0.84)]);
  // A larger share means a lower sun: at dusk, with the horizon at 400, it stands between 312 and
  // 380.
  const y = horizon * random.between(...light.sunHeight);
  if (light.dark) canvas.add(stars(random, width, horizon), ...moon(canvas, random, light, x, y));
  else {
    const radius = random.between(30, 52);
    // The glow is six times as wide as the disc and ends fully transparent, so its rim does not
    // show.
    canvas.add(
      circle(x, y, radius * 6, canvas.glow([light.sun, 0.75], [light.sun, 0.2], [light.sun, 0])),
      circle(x, y, radius, light.sun),
    );
  }
  // Compares the object itself, not its contents: a copy of the grey light would get the random
  // number of clouds instead of six.
  const clouds = light === lights.grey ? 6 : random.whole(0, 4);
  for (let index = 0; index < clouds; index++) {
    const height = horizon * random.between(0.1, 0.8);
    canvas.add(cloud(random, light, random.between(-40, width), height, random.between(110, 300)));
  }
  if (!light.dark && random.chance(0.4)) canvas.add(birds(random, light, width, horizon));
}

function stars(random: Random, width: number, horizon: number): string {
  const dots = (count: number) =>
    Array.from(
      { length: count },
      () => `M${random.whole(0, width)} ${random.whole(0, horizon * 0.9)}h0`,
    ).join('');
  // The stars are strokes of no length, which appear only because the group sets round caps.
  return group(
    'stroke-linecap="round"',
    line(dots(70), '#fdf3d8', 2, 'opacity=".6"'),
    line(dots(22), '#fdf3d8', 3.6),
  );
}

function moon(canvas: Canvas, random: Random, light: Light, x: number, y: number): string[] {
  const r = random.between(24, 38);
  const halo = circle(x, y, r * 5, canvas.glow([light.sun, 0.4], [light.sun, 0.08], [light.sun, 0]));
  if (random.chance(0.5)) return [halo, circle(x, y, r, light.sun)];
  // A crescent from two arcs between the same horns. These are about 1.64 r apart, so an arc needs
  // a radius of at least 0.82 r to span them; the inner one, with 0.85 r, just does. A smaller
  // radius would be scaled up by the renderer.
  const horns = svg`M${x} ${y - r}a${r} ${r} 0 1 1 ${-r} ${r * 1.3}a${r * 0.85} ${r * 0.85} 0 0 0 ${r} ${-r * 1.3}z`;
  return [halo, shape(horns, light.sun)];
}

/** A cloud: round above and flat below, or a thin streak. */
function cloud(random: Random, light: Light, x: number, y: number, length: number): string {
  const colour = light.dark ? light.haze : mix(light.sky[2], '#ffffff', 0.55);
  const opacity = light.dark ? 0.22 : random.between(0.45, 0.8);
  if (random.chance(0.35)) {
    const thick = length * random.between(0.02, 0.045);
    const streak = (dx: number, dy: number, share: number) =>
      svg`M${x + dx * length} ${y + dy * thick}h${length * share}`;
    const course = streak(0, 0, 1) + streak(0.25, -1.7, 0.5) + streak(-0.15, 1.6, 0.6);
    return line(course, colour, thick, `opacity="${n(opacity, 2)}" stroke-linecap="round"`);
  }
  const humps = [0.55, 0.9, 1.25, 0.8, 0.5].slice(0, random.whole(3, 5));
  const total = humps.reduce((sum, hump) => sum + hump, 0);
  const arcs = humps.map((hump) => {
    // Dividing by the total makes the steps add up to the length, however many humps there are.
    // Humps of 0.55, 0.9 and 1.25 over 270 become 55, 90 and 125.
    const step = (hump / total) * length;
    // The horizontal radius has to be at least half the step for the arc to span it; 0.56 leaves a
    // little room.
    return svg`a${step * 0.56} ${step * random.between(0.5, 0.66)} 0 0 1 ${step} 0`;
  });
  const edge = length * 0.05;
  // The flat base runs back by the full length, so it meets the start only if the arcs add up to
  // it. The small arcs round off both ends.
  const outline = svg`M${x} ${y}${arcs.join('')}a${edge} ${edge} 0 0 1 0 ${edge * 2}h${-length}a${edge} ${edge} 0 0 1 0 ${-edge * 2}z`;
  return shape(outline, colour, `opacity="${n(opacity, 2)}"`);
}

function birds(random: Random, light: Light, width: number, horizon: number): string {
  const x = random.between(width * 0.2, width * 0.8);
  const y = random.between(horizon * 0.2, horizon * 0.5);
  const flock = Array.from({ length: random.whole(3, 7) }, () => {
    const wing = random.between(6, 12);
    // Each bird strays from the common centre by up to 80 sideways and 36 up or down, which keeps
    // the flock together.
    const at = svg`M${x + random.between(-80, 80)} ${y + random.between(-36, 36)}`;
    return svg`${at}q${wing * 0.6} ${-wing * 0.7} ${wing} 0q${wing * 0.4} ${-wing * 0.7} ${wing} 0`;
  });
  return line(flock.join(''), lit(light, '#33414d', 0.2), 2.2, 'stroke-linecap="round"');
}
