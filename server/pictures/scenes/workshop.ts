/*
 * Composes a workshop picture, choosing between a furnished room, a look out through the doorway
 * and a cloth laid with tools. The first two begin with the same wall and floor, take the floor's
 * height back from that step to place their furniture, and show one motorcycle. Some helpers add
 * to the canvas themselves and others return markup for the caller to add. Either way the order of
 * adding is the order of painting, so what stands in front must come later.
 */
import { darker, lighter } from '../colour';
import { chooseLight } from '../light';
import { chooseMachine, motorcycle } from '../motorcycles';
import { helmet, lamp, tyre } from '../objects';
import type { Random } from '../random';
import { chooseRegion, drawCountry } from '../regions';
import { type Canvas, ellipse, line, n, rect, shape, svg } from '../svg';
import { planks } from '../tabletop';
import {
  driver,
  HANDLES,
  hammer,
  oilCan,
  pliers,
  spanner,
  sparkPlug,
  sprocket,
  toolBoard,
  toolbox,
} from '../tools';

/** Where motorcycles are mended: the room, its open door, or what lies on the bench. */
export function workshopScene(canvas: Canvas, random: Random, machine?: string): void {
  // A named machine rules out the bench, which shows no motorcycle. Without one, the room is
  // listed twice to give it more weight than the other views.
  random.pick(machine ? [room, openDoor] : [room, room, openDoor, onTheBench])(canvas, random, machine);
}

function room(canvas: Canvas, random: Random, machine?: string): void {
  const { width, height } = canvas;
  const floor = walls(canvas, random);
  // Mirrors the layout: `at` turns a share into a place on the chosen side of the middle. With a
  // width of 1000, at(0.27) is 770 for side 1 and 230 for side -1. The window and the tool board
  // have opposite signs, which keeps them apart either way.
  const side = random.pick([-1, 1]);
  const at = (share: number) => width / 2 + side * width * share;
  window(canvas, random, at(0.27), height * 0.3, width * 0.32, height * 0.36);
  toolBoard(canvas, random, at(-0.24), height * 0.25, Math.min(width * 0.4, height * 0.5), height * 0.26);
  bench(canvas, random, at(-0.3), floor + 4, width * 0.36, height * 0.27);
  canvas.add(...tyres(random, at(0.43), floor + 26, height * 0.22));
  lamp(canvas, at(0.02), height * 0.14, random.pick(['#c8452f', '#2b2a2e', '#e0b04f', '#2f6f78']));

  // The smaller limit wins, so the machine fits both wide and tall canvases. At 1000 by 600 it is
  // 480 long, and the stand, 1.2 times as long, runs from 212 to 788.
  const length = Math.min(width * 0.6, height * 0.8);
  const stand = height * 0.87;
  const left = width / 2 - length * 0.6;
  const legs = [-0.3, 0.3].map(
    (share) => svg`M${width / 2 + length * share} ${stand + 18}l${-share * length * 0.66} 40`,
  );
  canvas.add(
    rect(left, stand, length * 1.2, 16, '#c8452f', 'rx="4"'),
    rect(left, stand + 10, length * 1.2, 8, '#7d2e38', 'rx="4"'),
    line(legs.join(''), '#3c4150', 11),
    ellipse(width / 2, stand + 62, length * 0.62, 10, '#10182a', 'opacity=".3"'),
    inTheLight(random, machine, { middle: width / 2, ground: stand, length }),
    toolbox(random, at(-0.4), height * 0.97, height * 0.2),
  );
}

