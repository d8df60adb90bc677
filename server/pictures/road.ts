import { darker, lighter } from './colour';
import { lit, type Scene } from './light';
import { line, type Point, polyline, shape, svg } from './svg';

/** A road on level ground from a rider's point of view. Lengths on the ground are metres. */
export interface Road {
  /**
   * Projects a point to the picture: `ahead` of the viewer and `metres` to the side of the road's middle. `metre` is
   * the length of a metre there.
   */
  at(ahead: number, metres?: number): { readonly x: number; readonly y: number; readonly metre: number };
  readonly nearest: number;
}

interface Course {
  readonly horizon: number;
  /** The height of the viewer's eye above the road. */
  readonly eye: number;
  /** Where the road meets the horizon, and where it enters the picture, relative to the width. */
  readonly end: number;
  readonly start: number;
  readonly bends: number;
}

const FOCUS = 700;
const HALF_WIDTH = 3.3;

/** Draws the road inside `ground`, the outline of the land that it lies on. */
export function drawRoad({ canvas, random, light }: Scene, ground: string, course: Course): Road {
  const { width, height } = canvas;
  const { horizon, eye, end, start, bends } = course;
  const nearest = (FOCUS * eye) / (height - horizon + 10);
  const turn = random.pick([-1, 1]) * width * bends;
  const phase = random.between(-0.5, 0.5);
  // The bends are evenly spaced in the picture rather than on the ground, so that distant ones are visible, too.
  const middle = (ahead: number) => {
    const near = Math.min(1, nearest / ahead);
    const sway = Math.sin(phase - Math.log(near) * 2.1) * turn * near ** 0.55 * (1 - near ** 2);
    return ((width * (end + (start - end) * near) + sway - width * end) * ahead) / FOCUS;
  };
  const project = (across: number, ahead: number) => ({
    x: width * end + (across * FOCUS) / ahead,
    y: horizon + (FOCUS * eye) / ahead,
    metre: FOCUS / ahead,
  });
  const at: Road['at'] = (ahead, metres = 0) => {
    // The direction across the road is perpendicular to its course, which matters where it runs sideways.
    const slope = (middle(ahead * 1.01) - middle(ahead * 0.99)) / (ahead * 0.02);
    const length = Math.hypot(1, slope);
    return project(
      middle(ahead) + metres / length,
      Math.max(ahead - (metres * slope) / length, nearest * 0.3),
    );
  };
  const depths = Array.from({ length: 40 }, (_, index) => nearest * 0.6 * 1.11 ** index);
  const strip = (left: number, right: number) => {
    const edge = (metres: number) => depths.map((ahead): Point => [at(ahead, metres).x, at(ahead, metres).y]);
    return `${polyline([...edge(left), ...edge(right).toReversed()])}Z`;
  };
  const asphalt = lit(light, '#5c606b');
  const paint = lit(light, '#f7efd9');
  canvas.clip(ground, () =>
    canvas.add(
      shape(strip(-HALF_WIDTH - 0.7, HALF_WIDTH + 0.7), lit(light, '#c9b58c'), 'opacity=".55"'),
      shape(strip(-HALF_WIDTH, HALF_WIDTH), canvas.fade(lighter(asphalt, 0.12), darker(asphalt, 0.22))),
      shape(
        strip(-HALF_WIDTH + 0.2, -HALF_WIDTH + 0.34) + strip(HALF_WIDTH - 0.34, HALF_WIDTH - 0.2),
        paint,
        'opacity=".8"',
      ),
      shape(dashes(at, nearest), random.chance(0.35) ? lit(light, '#f0b93f') : paint),
    ),
  );
  return { at, nearest };
}

function dashes(at: Road['at'], nearest: number): string {
  let all = '';
  for (let ahead = nearest * 0.8; ahead < nearest * 16; ahead += 9) {
    const corner = (distance: number, metres: number): Point => [
      at(distance, metres).x,
      at(distance, metres).y,
    ];
    const end = ahead + 4;
    all += `${polyline([corner(ahead, -0.09), corner(end, -0.09), corner(end, 0.09), corner(ahead, 0.09)])}Z`;
  }
  return all;
}

/** White posts along both sides. */
export function posts({ light }: Scene, road: Road): string {
  const white = lit(light, '#f6efe0');
  const band = lit(light, '#c8452f');
  const all: string[] = [];
  for (let ahead = road.nearest * 9; ahead > road.nearest * 1.1; ahead /= 1.45) {
    for (const side of [-4.4, 4.4]) {
      const { x, y, metre } = road.at(ahead, side);
      all.push(
        line(svg`M${x} ${y}v${-metre}`, white, metre * 0.13),
        line(svg`M${x} ${y - metre * 0.7}v${-metre * 0.16}`, band, metre * 0.13),
      );
    }
  }
  return all.join('');
}
