/*
 * Composes a camp in a random landscape: plants at the back, then the motorcycle, a tent and a
 * fire, with a few optional things in front. Positions across are shares of the width measured
 * from the middle and mirrored by one random side, so the arrangement keeps its spacing either way
 * round. The tents paint themselves on the canvas, while the fire and the log return markup for
 * the caller to add. Things are added roughly from back to front, because later ones cover earlier
 * ones.
 */
import { darker, lighter, mix } from '../colour';
import { lights, lit, type Scene } from '../light';
import { parked } from '../motorcycles';
import { backpack, mug } from '../objects';
import { nearPlant } from '../plants';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { type Canvas, circle, ellipse, line, shape, svg } from '../svg';

/** A tent, a fire and the motorcycle, mostly late in the day. */
export function campsiteScene(canvas: Canvas, random: Random): void {
  // Repeated names are weights: dusk and night each come up in two of six cases, golden and dawn
  // in one.
  const light = lights[random.pick(['dusk', 'night', 'night', 'golden', 'dawn', 'dusk'])];
  const scene: Scene = { canvas, random, light };
  const region = chooseRegion(random);
  const { width, height } = canvas;
  const foot = height * random.between(0.6, 0.68);
  drawCountry(scene, region, { foot, high: height * random.between(0.34, 0.46) });
  const side = random.pick([-1, 1]);
  // With a width of 1000, a share of 0.27 lands at 770 on one side and at 230 on the other.
  const at = (share: number) => width / 2 + side * width * share;
  // Limits sizes by the height in wide pictures: 1200 by 600 gives 780, not 1200.
  const unit = Math.min(width, height * 1.3);
  const tall = height * (region.plant === 'cactus' ? 0.3 : 0.62);
  // Counts down so that the plant farthest back is painted first: index 3 stands 0.07 of the
  // height below `foot`, index 1 stands 0.13 below.
  for (let index = random.whole(1, 3); index > 0; index--) {
    canvas.add(
      nearPlant(
        region.plant,
        light,
        at(-0.52 + index * 0.1),
        foot + height * (0.16 - index * 0.03),
        tall * random.between(0.8, 1.1),
      ),
    );
  }
  // This compares objects, not values, and works because `light` was taken from the same table.
  const fireIsLit = light !== lights.dawn;
  // The glow lies on the ground, so it has to be painted before the machine and the tent.
  if (fireIsLit)
    canvas.add(
      ellipse(
        at(0.06),
        height * 0.9,
        unit * 0.55,
        height * 0.17,
        canvas.glow(['#ff9d42', 0.5], ['#ff9d42', 0.16], ['#ff9d42', 0]),
      ),
    );
  canvas.add(parked(scene, at(0.27), foot + height * 0.17, unit * 0.42));
  // Picks one of three functions with the same parameters and calls it at once. A new kind of tent
  // needs the same signature and must add itself to the canvas.
  random.pick([ridgeTent, domeTent, tipi])(scene, at(-0.22), foot + height * 0.2, unit * 0.4);
  canvas.add(fire(scene, at(0.06), height * 0.91, unit * 0.1, fireIsLit));
  if (random.chance(0.6)) canvas.add(log(scene, at(0.32), height * 0.94, unit * 0.2));
  if (random.chance(0.5))
    canvas.add(
      backpack(
        at(-0.42),
        height * 0.92,
        unit * 0.08,
        lit(light, random.pick(['#4f6b46', '#7d2e38', '#2f6f78'])),
      ),
    );
  if (random.chance(0.5)) canvas.add(mug(at(-0.09), height * 0.94, unit * 0.035, lit(light, '#f0e2c4')));
}

const CLOTHS = ['#d98a3d', '#c8452f', '#3f7f80', '#d9b35a', '#6f8a4a', '#e8d7b0'] as const;

