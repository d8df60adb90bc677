import { darker, lighter, mix } from '../colour';
import { hairBehind, hairInFront, headwear, type Rider } from '../headwear';
import type { Random } from '../random';
import { type Canvas, circle, ellipse, group, line, n, rect, shape, svg } from '../svg';

const SKINS: readonly string[] = [
  '#f6d3b8',
  '#eebd98',
  '#dca178',
  '#c3855a',
  '#a0643f',
  '#80503a',
  '#65402f',
];
const HAIRS = [
  '#2a211f',
  '#4a3024',
  '#7a4c2c',
  '#b8763a',
  '#d9b36a',
  '#a8452c',
  '#b9b6b0',
  '#ece6da',
] as const;
const GREY = ['#b9b6b0', '#ece6da'];
const GROUNDS = [
  '#e9b872',
  '#7fb0ae',
  '#d9825b',
  '#9db17c',
  '#e6cfa3',
  '#6d8fae',
  '#c98f86',
  '#4f7a7c',
  '#8b7fa3',
] as const;
const COATS = [
  '#2f3440',
  '#7d2e38',
  '#2f6f78',
  '#8a5a3a',
  '#4f6b46',
  '#c8452f',
  '#d9a441',
  '#33507a',
] as const;

const isDark = (skin: string): boolean => SKINS.indexOf(skin) > 3;

/** A rider's face, square. It is drawn around the point between the eyes, a face being 200 wide. */
export function portrait(canvas: Canvas, random: Random): void {
  const { width, height } = canvas;
  const skin = random.pick(SKINS);
  const gear = random.pick([
    '#c8452f',
    '#f0e2c4',
    '#2f6f78',
    '#e0893a',
    '#2f3440',
    '#d9a441',
    '#4f6b46',
    '#33507a',
  ]);
  const rider: Rider = {
    skin,
    hair: isDark(skin) ? random.pick(['#1f1917', '#2a211f', '#3a2620', '#b9b6b0']) : random.pick(HAIRS),
    gear,
    trim: random.pick(
      (['#f0e2c4', '#c8452f', '#2f3440', '#d9a441', '#7fb0ae'] as const).filter((other) => other !== gear),
    ),
    hairstyle: random.pick([
      'short',
      'long',
      'curls',
      'bun',
      'quiff',
      'bald',
      'braids',
      'bob',
      'long',
      'short',
    ]),
    headwear: random.pick([
      'openHelmet',
      'openHelmet',
      'openHelmet',
      'openHelmet',
      'fullHelmet',
      'none',
      'none',
      'none',
      'none',
      'none',
      'beanie',
      'bandana',
      'cap',
      'headscarf',
    ]),
  };
  const bearded =
    rider.headwear !== 'headscarf' &&
    ['short', 'quiff', 'bald', 'curls'].includes(rider.hairstyle) &&
    random.chance(0.66);
  backdrop(canvas, random, gear);
  const size = Math.min(width, height) / 460;
  canvas.add(
    group(
      svg`transform="translate(${width / 2} ${height / 2 + 12 * size}) scale(${n(size, 2)})" stroke-linecap="round" stroke-linejoin="round"`,
      hairBehind(rider),
      body(random, rider),
      head(random, rider),
      bearded ? beard(random, rider) : '',
      face(random, rider, bearded),
      hairInFront(rider),
      headwear(random, rider),
    ),
  );
}

function backdrop(canvas: Canvas, random: Random, gear: string): void {
  const { width, height } = canvas;
  const colour = random.pick(GROUNDS.filter((ground) => ground !== gear));
  canvas.add(rect(0, 0, width, height, canvas.fade(lighter(colour, 0.18), colour)));
  const figure = random.whole(0, 3);
  if (figure === 0)
    canvas.add(circle(width / 2, height * 0.46, height * 0.39, lighter(colour, 0.4), 'opacity=".6"'));
  if (figure === 1) {
    const far = svg`M0 ${height * 0.7}L${width * 0.26} ${height * 0.36}L${width * 0.5} ${height * 0.66}L${width * 0.8} ${height * 0.3}L${width} ${height * 0.6}V${height}H0Z`;
    canvas.add(
      circle(width * 0.2, height * 0.2, height * 0.08, '#fff3d2', 'opacity=".8"'),
      shape(far, darker(colour, 0.25), 'opacity=".6"'),
    );
  }
  if (figure === 2) {
    const rays = Array.from({ length: 12 }, (_, index) => {
      const angle = (index * Math.PI) / 6;
      const corner = (turn: number) =>
        svg`${width / 2 + Math.cos(angle + turn) * width} ${height / 2 + Math.sin(angle + turn) * height}`;
      return svg`M${width / 2} ${height / 2}L${corner(-0.13)}L${corner(0.13)}Z`;
    });
    canvas.add(shape(rays.join(''), lighter(colour, 0.4), 'opacity=".4"'));
  }
}