function openDoor(canvas: Canvas, random: Random, machine?: string): void {
  const { width, height } = canvas;
  const floor = walls(canvas, random);
  const [left, top, wide] = [width * 0.19, height * 0.08, width * 0.62];
  view(canvas, random, svg`M${left} ${top}h${wide}V${floor}h${-wide}z`, floor - height * 0.11, height * 0.34);
  // Slats lie 17 apart with strokes 14 wide, so the view shows through gaps of 3. The frame is
  // drawn after them and covers their ends.
  const slats = [0, 1, 2, 3].map((index) => svg`M${left} ${top + 8 + index * 17}h${wide}`);
  // The pale shape is daylight on the floor. It widens by 0.07 of the width on either side and
  // drops 0.26 of the height from the floor line at 0.74, which brings it exactly to the bottom
  // edge.
  canvas.add(
    line(slats.join(''), '#c9c3b4', 14),
    line(svg`M${left} ${floor}V${top}h${wide}V${floor}`, '#3c4150', 13),
    shape(
      svg`M${left} ${floor}h${wide}l${width * 0.07} ${height * 0.26}h${-wide - width * 0.14}z`,
      '#fff3d2',
      'opacity=".18"',
    ),
  );
  const side = random.pick([-1, 1]);
  const at = (share: number) => width / 2 + side * width * share;
  canvas.add(
    ...tyres(random, at(0.41), floor + 30, height * 0.2),
    ...[0.15, 0.33].map((share) =>
      random.pick([spanner, hammer, driver, pliers])(random, at(-0.41), height * share, height * 0.15),
    ),
    toolbox(random, at(-0.38), height * 0.9, height * 0.2),
    ellipse(width / 2, height * 0.9, height * 0.42, 12, '#10182a', 'opacity=".35"'),
    inTheLight(random, machine, {
      middle: width / 2,
      ground: height * 0.9,
      length: Math.min(width * 0.66, height * 0.88),
    }),
  );
}

/** Tools and parts, laid out in order on a cloth. */
function onTheBench(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  planks(canvas, random, random.pick(['#a8703f', '#6b4a36', '#5d6f72']));
  const unit = Math.min(width, height);
  const cloth = random.pick(['#c8452f', '#2f5f68', '#d9b35a', '#efe4cc', '#4f6b46']);
  const [left, top] = [width / 2 - unit * 0.58, height / 2 - unit * 0.4];
  canvas.add(
    rect(left + 8, top + 12, unit * 1.16, unit * 0.8, '#10182a', 'opacity=".25" rx="8"'),
    rect(left, top, unit * 1.16, unit * 0.8, cloth, 'rx="8"'),
    rect(
      left + 16,
      top + 16,
      unit * 1.16 - 32,
      unit * 0.8 - 32,
      'none',
      `rx="4" stroke="${lighter(cloth, 0.5)}" stroke-width="3" stroke-dasharray="10 8"`,
    ),
  );
  const row = random.pick([
    [spanner, spanner, spanner, spanner, spanner],
    [driver, driver, hammer, pliers, spanner],
    [spanner, spanner, pliers, driver, driver],
  ]);
  // Tools stand 0.125 units apart, from 0.12 to 0.62, while their size falls from 0.56 to 0.36.
  // That leaves the right of the cloth, from about 0.76, to the sprocket and the plugs.
  row.forEach((tool, index) => {
    canvas.add(
      tool(random, left + unit * (0.12 + index * 0.125), top + unit * 0.11, unit * (0.56 - index * 0.05)),
    );
  });
  canvas.add(
    sprocket(random, left + unit * 0.93, top + unit * 0.25, unit * 0.34),
    ...[0, 1].map((index) => sparkPlug(left + unit * 0.93, top + unit * (0.53 + index * 0.13), unit * 0.3)),
  );
}

/** Wall and floor. Returns where the floor begins. */
function walls(canvas: Canvas, random: Random): number {
  const { width, height } = canvas;
  const wall = random.pick(['#3b5a5c', '#c9a06a', '#4a5570', '#8f4a38', '#d8c6a0', '#566b4e']);
  const slab = random.pick(['#8d8a86', '#6f6259', '#7f8a8c']);
  const floor = height * 0.74;
  canvas.add(rect(0, 0, width, floor, canvas.fade(lighter(wall, 0.06), darker(wall, 0.14))));
  // Bricks go in before the floor so that slab and skirting cover the lowest course: with the
  // floor at 444, row 18 would lie right on the edge.
  if (random.chance(0.5)) canvas.add(bricks(random, width, floor, wall));
  canvas.add(
    rect(0, floor, width, height - floor, canvas.fade(lighter(slab, 0.1), darker(slab, 0.25))),
    rect(0, floor - 12, width, 12, darker(wall, 0.4)),
  );
  return floor;
}

/**
 * Returns markup instead of adding it, so that callers can place the machine among other shapes in
 * a single add. `ground` is the line it stands on: the top of the stand in the room, the floor in
 * the doorway.
 */
