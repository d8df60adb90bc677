/*
 * Turns the shared choices of a Rider into hair and headwear, as strings of SVG in the same
 * coordinates as the face. Hair comes in two layers so that the head can go between them, and both
 * layers check the headwear to leave out what it would hide. The headwear itself is looked up by
 * name in a table of drawing functions. Some of those share the goggles and stripes, and take
 * further variations from the Random in a fixed order.
 */
import { darker, lighter } from './colour';
import type { Random } from './random';
import { circle, ellipse, line, rect, shape } from './svg';

/** The choices that all parts of one face share. */
export interface Rider {
  /**
   * Decides whether lashes and painted lips are possible.
   */
  readonly isMan: boolean;
  readonly isBearded: boolean;
  /**
   * Has to be one of the entries of SKINS, spelled the same, for isDark to recognise a dark skin.
   */
  readonly skin: string;
  readonly hair: string;
  /**
   * The main colour of the headwear, from which its shadows and seams are derived.
   */
  readonly gear: string;
  /**
   * The second colour, used for stripes, a tuft, a cap's badge or the strap of the goggles.
   */
  readonly trim: string;
  readonly hairstyle: Hairstyle;
  readonly headwear: Headwear;
}

type Hairstyle = 'short' | 'long' | 'curls' | 'bun' | 'quiff' | 'bald' | 'braids' | 'bob';
type Headwear = 'none' | 'openHelmet' | 'fullHelmet' | 'beanie' | 'bandana' | 'headscarf' | 'cap';

/** The hair that falls behind the neck and shoulders. */
export function hairBehind({ hair, hairstyle, headwear: worn }: Rider): string {
  if (worn === 'headscarf') return '';
  // All entries are built on each call and one is used. That is harmless because none of them
  // draws from a Random. Styles without an entry, such as short or quiff, have nothing behind the
  // head and fall back to an empty string.
  const back: Partial<Record<Hairstyle, string>> = {
    long: shape(
      'M-112 -40Q-140 120 -116 216Q-60 240 0 232Q60 240 116 216Q140 120 112 -40Q90 -140 0 -140Q-90 -140 -112 -40Z',
      darker(hair, 0.2),
    ),
    bob: shape('M-112 -40Q-134 60 -120 108Q-60 130 0 126Q60 130 120 108Q134 60 112 -40Z', darker(hair, 0.2)),
    bun:
      worn === 'none'
        ? circle(0, -158, 42, hair) + line('M-20 -166Q0 -186 22 -164', lighter(hair, 0.2), 5)
        : '',
    braids:
      line('M-98 60Q-118 120 -106 196M98 60Q118 120 106 196', hair, 30) +
      line(
        'M-98 60Q-118 120 -106 196M98 60Q118 120 106 196',
        darker(hair, 0.35),
        30,
        'stroke-dasharray="3 19" stroke-linecap="butt"',
      ),
    curls:
      worn === 'none'
        ? ''
        : circle(-104, 14, 24, hair) +
          circle(104, 14, 24, hair) +
          circle(-98, 44, 17, hair) +
          circle(98, 44, 17, hair),
  };
  return back[hairstyle] ?? '';
}

/** The hair over the forehead, as far as the headwear leaves it visible. */
export function hairInFront({ hair, hairstyle, headwear: worn }: Rider): string {
  // Any headwear hides the front hair completely, so the shapes below need not fit under a helmet
  // or cap.
  if (worn !== 'none') return '';
  const light = lighter(hair, 0.18);
  const sides = 'M-104 8Q-112 -30 -100 -62L-84 -50Q-92 -20 -92 4ZM104 8Q112 -30 100 -62L84 -50Q92 -20 92 4Z';
  // Every Hairstyle has a case and there is no default. With strict null checks, a new style
  // without a case fails to compile, because the function could then end without a string.
  switch (hairstyle) {
    case 'bald':
      return '';
    case 'short':
      return (
        shape(sides, hair) +
        shape(
          'M-106 -34Q-112 -146 0 -146Q112 -146 106 -34Q92 -84 50 -88Q0 -78 -50 -88Q-92 -84 -106 -34Z',
          hair,
        )
      );
    case 'quiff':
      return (
        shape(sides, darker(hair, 0.15)) +
        shape(
          'M-104 -40Q-118 -150 -20 -172Q80 -190 116 -120Q120 -70 104 -38Q98 -84 60 -92Q-10 -84 -70 -98Q-96 -80 -104 -40Z',
          hair,
        ) +
        line('M-60 -128Q0 -168 76 -140', light, 6)
      );
    case 'curls': {
      // Each triple is x, y and radius. The last two circles reach down to -70 and fill the
      // forehead below the top curl, which ends at -96.
      const curls = [
        [-96, -44, 30],
        [-88, -88, 36],
        [-52, -122, 40],
        [0, -138, 42],
        [52, -122, 40],
        [88, -88, 36],
        [96, -44, 30],
        [-30, -100, 30],
        [30, -100, 30],
      ] as const;
      return (
        curls.map(([x, y, r]) => circle(x, y, r, hair)).join('') +
        line('M-66 -132Q-50 -146 -34 -134M16 -150Q34 -160 48 -144', light, 5)
      );
    }
    case 'bun':
      return (
        shape('M-104 -10Q-116 -142 0 -144Q116 -142 104 -10Q96 -70 0 -98Q-96 -70 -104 -10Z', hair) +
        line('M-40 -122Q0 -134 40 -122', light, 5)
      );
    // Braids and long hair look the same in front; hairBehind makes the difference.
    case 'braids':
    case 'long':
      return (
        shape('M-108 40Q-126 -144 0 -146Q126 -144 108 40Q98 -50 8 -108Q-70 -70 -92 0Z', hair) +
        line('M-70 -92Q-40 -126 0 -130', light, 5)
      );
    case 'bob':
      return (
        shape(
          'M-110 96Q-134 -146 0 -148Q134 -146 110 96Q96 60 94 -32Q40 -44 0 -42Q-40 -44 -94 -32Q-96 60 -110 96Z',
          hair,
        ) + line('M-64 -106Q-30 -128 20 -126', light, 6)
      );
  }
}