function body(random: Random, { skin, trim }: Rider): string {
  const coat = random.pick(COATS);
  const shoulders = 'M-230 270Q-226 196 -140 174L-58 150H58L140 174Q226 196 230 270Z';
  const neck =
    shape('M-46 70H46V150Q46 186 0 190Q-46 186 -46 150Z', darker(skin, 0.12)) +
    shape('M-46 92Q0 140 46 92V112Q0 158 -46 112Z', darker(skin, 0.3), 'opacity=".5"');
  const stripe = random.chance(0.5)
    ? shape('M-196 200L-168 184L-150 270H-184ZM196 200L168 184L150 270H184Z', trim)
    : '';
  const front = random.pick([
    // Zipped jacket with a collar
    shape('M-62 146L-30 176L0 270H-40L-92 166ZM62 146L30 176L0 270H40L92 166Z', lighter(coat, 0.16)) +
      line('M0 200V270', '#d8d3c6', 4, 'stroke-dasharray="5 4"'),
    // Scarf
    shape('M-66 146Q0 190 66 146L74 176Q0 226 -74 176Z', trim) +
      shape('M18 186L58 178L66 262L34 268Z', darker(trim, 0.12)) +
      line('M-52 168Q0 204 52 168', darker(trim, 0.3), 3),
    // Neckerchief
    shape('M-68 146Q0 186 68 146L72 166L6 250Q0 256 -6 250L-72 166Z', trim) +
      line('M-40 176h0M-12 190h0M18 188h0M42 174h0M-16 212h0M14 214h0M0 234h0', lighter(trim, 0.6), 7),
    // Shirt under an open jacket
    shape('M-46 152Q0 200 46 152L70 270H-70Z', '#efe6d2') +
      shape(
        'M-62 146L-92 168L-70 270H-30Q-64 200 -62 146ZM62 146L92 168L70 270H30Q64 200 62 146Z',
        lighter(coat, 0.14),
      ),
  ]);
  return (
    neck +
    shape(shoulders, coat) +
    stripe +
    shape('M-46 148Q0 196 46 148V130H-46Z', darker(skin, 0.12)) +
    front
  );
}

function head(random: Random, { skin, headwear: worn }: Rider): string {
  const jaw = random.pick([
    'Q100 122 0 126Q-100 122',
    'Q96 108 44 124Q0 134 -44 124Q-96 108',
    'Q92 104 26 130Q0 138 -26 130Q-92 104',
  ]);
  const ears = ['openHelmet', 'fullHelmet', 'headscarf'].includes(worn)
    ? ''
    : ellipse(-102, 12, 17, 24, darker(skin, 0.06)) +
      ellipse(102, 12, 17, 24, darker(skin, 0.1)) +
      (random.chance(0.3) ? circle(-106, 38, 6, '#e8c65a') + circle(106, 38, 6, '#e8c65a') : '');
  return ears + shape(`M-100 -30Q-100 -128 0 -130Q100 -128 100 -30V20${jaw} -100 20Z`, skin);
}

