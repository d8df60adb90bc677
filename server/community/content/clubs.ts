/*
 * Describes the riders' clubs: what they are about, who runs them and how every listed rider
 * stands towards them. Riders are given by key, and club types and riding styles come from the
 * features' own types, so a value that is unknown there is a type error. The table is checked with
 * `satisfies`, which leaves its keys literal; `ClubKey` is made from them and lets other drafts
 * refer to a club without its displayed name.
 */
import type { ClubTypeName } from '../../features/clubAccess';
import type { RidingStyleId } from '../../features/ridingStyles';
import type { RiderKey } from './riders';

/**
 * A rider has at most one role in a club: nobody appears twice among the owner, moderators,
 * members, pending, invited and banned riders of an entry. When a rider's standing changes, move
 * the key from one list to the other instead of copying it. An optional list that is left out
 * means that there is nobody of that kind.
 */
export interface ClubDraft {
  /**
   * Can be reworded freely, since references use the key: `slow` stays `slow` whatever the club is
   * called.
   */
  readonly name: string;
  readonly type: ClubTypeName;
  readonly town: string;
  readonly description: string;
  /**
   * One text, in which `\n` separates the rules: `slow` has three lines, whereas `gravel` keeps
   * its sentences on one. Clubs without rules leave the field out.
   */
  readonly rules?: string;
  /**
   * Every club has at least one style, even those that are mostly social, and none has more than
   * three.
   */
  readonly styles: readonly RidingStyleId[];
  /**
   * Not repeated among the members, so whoever needs all the people of a club has to add the owner
   * and the moderators: `slow` has 16 members, but 19 riders belong to it.
   */
  readonly owner: RiderKey;
  /**
   * Also kept apart from `members`. Small clubs such as `third` do without, so this can be
   * `undefined`.
   */
  readonly moderators?: readonly RiderKey[];
  /**
   * Before removing a rider, look for their posts in this club: `community.test.ts` reports a post
   * whose author is not among the club's members.
   */
  readonly members: readonly RiderKey[];
  /** Riders who have asked to join a private club. */
  readonly pending?: readonly RiderKey[];
  /**
   * Riders who were asked but have not joined. Unlike `pending`, this is also used by open clubs,
   * as by `third` for `tomas`.
   */
  readonly invited?: readonly RiderKey[];
  /**
   * Banned riders stay on record here and must not be in `members` as well. `hairpins` bans
   * `tomas`, who is welcome elsewhere: a ban concerns one club only.
   */
  readonly banned?: readonly RiderKey[];
  /**
   * Left out for open clubs. Requests to join occur only together with this flag, in `apex`,
   * `table` and `mud`, so a club that is opened to everybody should lose its `pending` list too.
   */
  readonly isPrivate?: boolean;
  /** Whether everybody may see the members of a private club. */
  readonly showsMembers?: boolean;
  /**
   * An archived club keeps its owner and members, as `ferry` does, so what refers to it still
   * finds it.
   */
  readonly archived?: boolean;
}

