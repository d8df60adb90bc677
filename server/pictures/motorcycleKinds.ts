/*
 * Draws seven machines from the side, each as a list of SVG strings in the colours of a `Finish`.
 * `motorcycle()` in motorcycles.ts looks a function up by its key and puts the strings into one
 * group. SVG paints in list order, so wheels come first and later entries hide earlier ones;
 * moving an entry changes the picture. The group scales by length / 212, puts x = 72 at the middle
 * and sets round line ends, which lines here inherit. It also paints a stand from (60, 30)
 * beforehand, and each kind covers that point with its engine, frame or floor.
 */
import { darker, lighter, mix } from './colour';
import {
  box,
  castWheel,
  type Finish,
  fork,
  handlebar,
  headlight,
  mirror,
  spokedWheel,
  spring,
} from './motorcycleParts';
import { circle, ellipse, line, shape } from './svg';

/**
 * Motorcycles from the right side. Units are centimetres, y grows upwards from the ground, and the rear axle is at x
 * = 0.
 */
export const motorcycles = { naked, cruiser, enduro, scrambler, tourer, cafeRacer, scooter };

/**
 * The kinds have to stay function declarations: the table above reads them while the module loads,
 * which works because declarations are hoisted, and a `const` arrow down here would throw at that
 * moment. The table's keys also form `MotorcycleKind`, so a new entry there can be drawn at random
 * without further changes.
 */
function naked(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  // Axle height equals wheel radius, 31, so the tyres touch y = 0, which `motorcycle()` maps to
  // the ground. The muffler is 10 wide with round ends and starts at (48, 23), so it swallows the
  // pipe's end at (50, 22). The seat comes before the tank because they overlap between x = 62 and
  // 67 and the tank has to win. The tail lamp's red is a literal, so it does not take up the
  // scene's light as the paint does.
  return [
    castWheel(0, 31, 31, finish),
    castWheel(143, 31, 31, finish),
    line('M0 31L54 42', darker(metal, 0.35), 7),
    fork([143, 31], [116, 96], finish, accent),
    shape('M118 52Q134 70 160 58Q150 70 136 68Q124 64 118 52Z', darker(paint, 0.25)),
    // Engine, radiator and exhaust
    shape('M52 48L58 28L92 25L102 36L98 52L104 74L82 78L72 54Z', engine),
    shape(
      'M76 58L100 53M78 63L101 59M80 68L102 65M82 73L103 71',
      'none',
      `stroke="${lighter(engine, 0.35)}" stroke-width="1.6"`,
    ),
    circle(68, 38, 8, lighter(engine, 0.25)),
    circle(68, 38, 4.5, darker(engine, 0.2)),
    shape('M104 44L109 43L114 74L108 76Z', darker(engine, 0.45)),
    line('M101 62Q113 46 100 26Q94 19 80 20L50 22', mix(metal, '#a06a3c', 0.45), 4.5),
    line('M48 23L14 40', darker(metal, 0.55), 10),
    line('M30 33L16 40', metal, 3),
    // Frame, tank and seat
    line('M113 88L92 76L58 66L54 42M58 66L26 86', accent, 4.6),
    shape('M62 82Q42 76 28 86L0 100L-9 98L10 82L30 71L58 67Z', darker(paint, 0.12)),
    shape('M67 88Q52 82 42 86L34 95Q16 98 0 106Q-6 106 -9 100L26 83Q46 74 64 79Z', seat),
    shape('M114 92Q108 109 90 108Q74 106 64 88L62 80L74 70Q96 72 108 82Z', paint),
    shape('M110 95Q104 106 90 105Q78 103 70 92Q92 100 110 95Z', lighter(paint, 0.35)),
    shape('M64 82L74 72L106 82L96 84Z', darker(paint, 0.3)),
    // Front
    line('M-4 97L-14 70', rubber, 2.4),
    shape('M-18 72L-10 70L-14 57L-21 59Z', lighter(metal, 0.3)),
    line('M-9 100L-5 102', '#d9372a', 4),
    handlebar([112, 99], [103, 109], finish),
    shape('M118 98L130 100Q138 92 134 80L122 76Z', darker(paint, 0.1)),
    shape('M129 97Q136 90 133 81L127 82Z', finish.glass),
  ];
}