function face(random: Random, { skin, hair, headwear: worn }: Rider, bearded: boolean): string {
  const ink = '#2a2326';
  const brow = GREY.includes(hair) ? '#8f8a84' : mix(hair, ink, 0.35);
  const blush = mix(skin, '#d8503c', 0.35);
  const covered = worn === 'fullHelmet';
  // Dark eyes need their white to be seen in a dark face.
  const open =
    ellipse(-42, 0, 15, 11, '#fff') +
    ellipse(42, 0, 15, 11, '#fff') +
    circle(-40, 0, 8, ink) +
    circle(44, 0, 8, ink);
  const eyes = isDark(skin)
    ? open
    : random.pick([
        circle(-42, 0, 8.5, ink) +
          circle(42, 0, 8.5, ink) +
          circle(-39, -3, 2.6, '#fff') +
          circle(45, -3, 2.6, '#fff'),
        circle(-42, 0, 8.5, ink) +
          circle(42, 0, 8.5, ink) +
          circle(-39, -3, 2.6, '#fff') +
          circle(45, -3, 2.6, '#fff'),
        line('M-56 4Q-42 -12 -28 4M28 4Q42 -12 56 4', ink, 6),
        open,
      ]);
  const lashes = random.chance(0.3)
    ? line('M-58 -6L-52 -9M58 -6L52 -9M-54 -12L-49 -13M54 -12L49 -13', ink, 3.4)
    : '';
  const lift = random.whole(-4, 4);
  const brows = line(
    `M-62 ${-22 + lift}Q-44 -36 -26 ${-25 - lift / 2}M62 ${-22 + lift}Q44 -36 26 ${-25 - lift / 2}`,
    brow,
    random.pick([5, 7, 9]),
  );
  const glasses = random.pick(['', '', '', '', '', 'round', 'square', 'sun']);
  const lens = glasses === 'sun' ? ['#33404e', '1'] : ['#ffffff', '.25'];
  const frames =
    glasses === ''
      ? ''
      : glasses === 'square'
        ? rect(-72, -20, 58, 40, '#ffffff', 'rx="9" fill-opacity=".2" stroke="#2f3440" stroke-width="5"') +
          rect(14, -20, 58, 40, '#ffffff', 'rx="9" fill-opacity=".2" stroke="#2f3440" stroke-width="5"') +
          line('M-14 -4Q0 -12 14 -4', '#2f3440', 5)
        : shape(
            'M-74 -14Q-42 -26 -12 -14Q-10 26 -42 26Q-74 24 -74 -14ZM74 -14Q42 -26 12 -14Q10 26 42 26Q74 24 74 -14Z',
            lens[0] ?? '',
            `fill-opacity="${lens[1]}" stroke="#b98a3a" stroke-width="4"`,
          ) +
          line('M-12 -10Q0 -18 12 -10', '#b98a3a', 4) +
          (glasses === 'sun' ? line('M-60 -6L-48 10M24 -6L36 10', '#ffffff', 4, 'opacity=".5"') : '');
  const nose = line(
    random.pick(['M-3 10Q-16 34 2 37', 'M-12 36Q0 44 12 36', 'M2 6Q14 32 -4 36']),
    darker(skin, 0.34),
    5,
  );
  const smile = bearded
    ? shape('M-24 62Q0 70 24 62Q18 86 0 86Q-18 86 -24 62Z', '#7a2f2c') +
      shape('M-20 64Q0 71 20 64L17 72Q0 77 -17 72Z', '#fffaf0')
    : random.pick([
        line('M-30 64Q0 92 30 64', '#7a2f2c', 6),
        shape('M-34 60Q0 70 34 60Q28 96 0 96Q-28 96 -34 60Z', '#7a2f2c') +
          shape('M-29 63Q0 72 29 63L25 74Q0 80 -25 74Z', '#fffaf0'),
        line('M-22 70Q6 84 30 62', '#7a2f2c', 6),
        shape('M-26 68Q-12 60 0 65Q12 60 26 68Q12 86 0 86Q-12 86 -26 68Z', '#b8443f') +
          line('M-22 69Q0 75 22 69', '#7a2f2c', 2.4),
      ]);
  const cheeks =
    ellipse(-62, 40, 17, 11, blush, 'opacity=".45"') + ellipse(62, 40, 17, 11, blush, 'opacity=".45"');
  const freckles = random.chance(0.16)
    ? line('M-70 26h0M-58 32h0M-48 25h0M70 26h0M58 32h0M48 25h0', darker(skin, 0.25), 4.4)
    : '';
  return cheeks + freckles + eyes + lashes + brows + nose + (covered ? '' : smile) + frames;
}

function beard(random: Random, { hair, skin }: Rider): string {
  const moustache = shape(
    'M0 46Q-20 38 -40 58Q-46 66 -52 62Q-40 78 0 62Q40 78 52 62Q46 66 40 58Q20 38 0 46Z',
    hair,
  );
  const short = 'M-101 6Q-92 44 -60 50Q-30 36 0 44Q30 36 60 50Q92 44 101 6V30Q96 122 0 132Q-96 122 -101 30Z';
  const full = 'M-101 0Q-94 40 -60 50Q-30 36 0 44Q30 36 60 50Q94 40 101 0V40Q106 150 0 176Q-106 150 -101 40Z';
  return random.pick([
    shape(full, hair),
    shape(short, hair),
    shape(short, mix(skin, hair, 0.3)),
    moustache,
    moustache + shape('M-24 92Q0 84 24 92Q28 140 0 150Q-28 140 -24 92Z', hair),
  ]);
}