/** The clubs, by the name under which posts and events refer to them. */
export const clubs = {
  slow: {
    name: 'Sunday Slowly',
    type: 'Riding',
    town: 'Belvento',
    description:
      'We leave at ten and stop at eleven. Mixed bikes, mixed speeds, nobody gets left at a junction. If you want to race, race somebody else.',
    rules:
      'Full tank, empty bladder, before we leave.\nYou wait at the junction until the bike behind you has seen you.\nThe slowest rider picks the café.',
    styles: ['sport-touring', 'standard', 'adventure'],
    owner: 'lena',
    moderators: ['iris', 'greta'],
    members: [
      'bashir',
      'maud',
      'pavel',
      'rosa',
      'rory',
      'julia',
      'amelie',
      'samir',
      'ines',
      'hanne',
      'tadej',
      'sofia',
      'noor',
      'nikos',
      'mei',
      'stefan',
    ],
    invited: ['nadia'],
  },
  gravel: {
    name: 'The Dotted Lines',
    type: 'Riding',
    town: 'Jezerca',
    description:
      'Gravel, forest tracks and the occasional river that was not on the map. Open tracks only. We close gates and we say good morning to shepherds.',
    rules: 'Never ride alone at the back. Bring a tube, a pump and something to share.',
    styles: ['adventure', 'adventure-touring', 'trail'],
    owner: 'jonas',
    moderators: ['tomas', 'sanna'],
    members: ['lena', 'freya', 'petra', 'oskar', 'vlad', 'marisol', 'elif', 'leila', 'ola', 'tadej', 'luka'],
  },
  salt: {
    name: 'Salt Road Sisters',
    type: 'Social',
    town: 'Porto Sabino',
    description:
      'Women who ride, from first lesson to sixth set of tyres. We meet by the old salt store, ride somewhere with a view and talk too long.',
    styles: ['standard', 'naked', 'scrambler'],
    owner: 'chiara',
    moderators: ['liv'],
    members: [
      'lena',
      'aiko',
      'noor',
      'katja',
      'yara',
      'celine',
      'julia',
      'marisol',
      'elif',
      'leila',
      'sofia',
      'giulia',
      'ines',
      'mei',
      'petra',
    ],
  },
  smoke: {
    name: 'Blue Smoke Society',
    type: 'Association',
    town: 'Belvento',
    description:
      'For machines that are older than their spare parts. Two-strokes welcome, four-strokes tolerated. We lend tools and never ask when the project will be finished.',
    rules: 'Borrowed tools come back clean. Borrowed spark plugs don’t come back.',
    styles: ['vintage'],
    owner: 'mirko',
    moderators: ['bence'],
    members: ['tomas', 'pavel', 'anton', 'teo', 'ravi', 'andrej', 'ivo', 'lena', 'renzo', 'diego', 'bruna'],
  },
  hairpins: {
    name: 'Hairpin Accountants',
    type: 'Riding',
    town: 'Jezerca',
    description:
      'We count corners so you don’t have to. Brisk but civilised, small groups, every pass on the island at least once a year.',
    styles: ['sport-touring', 'naked', 'supermoto'],
    owner: 'katja',
    moderators: ['wojtek'],
    members: ['luka', 'rory', 'hugo', 'liv', 'diego', 'dario', 'stefan', 'iris', 'matteo', 'amelie', 'lena'],
    // Mud in corner 14.
    banned: ['tomas'],
  },
  first: {
    name: 'First Thousand Kilometres',
    type: 'Meetup',
    town: 'Belvento',
    description:
      'You passed the test. Now what? Short rides with somebody patient in front and somebody patient behind. No question is too small, and all of us have stalled at that traffic light.',
    styles: ['standard', 'scooter'],
    owner: 'bruna',
    moderators: ['lena', 'bashir'],
    members: ['samir', 'noor', 'nadia', 'giulia', 'julia', 'kwame', 'mei', 'maud', 'ola'],
  },
  apex: {
    name: 'Apex Evenings',
    type: 'Racing',
    town: 'Porto Sabino',
    description:
      'We rent the kart track by the harbour and take turns. Leathers, closed throttle cables, no heroes. Members only because the track holds twenty.',
    rules:
      'Noise limit is 95 dB, and the neighbour owns a meter.\nNo phone on the bike.\nWhoever crashes brings cake.',
    styles: ['track', 'supermoto', 'super-sport'],
    owner: 'dario',
    moderators: ['celine'],
    members: ['chiara', 'matteo', 'hugo', 'kwame', 'luka', 'yara', 'wojtek'],
    pending: ['tomas', 'diego'],
    banned: ['oskar'],
    isPrivate: true,
  },
  third: {
    name: 'Third Wheel',
    type: 'Social',
    town: 'Montefalce',
    description: 'Sidecars, trikes and everybody who has ever steered left to go right. Dogs ride for free.',
    styles: ['trike', 'vintage'],
    owner: 'hanne',
    members: ['finn', 'anton', 'tadej', 'rosa', 'ravi'],
    invited: ['tomas'],
  },
  quiet: {
    name: 'Quiet Company',
    type: 'Social',
    town: 'Belvento',
    description:
      'Electric riders of Solvena. We share chargers, cables and the list of cafés that let you plug in behind the ice-cream freezer.',
    styles: ['standard'],
    owner: 'ines',
    members: ['nadia', 'stefan', 'amelie', 'giulia', 'goran'],
    invited: ['lena', 'maud'],
  },
  pharmacy: {
    name: 'The Pharmacy Run',
    type: 'Charity',
    town: 'Belvento',
    description:
      'Every week we carry prescriptions from the pharmacy in Belvento to people in the mountain villages who cannot come down. One bag, one bike, one thermos of tea that you will be made to drink.',
    rules: 'Bags stay closed and on you.\nCall in when you arrive.\nNever refuse the tea.',
    styles: ['standard', 'adventure'],
    owner: 'bashir',
    moderators: ['maud'],
    members: [
      'lena',
      'tomas',
      'tadej',
      'stefan',
      'nikos',
      'diego',
      'sanna',
      'wojtek',
      'kofi',
      'greta',
      'bruna',
    ],
  },
  tents: {
    name: 'One Spoon Camping',
    type: 'Meetup',
    town: 'Jezerca',
    description:
      'Overnighters with what fits on a small bike. You will forget something. Somebody will have two.',
    rules: 'One spoon each. Who brings a whole picnic set stays at home until spring.',
    styles: ['adventure-touring', 'adventure'],
    owner: 'vlad',
    moderators: ['marisol'],
    members: ['freya', 'jonas', 'sanna', 'mei', 'oskar', 'elif', 'ola', 'leila', 'andrej'],
    banned: ['lena'],
  },
  table: {
    name: 'Kitchen Table Tours',
    type: 'Social',
    town: 'Belvento',
    description:
      'Eight friends, one large map and a very patient oven. We plan the long trips here, argue about ferries, and only then tell the others.',
    rules: 'Who spills on the map buys the next one.\nNo route is final before dessert.',
    styles: ['sport-touring', 'adventure-touring'],
    owner: 'lena',
    moderators: ['iris'],
    members: ['maud', 'bashir', 'greta', 'julia', 'amelie', 'rosa'],
    pending: ['tomas', 'samir', 'rory', 'sofia'],
    invited: ['noor'],
    banned: ['hugo'],
    isPrivate: true,
  },
  mud: {
    name: 'Mud Parliament',
    type: 'Riding',
    town: 'Jezerca',
    description:
      'Sessions are held uphill, in the rain, standing on the pegs. Everybody has one vote and one spare inner tube.',
    rules: 'Close every gate.\nPull out whoever sinks before you take the picture. Well, right after it.',
    styles: ['enduro', 'trials', 'trail'],
    owner: 'tomas',
    moderators: ['petra'],
    members: ['carmen', 'oskar', 'sanna', 'jonas', 'vlad'],
    pending: ['lena', 'elif', 'luka'],
    invited: ['leila'],
    isPrivate: true,
    showsMembers: true,
  },
  ferry: {
    name: 'Ferry Rally Crew',
    type: 'Rally',
    town: 'Porto Sabino',
    description:
      'We ran the ferry rally for nine years. It was lovely and we are tired. The photos stay here.',
    styles: ['cruiser', 'cruiser-touring'],
    owner: 'goran',
    members: ['emre', 'finn', 'lena', 'kofi', 'renzo', 'pavel'],
    archived: true,
  },
} as const satisfies Readonly<Record<string, ClubDraft>>;

/**
 * The union of the literal keys, such as `'slow' | 'gravel'`. If the table were annotated as a
 * `Record` instead, this would be `string`, and a misspelt club would go unnoticed. Renaming a key
 * shows up as a type error wherever this type is used.
 */
export type ClubKey = keyof typeof clubs;