/** Cloth looks brighter when a lamp burns behind it. */
function cloth({ random, light }: Scene): { bright: string; dark: string; inside: string } {
  const colour = random.pick(CLOTHS);
  const glows = light.share > 0.4;
  // The second colour skips `lit` and is warmed instead, so that the cloth stays bright when the
  // surroundings are dark. As the colour is picked at random, a tent must call this once and share
  // the result among its parts.
  const bright = glows ? mix(lit(light, colour), mix(colour, '#ffc766', 0.4), 0.75) : lit(light, colour);
  return { bright, dark: darker(bright, 0.25), inside: glows ? '#ffe2a0' : darker(bright, 0.6) };
}

function ridgeTent(scene: Scene, x: number, y: number, size: number): void {
  const { bright, dark, inside } = cloth(scene);
  const top = y - size * 0.56;
  // Takes shares of the size from the middle of the base, with `dy` pointing upwards, and returns
  // a finished pair of coordinates for a path.
  const p = (dx: number, dy: number) => svg`${x + dx * size} ${y - dy * size}`;
  scene.canvas.add(
    ellipse(x, y, size * 0.62, size * 0.05, '#10182a', 'opacity=".3"'),
    line(`M${p(-0.18, 0.54)}L${p(-0.72, -0.02)}M${p(0.42, 0.48)}L${p(0.72, 0)}`, lighter(dark, 0.4), 1.6),
    shape(`M${p(-0.18, 0.56)}L${p(0.42, 0.5)}L${p(0.62, 0.02)}L${p(0.12, 0)}Z`, dark),
    shape(svg`M${x - size * 0.18} ${top}L${p(0.12, 0)}H${x - size * 0.5}Z`, bright),
    shape(svg`M${p(-0.18, 0.5)}L${p(-0.04, 0)}H${x - size * 0.3}Z`, inside),
    shape(`M${p(-0.18, 0.5)}L${p(-0.04, 0)}L${p(0.03, 0)}Z`, lighter(bright, 0.25)),
  );
}

function domeTent(scene: Scene, x: number, y: number, size: number): void {
  const { bright, dark, inside } = cloth(scene);
  const half = size * 0.56;
  // The share narrows the arch but leaves its height alone, so the full dome and the bright panel
  // at 0.62 meet at the top. The path stays open, which lets the same curve serve as a fill and as
  // the bright edge.
  const arch = (share: number) =>
    svg`M${x - half * share} ${y}Q${x - half * share * 0.8} ${y - size * 0.56} ${x} ${y - size * 0.52}Q${x + half * share * 0.8} ${y - size * 0.56} ${x + half * share} ${y}`;
  scene.canvas.add(
    ellipse(x, y, half * 1.1, size * 0.05, '#10182a', 'opacity=".3"'),
    shape(`${arch(1)}Z`, dark),
    shape(`${arch(0.62)}Z`, bright),
    shape(
      svg`M${x - half * 0.3} ${y}Q${x - half * 0.28} ${y - size * 0.36} ${x} ${y - size * 0.38}Q${x + half * 0.28} ${y - size * 0.36} ${x + half * 0.3} ${y}Z`,
      inside,
    ),
    shape(
      svg`M${x} ${y - size * 0.38}Q${x + half * 0.28} ${y - size * 0.36} ${x + half * 0.3} ${y}H${x + half * 0.12}Q${x + half * 0.16} ${y - size * 0.2} ${x} ${y - size * 0.38}Z`,
      lighter(bright, 0.25),
    ),
    line(arch(1), lighter(bright, 0.4), 2.4),
  );
}