/**
 * The longest of the kinds: its fenders reach from x = -44 to 198, which is 242 units. As the
 * scale is length / 212 for all kinds, it comes out about 14 % longer than the `length` asked for.
 */
function cruiser(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat } = finish;
  // The rear tyre is 13 thick and leaves a rim of 32 - 13 - 1 = 18, the front one 33 - 9 - 1 = 23,
  // so the back looks heavier at nearly the same height. The pipes lie over engine and frame.
  // Their dark mouths are 4.4 wide on pipes of 6.4, which keeps a metal edge around them.
  return [
    spokedWheel(-6, 32, 32, finish, 13),
    spokedWheel(160, 33, 33, finish, 9),
    line('M-6 32L46 36', metal, 5),
    line('M-2 36L24 66', metal, 3.4),
    fork([160, 33], [116, 96], finish, metal),
    shape('M136 58Q150 74 172 68Q190 62 195 42L198 43Q194 68 174 74Q148 80 133 62Z', paint),
    // V-twin
    shape('M44 24L100 22L106 34L98 46L50 48L40 36Z', engine),
    shape('M56 44L70 44L60 76L40 70Z', darker(engine, 0.12)),
    shape('M78 44L94 42L108 68L90 76Z', darker(engine, 0.12)),
    line(
      'M53 50L68 53M50 56L66 59M47 62L64 65M44 68L62 71M80 50L96 45M83 56L99 51M86 62L102 57M89 68L105 63',
      metal,
      1.9,
    ),
    circle(75, 60, 9.5, metal),
    circle(75, 60, 6, accent),
    circle(66, 33, 8.5, lighter(engine, 0.35)),
    // Frame and pipes
    line('M114 88L108 40Q106 20 92 19L44 19', darker(paint, 0.55), 4),
    line('M104 62Q118 44 102 28Q96 24 84 24L-22 26', metal, 6.4),
    line('M42 66Q30 44 44 34L-18 36', metal, 6.4),
    line('M-20 26L-24 26M-16 36L-20 36', darker(metal, 0.6), 4.4),
    // Rear fender, seat and tank
    shape('M34 50Q30 74 -4 72Q-38 68 -44 36L-40 35Q-32 60 -6 62Q18 62 28 44Z', paint),
    shape(
      'M68 86Q58 71 44 71Q31 71 24 81Q18 87 11 82Q-3 84 -18 77Q-16 72 -8 73Q8 74 16 68L30 62L66 68Z',
      seat,
    ),
    shape('M118 93Q112 103 96 102Q74 100 58 78L60 73Q92 72 116 86Z', paint),
    shape('M114 95Q106 101 96 99Q80 96 70 84Q92 93 114 95Z', lighter(paint, 0.4)),
    line('M64 77Q92 77 114 88', accent, 1.8),
    circle(-42, 45, 3.4, '#d9372a'),
    // Front
    line('M114 98Q108 116 92 110', metal, 3),
    line('M95 111L86 107', finish.rubber, 5),
    mirror([104, 113], [107, 122], finish),
    headlight(128, 92, 9, finish),
  ];
}

