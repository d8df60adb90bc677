import type { PictureKind } from '../pictures';
import type { RiderKey } from './content/riders';

const women: ReadonlySet<RiderKey> = new Set([
  'lena',
  'chiara',
  'ines',
  'aiko',
  'freya',
  'zofia',
  'hanne',
  'maud',
  'carmen',
  'katja',
  'liv',
  'petra',
  'giulia',
  'marisol',
  'yara',
  'elif',
  'sanna',
  'noor',
  'iris',
  'amelie',
  'sofia',
  'mei',
  'bruna',
  'leila',
  'rosa',
  'celine',
  'julia',
  'greta',
  'nadia',
  'tilda',
]);

/** Seeds of drawings that fit what these riders write about themselves, such as their age or glasses. */
const chosen: Readonly<Partial<Record<RiderKey, string>>> = {
  lena: 'lena-2',
  pavel: 'kofi-3',
  mirko: 'kofi-4',
  kofi: 'kofi-8',
  giulia: 'giulia-6',
  sofia: 'sofia-0',
  rosa: 'sofia-10',
};

/** The drawing that is shown as a rider's photo. */
export const faceOf = (rider: RiderKey): [kind: PictureKind, seed: string] => [
  women.has(rider) ? 'woman' : 'man',
  chosen[rider] ?? rider,
];