export function headwear(random: Random, rider: Rider): string {
  // WORN is defined further down, which works because it is read at the time of the call. Calling
  // this while the module is still loading would throw.
  return WORN[rider.headwear](random, rider);
}

/**
 * The edge of the face opening, starting with "L" because it continues the outer path of the shell
 * and leads back inside it. The rim in openHelmet repeats this curve with an "M", so the two have
 * to change together.
 */
const OPENING = 'L104 92Q112 40 104 -22Q96 -72 0 -74Q-96 -72 -104 -22Q-112 40 -104 92Z';

/**
 * The Record type demands a drawing for each Headwear, so a new name cannot be forgotten here.
 */
const WORN: Readonly<Record<Headwear, (random: Random, rider: Rider) => string>> = {
  none: () => '',

  openHelmet(random, { gear, trim }) {
    // The eyewear is drawn from the Random before the stripes, although it is painted last, on top
    // of the shell. Moving this call down would change the pictures of existing seeds.
    const eyewear = random.chance(0.6)
      ? goggles(random, trim)
      : shape('M-112 -70Q0 -116 112 -70L128 -52Q0 -104 -128 -52Z', darker(gear, 0.35));
    return (
      line('M-112 92Q-80 148 0 152Q80 148 112 92', '#2f3440', 7) +
      shape(`M-128 96Q-162 -176 0 -180Q162 -176 128 96${OPENING}`, gear) +
      stripes(random, trim) +
      line('M104 92Q112 40 104 -22Q96 -72 0 -74Q-96 -72 -104 -22Q-112 40 -104 92', darker(gear, 0.45), 6) +
      shape('M128 96Q162 -176 0 -180Q116 -150 112 40L108 92Z', darker(gear, 0.4), 'opacity=".3"') +
      eyewear
    );
  },

  fullHelmet(random, { gear, trim }) {
    // The second outline in the shell's path is the window. With the even-odd rule it becomes a
    // hole through which the face stays visible. The dark line around it repeats the same outline,
    // so a change to one belongs in the other. The visor sits pushed up above the window.
    return (
      shape(
        'M-132 60Q-166 -178 0 -182Q166 -178 132 60Q124 146 60 168H-60Q-124 146 -132 60ZM-106 -30V16Q-104 38 -80 42Q0 54 80 42Q104 38 106 16V-30Q98 -66 0 -68Q-98 -66 -106 -30Z',
        gear,
        'fill-rule="evenodd"',
      ) +
      stripes(random, trim) +
      line(
        'M-106 -30V16Q-104 38 -80 42Q0 54 80 42Q104 38 106 16V-30Q98 -66 0 -68Q-98 -66 -106 -30Z',
        '#2f3440',
        7,
      ) +
      line('M-40 96H40M-34 112H34M-26 128H26', darker(gear, 0.45), 6) +
      shape(
        'M-126 -62Q-118 -116 0 -120Q118 -116 126 -62Q70 -88 0 -88Q-70 -88 -126 -62Z',
        '#2f3b4a',
        'opacity=".92"',
      ) +
      line('M-82 -96Q-40 -108 10 -108', '#a9c6cc', 6, 'opacity=".7"') +
      circle(-130, -44, 10, darker(gear, 0.5)) +
      circle(130, -44, 10, darker(gear, 0.5))
    );
  },

  beanie(random, { gear, trim }) {
    const ribs = line(
      'M-84 -66V-100M-56 -76V-110M-28 -82V-116M0 -84V-118M28 -82V-116M56 -76V-110M84 -66V-100',
      darker(gear, 0.3),
      4,
      'opacity=".6"',
    );
    // Painted before the crown, which hides the lower part: the tuft spans -216 to -164 and the
    // crown begins at -188.
    const tuft = random.chance(0.4) ? circle(0, -190, 26, trim) : '';
    return (
      tuft +
      shape('M-106 -68Q-112 -186 0 -188Q112 -186 106 -68Q0 -110 -106 -68Z', darker(gear, 0.1)) +
      shape('M-112 -56Q0 -98 112 -56L108 -94Q0 -136 -108 -94Z', gear) +
      ribs
    );
  },

  bandana(_, { gear }) {
    const dots = 'M-70 -88h0M-36 -106h0M0 -92h0M36 -110h0M70 -88h0M-20 -128h0M22 -130h0M-54 -118h0M56 -118h0';
    // The knot at the side comes first, so that the cloth overlaps its inner end. The dots are
    // strokes of no length, 8 wide.
    return (
      shape('M98 -58L140 -38L126 -14L104 -44L118 2L98 -2Z', darker(gear, 0.2)) +
      shape('M-104 -46Q-116 -146 0 -148Q116 -146 104 -46Q0 -92 -104 -46Z', gear) +
      line(dots, lighter(gear, 0.65), 8)
    );
  },

  headscarf(random, { gear }) {
    // This gear colour is also that of the goggles' frame, which would hardly stand out on cloth
    // of the same tone. The comparison is by exact string.
    const cloth = gear === '#2f3440' ? '#8b7fa3' : gear;
    return (
      shape(
        'M-120 20Q-134 -152 0 -156Q134 -152 120 20Q124 130 90 186Q0 230 -90 186Q-124 130 -120 20ZM-86 6Q-82 104 0 130Q82 104 86 6Q84 -84 0 -88Q-84 -84 -86 6Z',
        cloth,
        'fill-rule="evenodd"',
      ) +
      line('M-104 110Q-40 176 84 150M-96 150Q-20 200 70 176', darker(cloth, 0.25), 5) +
      line('M-86 6Q-84 -84 0 -88Q84 -84 86 6', darker(cloth, 0.3), 4) +
      (random.chance(0.5) ? goggles(random, '#f0e2c4', 8) : '')
    );
  },

  cap(_, { gear, trim }) {
    return (
      shape('M-106 -60Q-110 -160 0 -162Q110 -160 106 -60Q0 -96 -106 -60Z', gear) +
      shape('M-116 -50Q0 -112 116 -50Q134 -34 100 -36Q0 -74 -100 -36Q-134 -34 -116 -50Z', darker(gear, 0.3)) +
      circle(0, -118, 19, trim) +
      circle(0, -162, 7, darker(gear, 0.3))
    );
  },
};

