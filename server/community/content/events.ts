/*
 * Supplies the events of the riders' calendar as drafts without fixed dates. A draft gives a week,
 * a weekday and a time, and `startOf` in `clock.ts` turns these into a moment relative to the day
 * it is given, so the calendar moves along with that day and keeps its mix of past and coming
 * events. Riders are referred to by key, and the events' own keys serve as references for posts.
 * `satisfies` checks each entry while leaving those keys literal, and the list of weekdays
 * supplies both the permitted names and the numbers that `startOf` calculates with.
 */
import type { PictureKind } from '../../pictures';
import type { RiderKey } from './riders';

/**
 * On Wednesday, 12 May 2027, `[0, 'Sun', '11:30']` is (0 − 3 + 6) % 7 + 1 = 4 days ahead: Sunday,
 * 16 May. `[0, 'Wed', '17:30']` is 7 days ahead, not 0, so nothing in week 0 falls on today. Week
 * −1 reaches from six days ago up to today itself, where an event could still lie some hours
 * ahead. The past events use −4, which is 21 to 27 days ago: `raft`, on a Saturday, comes out as
 * 17 April.
 */
export interface EventDraft {
  /**
   * The organiser, whom no entry lists again under `going`, `interested` or `declined`; keep it
   * that way in new ones. Comments are different, since organisers often answer there, as `renzo`
   * does in `soup`. A misspelt key is found by the type checker, not by compiling for the tests,
   * because Babel only strips the types. `community.test.ts` also checks that the owner of an
   * event had joined before planning it.
   */
  readonly by: RiderKey;
  /**
   * Free to change, because references use the event's key. The failure messages of
   * `community.test.ts` name an event by its title, so two events with the same title would be
   * hard to tell apart there.
   */
  readonly title: string;
  /**
   * The words stay the same while the date moves, so they must not name a calendar date. Weekdays
   * are fine as long as they agree with `when`: "Soup Sunday" is on a `'Sun'`. An expression such
   * as "this week" suits week 0 only, as in `pharmacyrun`, which is never more than seven days
   * ahead. Distances, prices and times in the text are not tied to the other fields and have to be
   * adapted by hand when those change.
   */
  readonly description: string;
  /** The name of a place or a town. */
  readonly place: string;
  /** A week begins tomorrow; a negative week is in the past. */
  readonly when: readonly [week: number, day: Day, time: string];
  /**
   * How long the event lasts. Fractions are allowed: `wrench` starts at 19:00 and takes 2.5 hours,
   * until 21:30. A length, unlike a time of day for the end, also covers events that run into
   * another day: `overnighter` goes from Saturday, 15:00, for 20 hours until Sunday, 11:00, and
   * `border` from Friday, 21:00, for 50 hours until Sunday, 23:00. Mind the different unit of
   * `rolls`, which is in minutes: `plates` meets at 11:00 and, with 60, departs at 12:00.
   */
  readonly hours: number;
  /** For group rides: minutes from the meeting to the departure. */
  readonly rolls?: number;
  /**
   * Kinds of pictures, not files, so a new kind has to be added to `PictureKind` before it can be
   * used here. No entry names a kind twice. Events without pictures, such as `pharmacyrun` and
   * `brakes`, leave the field out instead of giving an empty list, so whoever reads it has to
   * expect `undefined`.
   */
  readonly pictures?: readonly PictureKind[];
  /**
   * The only one of the three lists of answers that is required; even the cancelled `cliffs` has
   * it. A rider gives one answer to an event, so nobody may be in two of its lists, and no entry
   * breaks this. `community.test.ts` compares every number in an event's `rsvpCount` with the
   * reservations of that status. The draft holds no numbers itself, so adding a rider here needs
   * no total to be changed along with it.
   */
  readonly going: readonly RiderKey[];
  /**
   * Riders who may come but have not promised to. When one of them decides, move the key to
   * `going` or `declined` instead of copying it. `slowride` shows all three answers together: 11
   * riders are going, 5 are interested and 1 has declined, which makes 17 answers from 17
   * different riders. Past events such as `raft` can do without this list.
   */
  readonly interested?: readonly RiderKey[];
  /**
   * A refusal is an answer of its own and differs from being in no list, which means that the
   * rider has not answered at all. Only `slowride` uses it, for `wojtek`, whose comment there
   * gives the reason. If he were moved to another list, that comment would no longer fit.
   */
  readonly declined?: readonly RiderKey[];
  /**
   * Pairs of author and text in the order of the conversation, the oldest first: in `soup`,
   * `greta` asks about bread before `renzo` replies, so sorting the list or inserting at the front
   * would tear questions from their answers. The drafts give no times for comments. Authors need
   * not have answered the invitation: `matteo` comments on `beach` without being in any of its
   * lists. `community.test.ts` checks that each author had joined before writing and that the
   * event's `commentCount` matches the comments found.
   */
  readonly comments?: readonly (readonly [by: RiderKey, text: string])[];
  /**
   * Left out for events that take place. A cancelled event stays in the table with its riders and
   * comments, so that its key remains valid for whatever refers to it. This is independent of the
   * date: `cliffs` is in week 0 and therefore still ahead, while past events are recognised by
   * their negative week and do not carry this flag.
   */
  readonly cancelled?: boolean;
}

