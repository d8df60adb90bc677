/*
 * Enlarges a motorcycle until it overflows the canvas and shifts it so that one chosen part lies
 * near the centre. The country behind is painted first and then veiled with haze and pale spots of
 * light, so that it recedes.
 */
import { chooseLight, type Scene } from '../light';
import { chooseMachine, motorcycle } from '../motorcycles';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { type Canvas, circle, rect } from '../svg';

/** The parts to show, as positions on a motorcycle in its own centimetres. */
const PARTS = [
  [120, 84],
  [84, 66],
  [18, 56],
  [72, 92],
] as const;

/** A motorcycle from close by, before a country that is out of focus. */
export function detailScene(canvas: Canvas, random: Random, machine?: string): void {
  const scene: Scene = { canvas, random, light: chooseLight(random) };
  const { light } = scene;
  const { width, height } = canvas;
  drawCountry(scene, chooseRegion(random), { foot: height * 0.78, high: height * 0.5 });
  // The haze and the circles stand in for blur: no filter is applied.
  canvas.add(rect(0, 0, width, height, light.haze, 'opacity=".55"'));
  for (let spot = 0; spot < 9; spot += 1)
    canvas.add(
      circle(
        random.between(0, width),
        random.between(0, height * 0.7),
        random.between(16, 62),
        light.sun,
        'opacity=".16"',
      ),
    );

  const { kind, finish } = chooseMachine(random, machine, light.tint, light.share * 0.4);
  const facesLeft = random.chance(0.5);
  const [x, y] = random.pick(PARTS);
  // At least one and a half times the width, so the ends of the machine fall outside the picture.
  const length = Math.max(width, height * 1.2) * random.between(1.5, 1.9);
  // Pixels for each unit of `PARTS`, with 212 units to the full length.
  const scale = length / 212;
  // Moves the machine against the part's offset from x = 72, mirrored when it faces left. At scale
  // 8 the part at 120, 84 facing left puts the middle 384 right of centre and the ground 672 below
  // the 52% line, which brings that part to the centre line.
  canvas.add(
    motorcycle(kind, finish, {
      middle: width / 2 + (x - 72) * scale * (facesLeft ? 1 : -1),
      ground: height * 0.52 + y * scale,
      length,
      facesLeft,
    }),
  );
}