function inTheLight(
  random: Random,
  machine: string | undefined,
  place: { middle: number; ground: number; length: number },
): string {
  const { kind, finish } = chooseMachine(random, machine);
  return motorcycle(kind, finish, { ...place, facesLeft: random.chance(0.5) });
}

/**
 * Stacks upwards from `y`: the first tyre lies lowest, and the next ones are each 0.235 of the
 * size higher, or 47 units for a size of 200.
 */
const tyres = (random: Random, x: number, y: number, size: number): string[] =>
  Array.from({ length: random.whole(1, 3) }, (_, index) => tyre(x, y - index * size * 0.235, size));

/** What is seen through an opening. */
function view(canvas: Canvas, random: Random, opening: string, foot: number, high: number): void {
  // The country outside gets a light and a region of its own. Its shapes land inside the clip
  // group, so nothing spills over the wall.
  canvas.clip(opening, () => {
    drawCountry({ canvas, random, light: chooseLight(random) }, chooseRegion(random), { foot, high });
  });
}

function bricks(random: Random, width: number, floor: number, wall: string): string {
  const some = Array.from({ length: 46 }, () => {
    // Bricks 46 long sit on a grid of 56 by 24, with odd rows shifted by half a step: row 3,
    // column 2 starts at 140, 84. As all of them form one path, a brick that comes up twice does
    // not turn darker.
    const row = random.whole(0, Math.floor(floor / 24));
    return `M${n(random.whole(0, Math.floor(width / 56)) * 56 + (row % 2) * 28, 0)} ${row * 24 + 12}h46`;
  });
  return line(some.join(''), darker(wall, 0.3), 18, 'opacity=".22"');
}

function window(canvas: Canvas, random: Random, x: number, y: number, width: number, height: number): void {
  // `x` and `y` are the middle of the pane. The view must be drawn before the bars, which would
  // otherwise vanish behind it.
  const [left, top] = [x - width / 2, y - height / 2];
  const pane = svg`M${left} ${top}h${width}v${height}h${-width}z`;
  view(canvas, random, pane, top + height * 0.82, height * 0.6);
  const bars = svg`M${x} ${top}v${height}M${left} ${y}h${width}`;
  canvas.add(line(pane + bars, '#2b2f3a', 8), rect(left - 10, top + height, width + 20, 10, '#3c4150'));
}

function bench(canvas: Canvas, random: Random, x: number, foot: number, width: number, height: number): void {
  const wood = '#a8703f';
  // `x` is the middle of the bench and `foot` the line it stands on. The worktop is added after
  // legs and drawers to hide their upper ends, and the things on it use `top` as their base.
  const left = x - width / 2;
  const top = foot - height;
  const drawer = random.pick(HANDLES);
  canvas.add(
    rect(left + width * 0.04, top + 10, width * 0.07, height - 10, darker(wood, 0.35)),
    rect(left + width * 0.89, top + 10, width * 0.07, height - 10, darker(wood, 0.35)),
    rect(left + width * 0.5, top + 10, width * 0.4, height * 0.82, drawer),
    line(
      [0.3, 0.56]
        .map((share) => svg`M${left + width * 0.5} ${top + 10 + height * share}h${width * 0.4}`)
        .join(''),
      darker(drawer, 0.4),
      4,
    ),
    line(
      [0.16, 0.43, 0.7]
        .map((share) => svg`M${left + width * 0.64} ${top + 10 + height * share}h${width * 0.12}`)
        .join(''),
      '#e8dcc0',
      5,
      'stroke-linecap="round"',
    ),
    rect(left, top, width, 14, wood),
    rect(left, top, width, 4, lighter(wood, 0.3)),
    random.chance(0.5)
      ? helmet(random, left + width * 0.3, top, height * 0.42, random.chance(0.5))
      : oilCan(random, left + width * 0.3, top, height * 0.32),
    rect(
      left + width * 0.66,
      top - height * 0.24,
      width * 0.1,
      height * 0.24,
      random.pick(['#3f7f80', '#d9b35a', '#7d2e38']),
      'rx="3"',
    ),
    rect(
      left + width * 0.78,
      top - height * 0.17,
      width * 0.12,
      height * 0.17,
      random.pick(['#c8452f', '#566b4e', '#e8dcc0']),
      'rx="3"',
    ),
  );
}
