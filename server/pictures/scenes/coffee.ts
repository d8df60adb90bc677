/*
 * Draws a coffee stop in one of three compositions, picked with equal odds. Two of them paint
 * country through `view` and then stand a cup and its companions on a ledge or table with
 * `setTable`. The third looks straight down and lays its things out with the tabletop helpers.
 * What is added later covers what came before, so each composition works from the distance towards
 * the viewer.
 */
import { darker, lighter } from '../colour';
import { chooseLight, lit, type Scene } from '../light';
import { parked } from '../motorcycles';
import { cake, helmet, lamp, mug, steam } from '../objects';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { type Canvas, ellipse, line, n, rect, shape, svg } from '../svg';
import { CUPS, cupFromAbove, gloves, map, planks } from '../tabletop';

/** A break on the way: at a café's window, outside on a wall, or a look down on the table. */
export function coffeeScene(canvas: Canvas, random: Random): void {
  random.pick([atTheWindow, outside, fromAbove])(canvas, random);
}

/**
 * Paints the country and, three times in four, a parked motorcycle standing a little below `foot`.
 * The scene is returned so that a caller can tint its own foreground with the same light. The
 * motorcycle keeps to 30% or 70% of the width, away from the cup near the middle.
 */
function view(canvas: Canvas, random: Random, foot: number): Scene {
  const scene: Scene = { canvas, random, light: chooseLight(random) };
  const region = chooseRegion(random);
  drawCountry(scene, region, { foot, high: canvas.height * 0.36 });
  if (random.chance(0.75))
    canvas.add(
      parked(scene, canvas.width * random.pick([0.3, 0.7]), foot + canvas.height * 0.11, canvas.height * 0.4),
    );
  return scene;
}

function atTheWindow(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  const wall = random.pick(['#2f4a4d', '#5b3a33', '#b9744a', '#3d4a63', '#d8c199']);
  const table = height * 0.76;
  // `sill` is a y position, not a height: the pane path runs down to it with `V`. The margins of
  // 9% on both sides keep the window centred.
  const [left, top, wide, sill] = [width * 0.09, height * 0.07, width * 0.82, height * 0.66];
  canvas.add(rect(0, 0, width, height, canvas.fade(lighter(wall, 0.08), darker(wall, 0.25))));
  const pane = svg`M${left} ${top}h${wide}V${sill}h${-wide}z`;
  // Drawing inside the clip keeps the country and the motorcycle within the pane.
  canvas.clip(pane, () => view(canvas, random, height * 0.5));
  const frame = random.pick(['#f0e2c4', '#2b2a2e', '#8a5a3a']);
  // One bar at the middle makes two panes, two bars near the thirds make three.
  const bars = random.chance(0.5) ? [0.5] : [0.33, 0.67];
  // The stroke is centred on the pane's edge, so it covers the seam where the clipped view ends.
  // On a width of 1000 the sill runs from 68 to 932, 22 past the pane on both sides.
  canvas.add(
    line(pane + bars.map((share) => svg`M${left + wide * share} ${top}V${sill}`).join(''), frame, 13),
    rect(left - 22, sill - 4, wide + 44, 20, lighter(frame, 0.12)),
    shape(
      svg`M${left + 30} ${top + 8}h${wide * 0.12}l${-wide * 0.16} ${sill - top - 16}h${-wide * 0.05}z`,
      '#ffffff',
      'opacity=".1"',
    ),
  );
  lamp(
    canvas,
    width * random.between(0.3, 0.7),
    height * 0.2,
    random.pick(['#c8452f', '#2b2a2e', '#e0b04f', '#2f6f78']),
  );
  // The table starts at 76% of the height while the things stand at 90%, so they rest on its
  // surface instead of its far edge.
  tableTop(canvas, random, table);
  setTable(canvas, random, height * 0.9);
}

