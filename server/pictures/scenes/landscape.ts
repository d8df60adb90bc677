/*
 * Paints a view from far to near: country, perhaps a balloon, then either a road or a parked
 * motorcycle, a planted rise at one side and the weather over it all. One region and one light run
 * through these steps so that they match. The side picked for the rise also pushes the motorcycle
 * the other way.
 */
import { darker } from '../colour';
import { balloon } from '../landmarks';
import { chooseLight, lit, type Scene } from '../light';
import { parked } from '../motorcycles';
import { nearPlant } from '../plants';
import type { Random } from '../random';
import { chooseRegion, drawCountry, type Region } from '../regions';
import { drawRoad } from '../road';
import { type Canvas, line, n, shape, svg } from '../svg';
import { weather } from '../weather';

/** Wide country with a road somewhere in it. */
export function landscapeScene(canvas: Canvas, random: Random): void {
  const scene: Scene = { canvas, random, light: chooseLight(random) };
  const region = chooseRegion(random);
  const { width, height } = canvas;
  const foot = height * random.between(0.62, 0.74);
  const ground = drawCountry(scene, region, { foot, high: height * random.between(0.38, 0.5), rise: 0.05 });
  // A balloon is kept for views that aren't dark, and is rare even then.
  if (!scene.light.dark && random.chance(0.15)) {
    canvas.add(
      balloon(random, scene.light, width * random.between(0.2, 0.8), height * 0.26, random.between(46, 80)),
    );
  }
  // With 1 the rise is at the left and the motorcycle right of the middle. With -1 they change
  // places, so the rise doesn't hide the machine.
  const side = random.pick([-1, 1]);
  if (random.chance(0.6)) {
    const horizon = foot - height * 0.035;
    drawRoad(scene, ground, {
      horizon,
      eye: 9,
      end: random.between(0.3, 0.7),
      start: random.between(0.25, 0.75),
      bends: 0.22,
    });
  } else {
    canvas.add(
      parked(
        scene,
        width * (0.5 + side * random.between(0.02, 0.2)),
        foot + height * 0.12,
        height * random.between(0.26, 0.4),
      ),
    );
  }
  // The rise must come after the road or motorcycle to lie before them, and the weather last to
  // fall in front of everything.
  frame(scene, region, side);
  weather(scene, region);
}

/** A rise close by at one side, with plants on it, which gives the view its depth. */
function frame({ canvas, random, light }: Scene, region: Region, side: number): void {
  const { width, height } = canvas;
  // Counts shares from the side of the rise: 0.05 is 5% of the width when `side` is 1 and 95% when
  // it is -1.
  const x = (share: number) => width * (0.5 - side * (0.5 - share));
  const slope = height * random.between(0.82, 0.9);
  const near = darker(lit(light, region.near), 0.3);
  const count = random.whole(0, 3);
  for (let index = 0; index < count; index++) {
    const size = height * random.between(0.3, 0.55) * (region.plant === 'cactus' ? 0.6 : 1);
    // Plants stand at least 3% of the height below `slope` and are added before the rise, which
    // then covers their feet.
    canvas.add(
      nearPlant(region.plant, light, x(0.05 + index * 0.09), slope + height * (0.03 + index * 0.02), size),
    );
  }
  // Starts 2% outside the canvas and ends 2 units below it, so no sliver of country shows along
  // the edges.
  const rise = svg`M${x(-0.02)} ${slope}Q${x(0.22)} ${slope - height * 0.01} ${x(0.56)} ${height + 2}H${x(-0.02)}Z`;
  canvas.add(shape(rise, canvas.fade(near, darker(near, 0.2))));
  const colour = random.pick(['#f0d9a8', '#e0893a', '#d9655a', '#efe6d2']);
  // A step of no length with round caps paints a dot. The dots stay lower the further they are
  // from the edge, as the rise falls away. At height 600 and slope 510, a share of 0.2 allows up
  // to 50 units above the bottom.
  const flowers = Array.from({ length: 18 }, () => {
    const share = random.between(0, 0.34);
    return `M${n(x(share), 0)} ${n(height - (height - slope) * (1 - share * 2.2) * random.next(), 0)}h0`;
  });
  if (region.plant !== 'cactus')
    canvas.add(line(flowers.join(''), lit(light, colour), 6, 'stroke-linecap="round"'));
}