function enduro(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  // Derived from the paint after the scene's light was mixed in, so the pale panels follow both
  // and need no colour of their own in `Finish`.
  const plate = lighter(paint, 0.88);
  // The wheels differ, 32 behind and 35 in front, but each axle sits at its own radius, so both
  // stand on the same ground. The engine hides the pipe's start and its run behind the block,
  // leaving the front bend and the stretch to the muffler. The seat follows the tank here because
  // it climbs onto it as far as x = 108. The lamp's rotation names its centre again, so moving the
  // lamp means changing both pairs of numbers.
  return [
    spokedWheel(0, 32, 32, finish, 8, true),
    spokedWheel(148, 35, 35, finish, 7, true),
    line('M0 32L56 44', metal, 6),
    fork([148, 35], [119, 101], finish, metal),
    // High exhaust, then the engine before it
    line('M96 72Q108 60 98 54Q84 54 66 66L40 72', mix(metal, '#a06a3c', 0.4), 4.4),
    line('M38 74L-6 85', metal, 9.6),
    line('M-6 85L-9 86', darker(metal, 0.6), 5),
    shape('M44 52L50 32L92 30L103 42L95 55L99 82L76 84L68 62L50 62Z', engine),
    line('M73 63L95 61M74 68L96 66M75 73L97 71M76 78L98 76', lighter(engine, 0.4), 1.8),
    circle(64, 44, 9, lighter(engine, 0.28)),
    circle(87, 41, 6, lighter(engine, 0.18)),
    line('M116 94L105 46Q101 30 88 28L54 30', accent, 4.2),
    // Rear fender, side panel, seat, tank
    shape('M24 92L-34 103Q-42 104 -38 99L-2 87L40 80Z', paint),
    shape('M66 90L54 66L20 76L-2 89L30 93Z', plate),
    shape('M52 71L24 79L10 87L34 84Z', accent),
    shape('M117 100L119 80L98 58L84 80L58 86L66 96L102 103Z', paint),
    shape('M114 92L114 82L100 68L92 82Z', plate),
    shape('M106 101Q92 106 80 98L30 93L-8 97Q-14 100 -9 103L36 101Q68 102 82 107Q96 111 108 105Z', seat),
    line('M-32 100L-38 101', '#d9372a', 3.4),
    shape('M114 80L156 78Q182 76 189 62Q184 88 156 88L118 90Z', paint),
    // Front
    line('M116 102L105 112', metal, 3),
    line('M107 111L97 113', rubber, 5),
    shape('M102 119Q115 121 116 106L111 104Q109 112 99 113Z', paint),
    shape('M119 112L129 110L137 88L122 85Z', accent),
    ellipse(131, 96, 4, 6, finish.glass, 'transform="rotate(14 131 96)"'),
  ];
}

function scrambler(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  // The pipes follow engine and frame because they run along the outside. The two mufflers are 7.4
  // wide and 8 apart in height, which leaves a sliver between them; a slightly wider stroke would
  // merge them into one.
  return [
    spokedWheel(0, 32, 32, finish, 10, true),
    spokedWheel(146, 33, 33, finish, 9, true),
    line('M0 32L52 40', darker(metal, 0.5), 5.5),
    spring([8, 38], [24, 78], finish),
    fork([146, 33], [119, 97], finish, rubber),
    shape('M118 64Q134 80 160 72Q174 66 178 54Q180 76 160 80Q132 86 116 70Z', metal),
    shape('M48 44L54 26L92 24L102 36L96 48L98 78L70 80L70 50Z', engine),
    line('M72 54L96 53M72 59L96 58M72 64L97 63M72 69L97 68M72 74L97 73', lighter(engine, 0.4), 1.8),
    circle(64, 36, 8, metal),
    circle(88, 35, 6, lighter(engine, 0.25)),
    line('M114 92L106 40Q102 22 88 21L52 22L50 42L52 78', rubber, 4.2),
    // Two pipes, one above the other, up along the side
    line('M98 74Q112 66 102 58Q96 54 84 56L48 62L20 68', mix(metal, '#a06a3c', 0.3), 4.4),
    line('M98 68Q108 56 96 50L50 54L20 60', mix(metal, '#a06a3c', 0.3), 4.4),
    line('M30 66L-16 74M30 58L-14 66', metal, 7.4),
    line('M72 60L48 65M70 52L50 56', darker(metal, 0.45), 2),
    // Seat and tank
    shape('M34 78L58 68L64 82L30 84Z', darker(paint, 0.25)),
    shape('M66 84Q40 79 4 86L-14 87Q-18 93 -12 96L20 95Q46 90 66 95Z', seat),
    line('M-10 91.5L20 90.5Q44 86 64 89', lighter(seat, 0.3), 1.2),
    shape('M116 90Q114 104 100 106L76 105Q62 102 62 86L66 80L108 80Z', paint),
    shape('M115 92L64 88L63 94L112 99Z', accent),
    shape('M110 101Q104 104 98 104L78 103Q70 102 67 97Z', lighter(paint, 0.35)),
    shape('M6 88L-26 85Q-40 82 -43 68L-39 68Q-35 79 -22 80L10 82Z', metal),
    circle(-27, 84, 3.2, '#d9372a'),
    // Front
    line('M116 100Q112 114 100 112', metal, 3),
    line('M104 113L93 111', rubber, 5),
    mirror([108, 113], [112, 122], finish),
    headlight(130, 92, 9, finish),
  ];
}