/**
 * The order has to be that of `Date.getDay()`, where Sunday is 0, because `startOf` subtracts one
 * number from the other. With Monday first, `'Sun'` would have index 6, and on a Wednesday the
 * result would be (6 − 3 + 6) % 7 + 1 = 3 days ahead, a Saturday. `as const` keeps the names as
 * literals, without which `Day` would be just `string`.
 */
export const days = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;
/**
 * Derived from the list, so the type and the calculation cannot disagree about the names. This
 * matters because `indexOf` gives −1 for a name it does not find, and `startOf` would then
 * silently take the day before Sunday: `'Sunday'` instead of `'Sun'` would end up on a Saturday.
 * Other files reach this type through `EventDraft['when']`, as `clock.ts` does.
 */
type Day = (typeof days)[number];

/** The events, by the name under which posts refer to them. */
export const events = {
  soup: {
    by: 'renzo',
    title: 'Soup Sunday at the pass',
    description:
      'One pot, one ladle, first come first served. This time it is bean soup with too much rosemary. Bring your own bowl and you pay half. The stove will be on from nine.',
    place: 'Passo delle Creste',
    when: [0, 'Sun', '11:30'],
    hours: 4,
    pictures: ['landscape', 'coffee'],
    going: [
      'lena',
      'katja',
      'luka',
      'greta',
      'nikos',
      'tomas',
      'pavel',
      'wojtek',
      'rory',
      'stefan',
      'julia',
      'iris',
    ],
    interested: ['amelie', 'maud', 'sofia', 'emre', 'samir'],
    comments: [
      ['nikos', 'Too much rosemary does not exist.'],
      ['greta', 'Is there bread or should I bring bread'],
      ['renzo', 'Greta, you always bring bread.'],
      ['samir', 'How steep is the last bit for somebody who has been riding for three months?'],
      ['lena', 'Come up with me, Samir. Second gear, and nobody is in a hurry.'],
    ],
  },
  slowride: {
    by: 'lena',
    title: 'Sunday Slowly: bakeries of the west coast',
    description:
      'Four bakeries, 84 km, no motorway. We meet at the café, leave when the last one has finished their coffee and are back before the afternoon wind. New riders are very welcome, there is always somebody at the back who is me.',
    place: 'Caffè della Darsena',
    when: [1, 'Sun', '09:30'],
    hours: 5,
    rolls: 30,
    pictures: ['coffee', 'road', 'bike'],
    going: ['bashir', 'iris', 'greta', 'samir', 'noor', 'rosa', 'pavel', 'maud', 'julia', 'hanne', 'nikos'],
    interested: ['nadia', 'mei', 'giulia', 'rory', 'ines'],
    declined: ['wojtek'],
    comments: [
      ['rosa', 'I know the lady in the second one. Do not buy the plum cake, buy the almond.'],
      ['ines', '84 km is fine for me if we stop twenty minutes somewhere with a socket 🔌'],
      ['lena', 'Bakery three has one behind the counter. I asked!'],
      ['wojtek', 'On call that weekend, eat one for me.'],
    ],
  },
  carpark: {
    by: 'bruna',
    title: 'Slow-speed practice: cones, U-turns, no audience',
    description:
      'An hour and a half on the big car park. Figure eights, hill starts on the ramp, and picking up a dropped bike (I bring one that is already ugly). Free, because somebody once did it for me.',
    place: 'Scuola Guida Equilibrio',
    when: [0, 'Sat', '09:00'],
    hours: 2,
    pictures: ['bike'],
    going: ['samir', 'noor', 'nadia', 'giulia', 'kwame', 'lena', 'bashir'],
    interested: ['ola', 'mei', 'sofia'],
    comments: [
      ['noor', 'Do I need my own cones 😅'],
      ['bruna', 'Only your own clutch hand.'],
      ['kwame', 'I have had the licence for six years and I am coming because my U-turns are a scandal.'],
    ],
  },
  pharmacyrun: {
    by: 'bashir',
    title: 'Pharmacy run: mountain villages',
    description:
      'Fourteen bags this week, so we need at least five bikes. Briefing in front of the pharmacy, routes are sorted by how much tea you can drink.',
    place: 'Belvento',
    when: [0, 'Wed', '17:30'],
    hours: 3,
    rolls: 15,
    going: ['maud', 'tadej', 'stefan', 'lena', 'diego'],
    interested: ['kofi', 'tomas', 'nikos'],
    comments: [
      ['stefan', 'I can take the two behind the quarry again, the dog knows me now.'],
      ['maud', 'Rain forecast, so obviously I’m in.'],
    ],
  },
  moonlight: {
    by: 'yara',
    title: 'Harbour lights: a short night ride',
    description:
      'Ring road, old bridge, up to the viewpoint and back for fries. Forty minutes of riding, two hours of standing around. Please check that both your lights work before somebody else does.',
    place: 'Terrazza del Fiordo',
    when: [0, 'Fri', '20:30'],
    hours: 3,
    rolls: 20,
    pictures: ['landscape'],
    going: ['kofi', 'liv', 'hugo', 'sofia', 'chiara', 'diego'],
    interested: ['aiko', 'giulia', 'teo', 'lena', 'celine'],
    comments: [
      ['aiko', 'I will be the one in the bushes with the tripod. Do not be alarmed.'],
      ['hugo', 'Fries from the van or fries from the place with chairs?'],
      ['yara', 'The van. We are not animals.'],
    ],
  },
  dotted: {
    by: 'jonas',
    title: 'The dotted line behind the reservoir',
    description:
      'The map says “track, condition unknown”. I was there with the mountain bike, and now the condition is known: fine for 8 km, then funny. Tyres with some profile, and please no bikes you can’t pick up with one friend.',
    place: 'Jezerca',
    when: [1, 'Sat', '08:30'],
    hours: 7,
    rolls: 30,
    pictures: ['road', 'landscape', 'bike'],
    going: ['tomas', 'sanna', 'petra', 'oskar', 'elif', 'vlad', 'lena'],
    interested: ['freya', 'leila', 'ola', 'marisol'],
    comments: [
      ['sanna', 'Define funny.'],
      ['jonas', 'You will laugh. Later.'],
      ['oskar', 'Bringing chain lube for everyone, as is tradition'],
    ],
  },
  smokeday: {
    by: 'mirko',
    title: 'Kick-start morning',
    description:
      'Bring the machine that “ran when parked”. We have a compressor, a drawer of jets and three men with opinions. Neighbours have been warned and paid in sausages.',
    place: 'Officina Valvola',
    when: [1, 'Sat', '10:00'],
    hours: 5,
    pictures: ['workshop', 'bike'],
    going: ['bence', 'pavel', 'anton', 'teo', 'andrej', 'ravi', 'ivo', 'tomas'],
    interested: ['lena', 'zofia', 'diego', 'bruna'],
    comments: [
      ['teo', 'Does it count if it ran before I was born?'],
      ['mirko', 'Especially then.'],
      ['lena', 'Aunt Vera has a new noise. Bringing her AND cake.'],
    ],
  },
  sisters: {
    by: 'chiara',
    title: 'Salt Road Sisters: sunrise and rolls',
    description:
      'I finish baking at five, so the rolls will be warm. Ride out along the salt pans, breakfast on the sea wall, home before your family notices.',
    place: 'Porto Sabino',
    when: [1, 'Sun', '06:30'],
    hours: 3,
    rolls: 15,
    pictures: ['landscape', 'coffee'],
    going: ['liv', 'aiko', 'katja', 'celine', 'elif', 'mei', 'marisol'],
    interested: ['lena', 'noor', 'julia', 'yara', 'leila'],
    comments: [
      ['yara', 'For me that’s not early, that’s late.'],
      ['liv', 'Wind from the west, so ride out first and eat with your back to it.'],
    ],
  },
  firstfifty: {
    by: 'bruna',
    title: 'First Thousand: fifty gentle kilometres',
    description:
      'Out along the river, over one small hill, one roundabout that we do three times until it is boring. Instructor in front, Bashir at the back with plasters he has never needed.',
    place: 'Scuola Guida Equilibrio',
    when: [2, 'Sat', '10:00'],
    hours: 3,
    rolls: 20,
    pictures: ['road'],
    going: ['samir', 'noor', 'nadia', 'bashir', 'lena'],
    interested: ['giulia', 'mei', 'ola', 'julia'],
    comments: [
      ['giulia', 'Is a 125 too slow for this?'],
      ['bruna', 'A 125 is exactly as fast as the roundabout.'],
    ],
  },
  audit: {
    by: 'katja',
    title: 'Annual hairpin audit, part one',
    description:
      'North side, 214 corners, two passes, one cheese sandwich. Groups of four by pace. We ride our own ride, and whoever overtakes on the inside pays for lunch and goes home.',
    place: 'Sella del Corvo',
    when: [2, 'Sun', '09:00'],
    hours: 6,
    rolls: 20,
    pictures: ['road', 'landscape'],
    going: ['luka', 'wojtek', 'liv', 'rory', 'hugo', 'iris', 'diego', 'stefan'],
    interested: ['lena', 'amelie', 'matteo', 'sofia'],
    comments: [
      ['luka', 'It is 213. One of them is a bend.'],
      ['katja', 'It is a hairpin if I say it’s a hairpin, Luka.'],
      ['iris', 'Printing the new map, with the disputed corner in red.'],
    ],
  },
  overnighter: {
    by: 'vlad',
    title: 'One night, one spoon',
    description:
      'Small bikes, small tents, big pan. We cook together, so bring one ingredient and don’t tell anybody which. Last time we had seven onions and a melon.',
    place: 'Zeltplatz Seeblick',
    when: [2, 'Sat', '15:00'],
    hours: 20,
    pictures: ['campsite', 'landscape'],
    going: ['marisol', 'freya', 'jonas', 'elif', 'andrej', 'mei'],
    interested: ['sanna', 'lena', 'leila', 'ola', 'oskar'],
    comments: [
      ['freya', 'I still have one of those onions.'],
      ['mei', 'First camp in eleven nights with people I know! Can’t wait.'],
    ],
  },
  karts: {
    by: 'dario',
    title: 'Apex Evenings: supermoto only',
    description:
      'Twenty places, three groups, ten minutes each, repeat until dark. Slicks allowed, egos are checked at the gate. Cake duty: Kwame, again.',
    place: 'Porto Sabino',
    when: [1, 'Thu', '18:00'],
    hours: 3,
    pictures: ['bike', 'event'],
    going: ['hugo', 'celine', 'kwame', 'matteo', 'wojtek', 'chiara', 'luka'],
    interested: ['katja', 'yara'],
    comments: [['kwame', 'It was a controlled slide until it wasn’t. Lemon or chocolate?']],
  },
  wrench: {
    by: 'andrej',
    title: 'Electrics for people who hate electrics',
    description:
      'One multimeter each, one old bike in the middle. After two hours you can find a bad earth, a tired regulator and your confidence. Tea provided, sparks hopefully not.',
    place: 'Officina Valvola',
    when: [0, 'Tue', '19:00'],
    hours: 2.5,
    pictures: ['workshop'],
    going: ['stefan', 'teo', 'samir', 'lena', 'zofia', 'sofia'],
    interested: ['maud', 'bence', 'julia', 'kofi'],
    comments: [
      ['stefan', 'Spoiler: it’s the earth cable.'],
      ['andrej', 'Stefan, you are banned from the front row.'],
    ],
  },
  plates: {
    by: 'nikos',
    title: 'Three plates ride',
    description:
      'Starter at the sea, main course in the hills, dessert at somebody’s aunt’s. 110 km in between so that you are hungry again. Tell me about allergies, not about diets.',
    place: 'Osteria del Porto Vecchio',
    when: [3, 'Sat', '11:00'],
    hours: 7,
    rolls: 60,
    pictures: ['coffee', 'road'],
    going: ['greta', 'emre', 'lena', 'rory', 'renzo', 'finn', 'amelie'],
    interested: ['hanne', 'kofi', 'iris', 'tadej'],
    comments: [
      ['greta', 'I have trained my whole life for this.'],
      ['hanne', 'Olaf eats everything. Does the aunt like dogs?'],
    ],
  },
  trials: {
    by: 'carmen',
    title: 'Rocks for beginners',
    description:
      'You, a very light motorcycle, and a rock that is smaller than it looks. I have three bikes to lend and a bucket of knee pads. Kids from ten years up, parents also.',
    place: 'Felsau',
    when: [2, 'Sun', '10:30'],
    hours: 4,
    pictures: ['landscape', 'bike'],
    going: ['bruna', 'tomas', 'petra', 'julia', 'tadej'],
    interested: ['lena', 'samir', 'hugo', 'oskar'],
  },
  sidecars: {
    by: 'hanne',
    title: 'Third Wheel picnic',
    description:
      'Sidecars, trikes, dogs, grandmothers. Slow loop through the vineyards and a long table at the castle. If you have an empty sidecar, somebody will want to sit in it.',
    place: 'Rocca dei Corvi',
    when: [3, 'Sun', '11:00'],
    hours: 5,
    rolls: 30,
    pictures: ['event', 'landscape'],
    going: ['rosa', 'finn', 'anton', 'ravi', 'tadej', 'pavel'],
    interested: ['lena', 'leila', 'iris'],
    comments: [['rosa', 'I will sit in it.']],
  },
  plugged: {
    by: 'ines',
    title: 'Across the island on one charge?',
    description:
      'Porto Sabino to Jezerca, 96 km, 1,100 metres up. Petrol bikes may come along and carry the snacks. I bring three cables and a great deal of optimism.',
    place: 'Porto Sabino',
    when: [3, 'Sat', '09:30'],
    hours: 6,
    rolls: 20,
    pictures: ['road'],
    going: ['nadia', 'stefan', 'amelie'],
    interested: ['wojtek', 'lena', 'giulia', 'maud'],
    comments: [
      ['wojtek', 'Will bring a spreadsheet to compare with your spreadsheet.'],
      ['nadia', 'Pebble has never seen a mountain. Neither have I, really.'],
    ],
  },
  beach: {
    by: 'elif',
    title: 'Two wheels, forty bin bags',
    description:
      'The storms left half a shipyard on the beach. We ride out, we pick up, we swim if you are brave. Gloves are there, a trailer too. Last time: 11 tyres, 1 fridge door, 0 treasure.',
    place: 'Spiaggia delle Dune',
    when: [1, 'Sat', '14:00'],
    hours: 3,
    pictures: ['landscape'],
    going: ['ivo', 'liv', 'goran', 'marisol', 'chiara', 'nikos', 'lena'],
    interested: ['finn', 'aiko', 'diego', 'bashir', 'giulia'],
    comments: [
      ['goran', 'I bring the trailer. And the big hook.'],
      ['matteo', 'If there are tyres again, I will look each of them in the eye.'],
    ],
  },
  brakes: {
    by: 'wojtek',
    title: 'Emergency braking, measured',
    description:
      'A closed piece of straight road, a tape measure and a whiteboard. You brake from 50, we write it down, you do it again. Most people lose four metres in an hour. I mean that as a good thing.',
    place: 'Scuola Guida Equilibrio',
    when: [3, 'Sun', '09:30'],
    hours: 3,
    going: ['bruna', 'dario', 'maud', 'samir', 'bashir', 'katja'],
    interested: ['lena', 'rory', 'noor', 'sofia', 'emre'],
    comments: [['dario', 'Heads up means eyes up. I will be repeating this.']],
  },
  films: {
    by: 'kofi',
    title: 'Ride-in film night',
    description:
      'A bedsheet, a projector and a petrol generator that hums in G. We vote on the film by horn. Blankets, please, and park so that the small bikes can see.',
    place: 'Belvento',
    when: [2, 'Fri', '19:30'],
    hours: 3.5,
    pictures: ['event'],
    going: ['teo', 'zofia', 'giulia', 'yara', 'sofia', 'hugo', 'amelie'],
    interested: ['lena', 'samir', 'kwame', 'liv', 'noor'],
    comments: [['sofia', 'My horn has the vote of a duck but it counts.']],
  },
  honey: {
    by: 'tadej',
    title: 'Honey and hills',
    description:
      'I show you the hives, from a distance that suits you. Before that a quiet round through the chestnut woods. Everybody goes home with a jar, so leave space in the tank bag.',
    place: 'Jezerca',
    when: [4, 'Sat', '10:00'],
    hours: 4,
    rolls: 15,
    pictures: ['landscape'],
    going: ['leila', 'hanne', 'lena', 'iris', 'sanna'],
    interested: ['greta', 'pavel', 'rosa', 'julia'],
  },
  tourer: {
    by: 'freya',
    title: 'Stories from 138,000 km (and a clutch change)',
    description:
      'They asked me to give a talk, but I have to change the clutch that evening. So I do both. Questions welcome while my hands are dirty.',
    place: 'Officina Valvola',
    when: [1, 'Wed', '19:30'],
    hours: 3,
    pictures: ['workshop'],
    going: ['mei', 'marisol', 'jonas', 'vlad', 'amelie', 'lena', 'mirko'],
    interested: ['noor', 'oskar', 'rory', 'emre', 'tomas', 'aiko'],
    comments: [
      ['mirko', 'I will hold the lamp and say “hm” at the right moments.'],
      ['noor', 'Is it okay if I don’t know what a clutch looks like?'],
      ['freya', 'By nine you will have one in your hand.'],
    ],
  },
  photo: {
    by: 'aiko',
    title: 'Take a better picture of your bike',
    description:
      'Phones are fine. We look for good light, a clean background and an angle where your exhaust looks expensive. One hour of golden light, so please be on time for once.',
    place: 'Terrazza del Fiordo',
    when: [1, 'Fri', '16:00'],
    hours: 2,
    pictures: ['bike', 'landscape'],
    going: ['giulia', 'yara', 'samir', 'liv', 'teo'],
    interested: ['lena', 'kofi', 'luka', 'sofia', 'celine'],
  },
  border: {
    by: 'emre',
    title: 'Mainland weekend: ferry, pancakes, ferry',
    description:
      'Night ferry over, 380 km of big open roads, pancakes, night ferry back. Cruisers set the pace. Goran gets us the good corner of the car deck.',
    place: 'Traghetto Porto Sabino',
    when: [4, 'Fri', '21:00'],
    hours: 50,
    rolls: 60,
    pictures: ['landscape', 'road'],
    going: ['goran', 'finn', 'kofi', 'greta'],
    interested: ['rory', 'lena', 'tomas'],
    comments: [['goran', 'Leave it in gear. I will keep saying it.']],
  },
  swap: {
    by: 'zofia',
    title: 'Jacket swap and zip clinic',
    description:
      'Bring what no longer fits, take what does. I repair zips on the spot while you wait, unless it’s that zip, you know the one. Leftovers go to new riders from Bruna’s class.',
    place: 'Caffè della Darsena',
    when: [0, 'Thu', '18:00'],
    hours: 3,
    pictures: ['workshop', 'coffee'],
    going: ['bruna', 'noor', 'samir', 'nadia', 'lena', 'sofia', 'chiara'],
    interested: ['julia', 'maud', 'giulia', 'kwame', 'greta'],
    comments: [
      ['maud', 'It’s that zip.'],
      ['zofia', 'Of course it is, Maud.'],
    ],
  },
  cliffs: {
    by: 'liv',
    title: 'Cliff road before the wind',
    description:
      'Round the cape while it is still flat calm. Forecast looks bad now, I will decide the evening before.',
    place: 'Cala Tordina',
    when: [0, 'Sat', '07:30'],
    hours: 3,
    rolls: 15,
    going: ['elif', 'ivo'],
    interested: ['chiara', 'diego'],
    comments: [
      ['liv', 'Gusts of 90 at the cape. Cancelled, go and wash your bikes.'],
      ['ivo', 'Boats stay in too. Good call.'],
    ],
    cancelled: true,
  },
  // Past events
  opening: {
    by: 'mirko',
    title: 'Blue Smoke open garage',
    description:
      'Doors open, kettle on. Thirty old motorcycles and the people who know what is wrong with them.',
    place: 'Officina Valvola',
    when: [-4, 'Sat', '10:00'],
    hours: 6,
    pictures: ['workshop', 'bike', 'event'],
    going: ['tomas', 'lena', 'bence', 'anton', 'pavel', 'teo', 'ravi', 'andrej', 'ivo', 'renzo', 'giulia'],
    interested: ['kofi'],
    comments: [
      ['giulia', 'I came for ten minutes and left with a job holding a fuel tank.'],
      ['pavel', 'Margaret started on the first kick in front of witnesses. I have nothing left to achieve.'],
    ],
  },
  castleride: {
    by: 'lena',
    title: 'Sunday Slowly: castle and cake',
    description: 'Sixty easy kilometres to the castle. There is a bench for everyone and a cake for most.',
    place: 'Rocca dei Corvi',
    when: [-4, 'Sun', '10:00'],
    hours: 5,
    rolls: 30,
    pictures: ['landscape', 'coffee'],
    going: ['iris', 'greta', 'pavel', 'rosa', 'samir', 'hanne', 'bashir', 'julia', 'maud', 'tomas'],
    comments: [
      ['samir', 'First group ride of my life. I did not stall once!! (Twice.)'],
      ['hanne', 'Olaf slept for fourteen hours afterwards.'],
    ],
  },
  lasttrack: {
    by: 'dario',
    title: 'Apex Evenings: wet practice',
    description: 'It will rain. That is the point.',
    place: 'Porto Sabino',
    when: [-4, 'Thu', '18:00'],
    hours: 3,
    pictures: ['bike'],
    going: ['kwame', 'celine', 'matteo', 'chiara', 'wojtek', 'hugo'],
    comments: [['celine', 'I have water in places that were sealed at the factory.']],
  },
  raft: {
    by: 'jonas',
    title: 'Ford number three, revisited',
    description: 'We try the river crossing again, with a rope this time.',
    place: 'Jezerca',
    when: [-4, 'Sat', '09:00'],
    hours: 6,
    pictures: ['landscape', 'road'],
    going: ['tomas', 'petra', 'sanna', 'oskar', 'lena', 'vlad'],
    comments: [
      ['tomas', 'The rope was the best idea anybody had all year.'],
      ['petra', 'Only one bike swam. Progress!'],
    ],
  },
} as const satisfies Readonly<Record<string, EventDraft>>;

/**
 * The union of the literal keys, such as `'soup' | 'slowride'`, which lets the type checker reject
 * a reference to an event that does not exist. It depends on `satisfies`: a type annotation on the
 * table would widen the keys to `string`. The entries keep their exact types too, so a field that
 * only some of them have, such as `cancelled`, cannot be read from `events[key]` for an arbitrary
 * key until the value is treated as an `EventDraft`.
 */
export type EventKey = keyof typeof events;
