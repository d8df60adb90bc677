import { mix } from './colour';
import type { Scene } from './light';
import { motorcycles } from './motorcycleKinds';
import type { Finish } from './motorcycleParts';
import { Random } from './random';
import { ellipse, group, line, n, svg } from './svg';

export type MotorcycleKind = keyof typeof motorcycles;

/** The kinds for random pictures. Scooters are only drawn on request. */
const motorcycleKinds = Object.keys(motorcycles).filter((kind) => kind !== 'scooter') as [
  MotorcycleKind,
  ...MotorcycleKind[],
];

const PAINTS = [
  '#c8452f',
  '#e0893a',
  '#1f6f78',
  '#2f4a6d',
  '#e9d8b4',
  '#4f6b46',
  '#7d2e38',
  '#d9a441',
  '#5a7fa0',
  '#2b2e3a',
] as const;

/**
 * Picks a motorcycle. A particular one, written as its kind and the number of its paint ("enduro-3"), looks the same
 * in every picture. Without a number the paint is random.
 */
export function chooseMachine(random: Random, machine = '', ambient = '#ffffff', share = 0) {
  const [kind, number] = machine.split('-');
  const known = Object.keys(motorcycles).find((name): name is MotorcycleKind => name === kind);
  const own = known ? new Random(machine) : random;
  return {
    kind: known ?? random.pick(motorcycleKinds),
    finish: chooseFinish(own, known && PAINTS[Number(number) % PAINTS.length], ambient, share),
  };
}

/** Picks matching colours for paint, accent and leather. `ambient` is the light of the whole scene. */
function chooseFinish(random: Random, chosen: string | undefined, ambient: string, share: number): Finish {
  const paint = chosen ?? random.pick(PAINTS);
  const accent = random.pick(PAINTS.filter((other) => other !== paint));
  const lit = (colour: string) => mix(colour, ambient, share);
  return {
    paint: lit(paint),
    accent: lit(accent),
    seat: lit(random.pick(['#2c2a2e', '#8a5a3a', '#5b3a2a', '#2c2a2e'])),
    metal: lit('#cfd3d2'),
    engine: lit('#555b66'),
    rubber: lit('#20232c'),
    glass: random.pick(['#fff1c4', '#fdf7e6']),
  };
}

/** A parked motorcycle of `length` units whose wheels stand on `ground`, its middle at `middle`. */
export function motorcycle(
  kind: MotorcycleKind,
  finish: Finish,
  {
    middle,
    ground,
    length,
    facesLeft = false,
  }: { middle: number; ground: number; length: number; facesLeft?: boolean },
): string {
  const scale = length / 212;
  const across = facesLeft ? -scale : scale;
  const place = svg`matrix(${n(across, 3)} 0 0 ${n(-scale, 3)} ${middle - across * 72} ${ground})`;
  return group(
    `transform="${place}" stroke-linecap="round" stroke-linejoin="round"`,
    line('M60 30L72 2', finish.engine, 3),
    ...motorcycles[kind](finish),
  );
}

/** The scene's motorcycle, standing in its light. */
export function parked(
  { random, light, machine }: Scene,
  middle: number,
  ground: number,
  length: number,
): string {
  const { kind, finish } = chooseMachine(random, machine, light.tint, light.share * 0.5);
  const facesLeft = random.chance(0.5);
  return (
    ellipse(middle, ground, length * 0.48, length * 0.022, '#10182a', 'opacity=".38"') +
    motorcycle(kind, finish, { middle, ground, length, facesLeft })
  );
}