function tourer(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  // The body is one large shape that hides the upper fork and part of the engine, so both must
  // come before it. The windscreen is translucent and lets the body's edge show through, while the
  // bars are painted after it to stay crisp. The rack's line is 3.4 wide and rises to y = 96, so
  // its top is near 97.7 and the upper box at y = 98 seems to rest on it. The lower box comes last
  // and covers the top of the rear wheel.
  return [
    castWheel(0, 32, 32, finish),
    castWheel(152, 32, 32, finish),
    line('M0 32L54 42', darker(metal, 0.4), 7),
    fork([152, 32], [124, 96], finish, metal),
    shape('M124 52Q138 72 166 63Q178 58 184 44Q188 66 166 73Q136 80 120 60Z', accent),
    shape('M46 46L54 24L98 22L112 36L108 70L66 76Z', engine),
    circle(68, 39, 9.5, lighter(engine, 0.25)),
    circle(92, 37, 6.5, lighter(engine, 0.15)),
    line('M106 54Q116 36 100 22L54 21L24 24', metal, 6),
    line('M30 23L-12 29', metal, 10),
    // Body, from the seat to the lamp
    shape(
      'M-8 92L24 78L58 64L84 60L96 42L112 36L130 62L150 84Q156 92 146 98L126 108Q104 112 86 104L62 90Z',
      paint,
    ),
    shape('M95 46L111 38L126 60L102 72Z', darker(paint, 0.4)),
    shape('M96 86L150 84Q154 91 147 96L128 92Z', lighter(paint, 0.25)),
    shape('M68 92Q84 104 110 106Q96 110 84 105L62 92Z', lighter(paint, 0.4)),
    line('M64 78L94 78L128 70', accent, 2.6),
    shape('M72 94Q54 82 40 86L32 95L-6 99L-8 92L22 86Q46 74 66 82Z', seat),
    // Windscreen, bars and lamp
    shape('M118 108L147 97L128 136Q122 143 114 139Z', mix(metal, '#8fc0cf', 0.55), 'opacity=".8"'),
    line('M112 106L102 114', metal, 3),
    line('M105 113L95 115', rubber, 5),
    shape('M136 95L152 91Q152 86 147 83L133 85Z', finish.glass),
    // Luggage
    line('M20 88L-40 96', darker(metal, 0.45), 3.4),
    box(-34, 44, 50, 38, paint),
    box(-46, 98, 40, 28, paint),
    line('M-46 106V112M-34 52V58', '#d9372a', 3),
  ];
}

