/*
 * Composes a picture of one parked motorcycle in a random landscape. It paints from back to front:
 * country, optional tarmac, fence and plant, then the machine, and the weather over everything.
 * `stand`, the ground line of the machine, also places the tarmac, the fence and the plant, and it
 * is always lower in the picture than `foot`.
 */
import { darker } from '../colour';
import { chooseLight, lit, type Scene } from '../light';
import { parked } from '../motorcycles';
import { nearPlant } from '../plants';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { type Canvas, line, rect, svg } from '../svg';
import { weather } from '../weather';

/** A motorcycle, parked where the view is good. */
export function bikeScene(canvas: Canvas, random: Random, machine?: string): void {
  const scene: Scene = { canvas, random, light: chooseLight(random), machine };
  const { light } = scene;
  const region = chooseRegion(random);
  const { width, height } = canvas;
  const foot = height * random.between(0.64, 0.72);
  drawCountry(scene, region, { foot, high: height * random.between(0.34, 0.46) });
  const stand = height * random.between(0.87, 0.91);
  if (random.chance(0.45)) canvas.add(roadside(scene, stand));
  if (random.chance(0.35)) canvas.add(fence(scene, foot + (stand - foot) * 0.35));
  const side = random.chance(0.5) ? 0.05 : 0.95;
  if (random.chance(0.6))
    canvas.add(
      nearPlant(
        region.plant,
        light,
        width * side,
        stand - 30,
        height * (region.plant === 'cactus' ? 0.34 : 0.6),
      ),
    );
  // Sometimes close up, sometimes with more of the country around it
  const length = Math.min(width * 0.74, height * 0.98) * random.pick([1, 1, 0.92, 0.66]);
  // Only a machine shorter than 0.6 of the width moves off centre. In a picture of 600 by 800 the
  // full length is 444 and stays centred; at 0.66 it is about 293, below the limit of 360.
  canvas.add(parked(scene, width * (length < width * 0.6 ? random.pick([0.38, 0.62]) : 0.5), stand, length));
  weather(scene, region);
}

/** The tarmac at the roadside. */
function roadside({ canvas, light }: Scene, stand: number): string {
  const { width, height } = canvas;
  const tarmac = lit(light, '#6a6d76');
  return (
    rect(0, stand - 34, width, height - stand + 34, canvas.fade(tarmac, darker(tarmac, 0.3))) +
    rect(0, stand - 34, width, 5, lit(light, '#f1e6cb'), 'opacity=".7"')
  );
}

function fence({ canvas, light }: Scene, y: number): string {
  const wood = lit(light, '#8f6b4e');
  // Rounding up carries the posts to the right edge; the last may fall outside it. Each spans from
  // 34 below `y` to 28 above, so both rails cross it.
  const postsAt = Array.from(
    { length: Math.ceil(canvas.width / 120) },
    (_, index) => svg`M${index * 120 + 40} ${y + 34}v-62`,
  );
  return (
    line(postsAt.join(''), darker(wood, 0.2), 9) +
    line(svg`M0 ${y - 16}H${canvas.width}M0 ${y + 6}H${canvas.width}`, wood, 7)
  );
}