/** Goggles, pushed up on the forehead. */
function goggles(random: Random, strap: string, drop = 0): string {
  const glass = random.pick(['#e0893a', '#3f7f80', '#4a5a6a']);
  // All heights below are relative to y, so drop moves the goggles as a whole. Without it the
  // frame spans -134 to -80; the headscarf passes 8, which gives -126 to -72. The strap is painted
  // before the frame, which covers its ends.
  const y = -134 + drop;
  return (
    line(
      `M-136 ${y + 58}Q-110 ${y + 16} -64 ${y + 22}M136 ${y + 58}Q110 ${y + 16} 64 ${y + 22}`,
      strap,
      19,
      'stroke-linecap="butt"',
    ) +
    rect(-78, y, 156, 54, '#2f3440', 'rx="25"') +
    shape(
      `M-68 ${y + 26}Q-68 ${y + 8} -44 ${y + 8}H44Q68 ${y + 8} 68 ${y + 26}Q68 ${y + 46} 42 ${y + 46}Q20 ${y + 46} 10 ${y + 34}H-10Q-20 ${y + 46} -42 ${y + 46}Q-68 ${y + 46} -68 ${y + 26}Z`,
      glass,
    ) +
    line(
      `M-48 ${y + 20}L-36 ${y + 36}M-34 ${y + 17}L-26 ${y + 28}M30 ${y + 20}L42 ${y + 36}`,
      '#fff8e6',
      5,
      'opacity=".6"',
    )
  );
}

function stripes(random: Random, trim: string): string {
  // Both helmets use these shapes, so they have to fit two shells whose tops lie at -180 and -182.
  // The empty entry leaves the shell plain.
  return random.pick([
    '',
    shape('M-17 -180Q-22 -130 -20 -76H20Q22 -130 17 -180Z', trim),
    shape(
      'M-32 -178Q-40 -130 -38 -74H-14Q-16 -130 -12 -180ZM32 -178Q40 -130 38 -74H14Q16 -130 12 -180Z',
      trim,
    ),
    ellipse(-86, -108, 14, 14, trim) + ellipse(86, -108, 14, 14, trim),
  ]);
}