function tipi(scene: Scene, x: number, y: number, size: number): void {
  const { bright, dark, inside } = cloth(scene);
  const top = y - size * 0.9;
  // The poles start 12 below the tip and are painted before the cloth, which hides their lower
  // ends. At a size of 240 they stick out by 28.8 - 12 = 16.8.
  const poles = [-0.07, 0, 0.08].map((lean) => svg`M${x} ${top + 12}l${lean * size} ${-size * 0.12}`);
  scene.canvas.add(
    ellipse(x, y, size * 0.46, size * 0.045, '#10182a', 'opacity=".3"'),
    line(poles.join(''), lit(scene.light, '#6b4a36'), 4),
    shape(svg`M${x} ${top}L${x + size * 0.44} ${y}H${x - size * 0.44}Z`, bright),
    shape(svg`M${x} ${top}L${x + size * 0.44} ${y}H${x + size * 0.14}Z`, dark),
    shape(svg`M${x - size * 0.02} ${y - size * 0.5}L${x + size * 0.12} ${y}H${x - size * 0.16}Z`, inside),
    line(
      svg`M${x - size * 0.2} ${y - size * 0.46}L${x + size * 0.07} ${y - size * 0.7}`,
      lighter(bright, 0.35),
      3,
      'opacity=".7"',
    ),
  );
}

function fire({ light }: Scene, x: number, y: number, size: number, burns: boolean): string {
  const wood = lit(light, '#6b4a36');
  const logs = line(
    svg`M${x - size * 0.7} ${y}L${x + size * 0.6} ${y - size * 0.2}M${x + size * 0.7} ${y}L${x - size * 0.6} ${y - size * 0.2}`,
    wood,
    size * 0.18,
    'stroke-linecap="round"',
  );
  // The relative moves add up to zero in both directions, so the outline ends where it began. The
  // base stays at 0.3 of the size above `y` whatever the share, so smaller flames sit inside
  // larger ones.
  const flame = (share: number, colour: string) =>
    shape(
      svg`M${x - size * 0.5 * share} ${y - size * 0.3}q${-size * 0.1 * share} ${-size * 0.6 * share} ${size * 0.3 * share} ${-size * 0.9 * share}q0 ${size * 0.3 * share} ${size * 0.16 * share} ${size * 0.36 * share}q${size * 0.2 * share} ${-size * 0.5 * share} ${size * 0.02 * share} ${-size * 0.9 * share}q${size * 0.8 * share} ${size * 0.6 * share} ${size * 0.5 * share} ${size * 1.44 * share}q${-size * 0.5 * share} ${size * 0.3 * share} ${-size * 0.98 * share} 0z`,
      colour,
    );
  // The middle stone lies 0.2 of the size below `y` and the outer ones 0.11, which bends the row
  // towards the viewer. It is painted last, in front of the logs.
  const stones = [-0.9, -0.5, 0, 0.5, 0.9]
    .map((dx) =>
      ellipse(
        x + dx * size,
        y + size * (0.2 - Math.abs(dx) * 0.1),
        size * 0.22,
        size * 0.14,
        lit(light, '#8d857c'),
      ),
    )
    .join('');
  if (!burns) return logs + stones;
  const sparks = [
    [-0.3, 1.9],
    [0.2, 2.2],
    [0.5, 1.7],
  ]
    .map(([dx = 0, dy = 0]) => circle(x + dx * size, y - dy * size, 2.4, '#ffc766'))
    .join('');
  return logs + flame(1, '#e8602c') + flame(0.7, '#f79a3c') + flame(0.4, '#ffe08a') + sparks + stones;
}

function log({ light }: Scene, x: number, y: number, size: number): string {
  const bark = lit(light, '#7a573f');
  const thick = size * 0.16;
  // The round caps lengthen the trunk by half its thickness at both ends. The pale ellipse is
  // painted after it, over the right cap, as the cut face.
  return (
    ellipse(x, y + thick * 0.5, size * 0.6, thick * 0.3, '#10182a', 'opacity=".3"') +
    line(svg`M${x - size / 2} ${y}h${size}`, bark, thick, 'stroke-linecap="round"') +
    ellipse(x + size / 2, y, thick * 0.4, thick * 0.5, lit(light, '#d9b27a')) +
    line(
      svg`M${x - size * 0.4} ${y - thick * 0.15}h${size * 0.3}m${size * 0.1} ${thick * 0.3}h${size * 0.2}`,
      darker(bark, 0.3),
      2,
    )
  );
}
