/*
 * Paints a ride from back to front, since later shapes cover earlier ones: country, road, roadside
 * plants, posts, riders, weather. Heights are chosen as shares of the canvas height, so the view
 * scales with it. The road returned by drawRoad ties the parts together, as plants, posts and
 * riders are all placed with its help.
 */
import { chooseLight, type Scene } from '../light';
import { nearPlant } from '../plants';
import type { Random } from '../random';
import { chooseRegion, drawCountry, type Region } from '../regions';
import { riders } from '../riders';
import { drawRoad, posts, type Road } from '../road';
import type { Canvas } from '../svg';
import { weather } from '../weather';

/** On the road, as a rider sees it, mostly with others ahead. */
export function roadScene(canvas: Canvas, random: Random): void {
  const scene: Scene = { canvas, random, light: chooseLight(random) };
  const region = chooseRegion(random);
  const { height } = canvas;
  const foot = height * random.between(0.5, 0.62);
  const ground = drawCountry(scene, region, { foot, high: height * random.between(0.3, 0.42) });
  const road = drawRoad(scene, ground, {
    horizon: foot - height * 0.015,
    eye: random.between(2.2, 3.6),
    end: random.between(0.35, 0.65),
    start: random.between(0.4, 0.6),
    bends: random.between(0.08, 0.2),
  });
  roadside(scene, region, road);
  if (random.chance(0.5)) canvas.add(posts(scene, road));
  canvas.add(...riders(scene, road, random.pick([0, 1, 1, 2, 3])));
  weather(scene, region);
}

function roadside({ canvas, random, light }: Scene, { plant }: Region, road: Road): void {
  // Runs from far to near so that closer plants cover farther ones. Dividing instead of
  // subtracting widens the gaps with distance; five to ten plants fit between 14 and 1.6 times the
  // nearest distance.
  for (let ahead = road.nearest * 14; ahead > road.nearest * 1.6; ahead /= random.between(1.25, 1.7)) {
    const side = random.pick([-1, 1]);
    const { x, y, metre } = road.at(ahead, side * random.between(7, 13));
    canvas.add(nearPlant(plant, light, x, y, metre * random.between(4, 7) * (plant === 'cactus' ? 0.55 : 1)));
  }
}
