/*
 * Paints the precipitation as line paths on the scene's canvas, choosing by region first and by
 * light second, so a winter scene gets snow whatever its light.
 */
import { lights, type Scene } from './light';
import { type Region, regions } from './regions';
import { line, svg } from './svg';

/** Adds rain under some grey skies, and snow in winter landscapes. */
export function weather({ canvas, random, light }: Scene, region: Region): void {
  const { width, height } = canvas;
  const many = <T>(count: number, make: () => T) => Array.from({ length: count }, make);
  // Starts a subpath at a random point. The snow adds `h0`, a line without length, which shows as
  // a round dot thanks to the round line cap.
  const anywhere = () => svg`M${random.whole(0, width)} ${random.whole(0, height)}`;
  if (region === regions.winter) {
    canvas.add(
      line(many(70, () => `${anywhere()}h0`).join(''), '#ffffff', 5, 'opacity=".75" stroke-linecap="round"'),
      line(many(26, () => `${anywhere()}h0`).join(''), '#ffffff', 9, 'opacity=".6" stroke-linecap="round"'),
    );
  } else if (light === lights.grey && random.chance(0.5)) {
    canvas.add(line(many(90, () => `${anywhere()}l-9 34`).join(''), '#eef3f2', 2, 'opacity=".4"'));
  }
}