function cafeRacer(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  // The bars sit at y = 88 to 90, below the tank's top at about 99, so they have to come after the
  // tank or it would hide the grip. The muffler's highlight reuses the corners (46, 25) and (-18,
  // 35) of the shape under it; move them together.
  return [
    spokedWheel(0, 31, 31, finish, 8),
    spokedWheel(140, 31, 31, finish, 8),
    line('M0 31L52 40', metal, 4.6),
    spring([6, 36], [22, 74], finish),
    fork([140, 31], [115, 90], finish, metal),
    shape('M114 56Q128 72 150 62Q142 74 128 71Q116 67 114 56Z', metal),
    shape('M48 42L54 25L94 23L103 34L96 46L101 72L74 75L70 48Z', engine),
    line('M73 52L98 49M74 57L99 54M75 62L100 59M75 67L100 65M76 72L101 70', lighter(engine, 0.45), 1.8),
    circle(64, 35, 8, metal),
    circle(87, 34, 6, lighter(engine, 0.3)),
    line('M112 86L104 40Q100 21 88 20L52 21L50 40L54 74L14 82', darker(paint, 0.6), 3.8),
    line('M100 62Q114 44 98 25Q92 20 80 20L44 22', metal, 4.4),
    shape('M46 19L46 25L-18 35L-16 22Z', metal),
    shape('M46 23L46 25L-18 35L-17.5 31Z', lighter(metal, 0.6)),
    // Seat with its hump, and the long tank
    shape('M56 76L22 78L-14 86Q-22 92 -18 99Q-6 103 8 94L24 88L60 84Z', paint),
    shape('M62 80L24 82L10 89Q14 96 8 96Q24 91 40 89L64 91Z', seat),
    shape('M114 84Q115 97 102 99L78 100Q62 99 58 86L60 78L106 76Z', paint),
    shape('M112 92Q108 97 101 97L80 98Q68 98 63 91Z', lighter(paint, 0.35)),
    line('M60 83L112 82', accent, 2.6),
    shape('M58 74L40 76L50 58L56 58Z', accent),
    circle(-18, 92, 2.8, '#d9372a'),
    // Low bars
    line('M116 86L106 88', metal, 3),
    line('M108 88L97 90', rubber, 4.8),
    headlight(125, 84, 9.5, finish),
  ];
}

function scooter(finish: Finish): string[] {
  const { paint, accent, metal, engine, seat, rubber } = finish;
  const rim = lighter(paint, 0.75);
  // Filled discs, each smaller than the one before, so nothing behind the wheel shows through,
  // unlike the shared wheels with their open spokes. Radius and centre height are both 22, which
  // puts the tyre on the ground.
  const wheel = (x: number) => [
    circle(x, 22, 22, rubber),
    circle(x, 22, 14, rim),
    circle(x, 22, 9, metal),
    circle(x, 22, 4, engine),
  ];
  // The rear body comes after the engine and leaves only its lower part in view. The front
  // mudguard must follow the wheel and the steering leg, since it covers the tyre's top, at y =
  // 44, and the leg where it passes behind.
  return [
    ...wheel(6),
    ...wheel(132),
    line('M132 22L122 58', metal, 5),
    line('M-14 18L24 22', darker(metal, 0.5), 8),
    shape('M20 20L56 22L62 40L22 44Z', engine),
    // Floor, and the shield that rises from it to the bars
    shape('M44 26H96Q108 28 110 42L116 96L108 98L100 46Q98 38 88 38H48Z', darker(paint, 0.18)),
    shape('M108 40Q118 70 121 98L112 101Q106 70 98 44Z', paint),
    line('M54 38H92', accent, 3),
    // Rear, round over the engine
    shape('M58 38Q62 64 52 76Q30 84 0 76Q-26 66 -30 40Q-6 52 8 48Q30 44 36 24Q50 26 58 38Z', paint),
    shape('M46 70Q24 76 2 70Q-14 62 -20 52Q4 66 46 58Q50 64 46 70Z', lighter(paint, 0.35)),
    ellipse(30, 52, 12, 6, darker(paint, 0.25)),
    line('M22 52H38', metal, 2),
    // Seat
    shape('M62 80Q40 92 12 88Q-16 88 -22 80Q-8 76 10 78Q40 80 58 74Z', seat),
    line('M-18 82Q10 86 40 84', lighter(seat, 0.3), 1.4),
    circle(-27, 50, 3.6, '#d9372a'),
    // Front: mudguard, horn and lamp
    shape('M106 30Q108 52 132 52Q154 50 158 28Q146 40 132 40Q116 40 106 30Z', paint),
    line('M116 96L110 108', metal, 3.4),
    line('M112 108L98 110', rubber, 5),
    mirror([110, 109], [116, 124], finish),
    headlight(123, 98, 8.5, finish),
  ];
}