function outside(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  // Only the light is needed here, to give the stones the colour of the hour in the view.
  const { light } = view(canvas, random, height * 0.62);
  const top = height * 0.8;
  const stone = lit(light, random.pick(['#b9a98f', '#9a8f86', '#8a5f42']));
  canvas.add(
    rect(0, top, width, height - top, canvas.fade(stone, darker(stone, 0.3))),
    rect(0, top - 10, width, 24, lighter(stone, 0.2)),
  );
  // Odd joints belong to the lower course and are shifted by 0.4 of a stone, so they don't line up
  // with the upper ones. On a width of 1000, joint 1 is at 126 and joint 2 at 180.
  const joints = Array.from(
    { length: 12 },
    (_, index) => svg`M${(index + (index % 2) * 0.4) * width * 0.09} ${top + 14 + (index % 2) * 70}v70`,
  );
  canvas.add(line(svg`M0 ${top + 84}H${width}${joints.join('')}`, darker(stone, 0.35), 3, 'opacity=".5"'));
  setTable(canvas, random, top + 4);
}

/**
 * `y` is the level on which the things stand. The cup goes to one side of the middle and the
 * helmet or cake to the other. With a width of 800, a shorter side of 600 and `side` 1, the cup
 * lands between 430 and 496 and a helmet at 184.
 */
function setTable(canvas: Canvas, random: Random, y: number): void {
  const { width, height } = canvas;
  const side = random.pick([-1, 1]);
  const unit = Math.min(width, height);
  const cup = width * 0.5 + side * unit * random.between(0.05, 0.16);
  canvas.add(
    random.chance(0.7)
      ? helmet(random, width * 0.5 - side * unit * 0.36, y - 6, unit * 0.38, side < 0)
      : cake(random, width * 0.5 - side * unit * 0.3, y, unit * 0.3),
    ellipse(cup, y, unit * 0.2, unit * 0.02, '#efe4cc'),
    mug(cup, y - 4, unit * 0.21, random.pick(CUPS)),
    steam(random, cup, y - unit * 0.23, unit * 0.22),
  );
  // The extra cake goes beyond the cup, away from the helmet, and 8 units lower so that it seems
  // nearer.
  if (random.chance(0.4)) canvas.add(cake(random, cup + side * unit * 0.33, y + 8, unit * 0.2));
}

function tableTop(canvas: Canvas, random: Random, top: number): void {
  const { width, height } = canvas;
  const wood = random.pick(['#a8703f', '#7a4d33', '#c99a62']);
  // Strokes may begin 50 units left of the canvas, so the grain doesn't seem to start at its edge.
  const grain = Array.from(
    { length: 8 },
    () =>
      `M${n(random.between(-50, width), 0)} ${n(random.between(top + 20, height), 0)}h${random.whole(80, 420)}`,
  );
  canvas.add(
    rect(0, top, width, height - top, canvas.fade(wood, darker(wood, 0.3))),
    rect(0, top, width, 9, lighter(wood, 0.3)),
    line(grain.join(''), darker(wood, 0.3), 3, 'opacity=".35" stroke-linecap="round"'),
  );
}

/** Cup, map and gloves on a table. */
function fromAbove(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  planks(canvas, random, random.pick(['#b98252', '#8a5a3c', '#5d6f72', '#d3b184', '#3f4d5a']));
  const unit = Math.min(width, height);
  const side = random.pick([-1, 1]);
  // The map goes to the other side and is drawn before the cup and gloves, which may overlap it.
  // For 800 by 600 and `side` 1 the cup is at 472, the map at 136 and the gloves at 724.
  const [x, y] = [width / 2 + side * unit * 0.12, height * random.between(0.46, 0.56)];
  map(canvas, random, width / 2 - side * unit * 0.44, height * random.between(0.4, 0.6), unit * 0.5);
  cupFromAbove(canvas, random, x, y, unit * 0.2);
  gloves(canvas, random, x + side * unit * 0.42, height * 0.62, unit * 0.3);
}
