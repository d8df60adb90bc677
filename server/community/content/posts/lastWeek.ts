/*
 * Supplies a fixed list of community posts as plain data, with no logic beyond building the array
 * when the module loads. Each entry names its author in `by` and its body in `text`, then adds
 * optional details such as pictures, a place, a club, a ride or an event. Replies sit inside the
 * post they answer, as pairs of author and text, so a conversation needs no lookup by id. The
 * import is type-only and disappears at compile time, so loading this data does not load `./post`.
 * The entries carry neither an id nor a date, which leaves position in the array as the only
 * order.
 */
import type { PostDraft } from './post';

/**
 * The annotation checks entries against `PostDraft` here, while `readonly` blocks `push` or `sort`
 * only at compile time; sort a copy. Absent details are omitted, not left empty: the second entry
 * has no `comments`, so readers must handle undefined. Reply order carries meaning, and authors
 * may repeat, as kofi does twice in a row, so don't key replies by author. Picture order and
 * duplicates count too: aiko's ten labels include six 'landscape', and a reply asks for the third,
 * 'bike'. `km` is independent of the prose: "Rode 70 km" has 71. Apostrophes in texts are
 * typographic, so they don't end the single-quoted strings.
 */
export const lastWeek: readonly PostDraft[] = [
  {
    by: 'lena',
    text: 'Vote closed: two short days, then the long one. Whoever wanted it the other way round may choose the music. There is no music.',
    club: 'table',
    comments: [['rosa', 'I will hum.']],
  },
  {
    by: 'carmen',
    text: 'The slab above the quarry is open again. Second gear, eyes up, and don’t talk to me while I’m on it.',
    pictures: ['landscape'],
    place: 'Jezerca',
    club: 'mud',
  },
  {
    by: 'lena',
    text: 'Took Aunt Vera out for the first time in a month. She smoked, coughed, refused second gear and then ran like nothing had ever happened. #oldbikes',
    pictures: ['bike', 'road'],
    ride: { title: 'Round the block, which turned out to be 44 km', km: 44 },
    comments: [
      ['mirko', 'Second gear is the selector fork. Come on Saturday.'],
      ['pavel', 'Give her time to warm up. I also refuse second gear before nine. P.'],
    ],
  },
  {
    by: 'hugo',
    text: 'new exhaust, listen!! (there is no sound. i forgot the microphone)',
    video: true,
    comments: [['sofia', 'The best exhaust you ever had.']],
  },
  {
    by: 'rory',
    text: 'Is there a trick to the petrol pumps that only take the local card? Stood there for ten minutes until a nun helped me.',
    comments: [
      ['goran', 'Press 2, then 2 again, then it speaks English and takes everything.'],
      ['rory', 'The nun did exactly that. She was very fast.'],
    ],
  },
  {
    by: 'katja',
    text: 'Fresh asphalt between kilometre 14 and 19 on the way up to Sella del Corvo. Still without lines, but what a difference. #hairpins #roadreport',
    pictures: ['road'],
    place: 'Sella del Corvo',
    club: 'hairpins',
    comments: [
      ['luka', 'on my way'],
      ['wojtek', 'Let it cure for a week, new bitumen is slippery when it’s warm.'],
      ['luka', 'on my way in a week'],
    ],
  },
  {
    by: 'bashir',
    text: 'All fourteen bags were delivered by eight, thank you to the six of you! Mrs. Oblak in the last house says that the rider with the green helmet didn’t finish his cake.',
    pictures: ['landscape', 'bike'],
    club: 'pharmacy',
    comments: [
      ['tadej', 'It was the third piece!'],
      ['maud', 'She told me as well. She’s telling everybody.'],
    ],
  },
  {
    by: 'hugo',
    text: 'who lost a number plate on the coast road. ends in 7K. its on the wall by the bus stop, standing up like its waiting for the bus',
    place: 'Cala Tordina',
    comments: [
      ['kofi', 'oh no'],
      ['kofi', 'thank you'],
      ['stefan', 'Loctite, Kofi.'],
    ],
  },
  {
    by: 'mirko',
    text: 'The workshop is open on Saturday mornings again, from nine until one.',
    pictures: ['workshop'],
    place: 'Officina Valvola',
    comments: [['bence', 'See you on Saturday!']],
  },
  {
    by: 'marisol',
    text: 'Someone asked how I plan my solo trips. Honest answer: one finger on the map, a place to sleep for the first night, and a rule that I turn round at two in the afternoon if it stopped being nice. I’ve turned round four times in six years. #solo',
    pictures: ['landscape'],
    comments: [
      ['noor', 'The two o’clock rule is going on my fridge'],
      ['freya', 'Mine is: no new dirt roads after four.'],
      ['mei', 'Mine is food within the hour. Not flexible.'],
    ],
  },
  {
    by: 'ivo',
    text: 'Flat calm. Go.',
    pictures: ['landscape'],
    place: 'Cala Tordina',
    comments: [['liv', 'Went.']],
  },
  {
    by: 'matteo',
    text: 'Tyre ages, since I’ve had three this week that were older than the apprentice: there are four digits in a little oval on the side. Week and year. If yours are older than six years, come and let me have a look, it costs nothing.',
    pictures: ['workshop'],
    comments: [
      ['greta', 'Mine say 0811. Is that bad?'],
      ['matteo', 'Greta, please don’t ride home.'],
      ['bruna', 'I’m stealing this for class.'],
    ],
  },
  {
    by: 'sofia',
    text: 'Rode 70 km to bring a book back to another library. Could have sent it by post, of course.',
    ride: { title: 'Interlibrary loan', km: 71 },
    comments: [
      ['amelie', 'What was the book?'],
      ['sofia', 'A field guide to mosses.'],
    ],
  },
  {
    by: 'yara',
    text: 'new exhaust is legal, i checked. grandma still says no',
    pictures: ['bike'],
    comments: [
      ['dario', '95 dB for us, don’t forget'],
      ['yara', '93 🥹'],
      ['rosa', 'I am also a grandmother. I say maybe.'],
    ],
  },
  {
    by: 'freya',
    text: 'Washed everything I own in a river, hung it between two trees and then a fox ran off with one glove.',
    pictures: ['campsite', 'landscape'],
    place: 'Kamp Ob Jezeru',
    club: 'tents',
    comments: [
      ['vlad', 'That fox has a left one of mine.'],
      ['marisol', 'So now it has a pair 🦊'],
      ['zofia', 'I can make you ONE glove. It’s my specialty.'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Brake fluid should be nearly clear. If yours looks like tea, please change it. Most people leave it in for far too long.',
    comments: [
      ['ravi', 'Mine is like tea with milk. Is that worse?'],
      ['wojtek', 'Ravi. Yes.'],
    ],
  },
  {
    by: 'nikos',
    text: 'Where would you take somebody who has never been on the island and has only one afternoon and is my mother',
    comments: [
      ['renzo', 'Up here. I’ll put out the good cups.'],
      ['iris', 'Lighthouse, then the lion fountain, then the Rocca dei Corvi before it closes at six.'],
      ['nikos', 'She wants to know if there are toilets'],
      ['iris', 'There are toilets at all three. I have a map of that too.'],
    ],
  },
  {
    by: 'samir',
    text: '1000 km!!! Kevin got a wash and I got a burger. Thank you @bruna @bashir and everybody who said “take your time” and meant it. #firstthousand',
    pictures: ['bike'],
    club: 'first',
    comments: [
      ['bruna', 'And not one of them in a hurry. That’s the part I’m proud of.'],
      ['bashir', 'Now the plasters can retire.'],
      ['giulia', 'omg already?? i’m at 640'],
      ['noor', '212 but who’s counting (me, every day)'],
    ],
  },
  {
    by: 'emre',
    text: 'Three days off. Slept for two of them and rode on the one in the middle.',
    pictures: ['road'],
    ride: { title: 'Day off number two', km: 186 },
    comments: [['finn', 'A balanced life.']],
  },
  {
    by: 'elif',
    text: 'If you see pink water in the salt pans this week: that’s algae and completely normal. Just don’t ride through it, the salt ruins your chain.',
    pictures: ['landscape'],
    place: 'Porto Sabino',
    comments: [
      ['oskar', 'Chain people thank you for your service'],
      ['aiko', 'Golden hour there was unreal yesterday. Posting soon.'],
    ],
  },
  {
    by: 'aiko',
    text: 'Salt pans this evening #laybysofsolvena #saltroad',
    pictures: [
      'landscape',
      'landscape',
      'bike',
      'landscape',
      'road',
      'landscape',
      'landscape',
      'road',
      'bike',
      'landscape',
    ],
    place: 'Porto Sabino',
    comments: [
      ['elif', 'THE ALGAE 💗'],
      ['liv', 'The third one please, in large, for my kitchen.'],
      ['aiko', 'Sending you the file'],
    ],
  },
  {
    by: 'stefan',
    text: 'Found today: heated grips on the same fuse as the headlight. Who does this?',
    comments: [
      ['anton', 'It worked for eleven years!!'],
      ['stefan', 'I knew it was yours.'],
    ],
  },
  {
    by: 'pavel',
    text: 'Question to the young people. When the telephone says “storage almost full”, can I empty it like a float bowl?\nPavel',
    comments: [
      ['sofia', 'Come by the library, I’ll show you. Bring the telephone and the cable.'],
      ['giulia', 'Delete the 214 photos of the ceiling, Pavel ❤️'],
      ['pavel', 'Those are of my garage roof, it leaks. P.'],
    ],
  },
  {
    by: 'petra',
    text: 'mud report: upper track knee-deep, lower track ankle-deep, me neck-deep #mud',
    pictures: ['landscape', 'bike'],
    place: 'Jezerca',
    comments: [
      ['tomas', 'So the usual.'],
      ['ola', 'is that with or without the motorcycle'],
    ],
  },
  {
    by: 'ines',
    text: 'One year with the E2! 14,200 km, about 61 euros a month for electricity and one puncture. Happy to answer questions if you’re thinking about electric. #electric',
    pictures: ['bike'],
    comments: [
      ['anton', 'and no oil at all? how do people know where you parked'],
      ['giulia', 'Saving this for my dad.'],
      ['wojtek', 'Send me the raw data?'],
      ['ines', 'Already in your inbox. I know you.'],
    ],
  },
  {
    by: 'tadej',
    text: 'The bees are busy around the second bend after the chapel. Visor down, please, and a little slower.',
    place: 'Jezerca',
    comments: [
      ['leila', 'Thank you for the honey by the way, my father hides it from us.'],
      ['greta', 'Visor down, mouth closed. Learned that the hard way 🐝'],
    ],
  },
  {
    by: 'chiara',
    text: 'Last warm rolls of the morning are on the wall by the old salt store, in the blue bag. Help yourselves!',
    place: 'Porto Sabino',
    club: 'salt',
    comments: [
      ['liv', 'Got them, thank you!!'],
      ['celine', 'I saw only crumbs and a seagull'],
      ['aiko', 'The seagull saw me too. We have history.'],
    ],
  },
  {
    by: 'teo',
    text: 'No. 4, day 206. The wiring loom fits! Everything does what it should, except the horn, which turns on the left indicator. #projectno4',
    pictures: ['workshop'],
    comments: [
      ['stefan', 'Earth cable.'],
      ['teo', 'it was the earth cable'],
    ],
  },
  {
    by: 'dario',
    text: 'Two free places on Thursday, supermoto group B. Leathers and a back protector are a must. Send me a message if you’d like one.',
    pictures: ['bike'],
    club: 'apex',
    comments: [
      ['luka', 'Messaged.'],
      ['chiara', 'If it’s after six I’m in'],
    ],
  },
  {
    by: 'greta',
    text: 'There is a place behind the second vineyard where they serve lunch until it’s gone, and it’s gone at half past twelve. I know because I arrived at 12:34.',
    place: 'Montefalce',
    comments: [
      ['nikos', 'I could have told you. I ate the last one.'],
      ['greta', 'We are no longer friends'],
    ],
  },
  {
    by: 'mei',
    text: 'Fourteen countries and I’ve only lost a mirror and a fish so far.',
    comments: [
      ['freya', 'A fish??'],
      ['mei', 'It was a gift. It was a long day.'],
      ['goran', 'This is a normal sentence on the ferry.'],
    ],
  },
  {
    by: 'tomas',
    text: 'A word as the one who reads the reports here: this week there were three, and two of them were accidental. You are a decent bunch. Please keep telling me when something’s off.',
    comments: [
      ['rory', 'One of the two was me. Big gloves.'],
      ['lena', 'Thanks for doing this, Tomas.'],
    ],
  },
  {
    by: 'liv',
    text: 'No wind, so no sailing today. Took the bike round the cliffs instead.',
    pictures: ['bike', 'landscape'],
    ride: { title: 'Plan B', km: 67 },
    comments: [['ivo', 'Told you it was calm.']],
  },
  {
    by: 'noor',
    text: 'i parallel parked between two cars and a lady gave me a thumbs up. i’ve been riding past that spot all evening hoping she comes back',
    comments: [
      ['julia', 'I’ve done this. It’s allowed.'],
      ['samir', 'LEGEND'],
    ],
  },
  {
    by: 'jonas',
    text: 'Filmed the whole river crossing. Watched it at home. 11 minutes of my own breathing and then the camera falls into the river.',
    comments: [
      ['tomas', 'Best film of the year.'],
      ['sanna', 'Did you get it back?'],
      ['jonas', 'I got A camera back. It’s not mine.'],
    ],
  },
  {
    by: 'renzo',
    text: 'Somebody forgot a helmet up here. White, with a sticker of a carrot on the back. I keep it behind the counter.',
    pictures: ['coffee'],
    place: 'Passo delle Creste',
    comments: [
      ['amelie', 'Mine! I rode home in my spare one and wondered for two days why it felt strange'],
      ['renzo', 'You had a spare helmet WITH you?'],
      ['amelie', 'It’s a long story, there was a goat'],
    ],
  },
  {
    by: 'andrej',
    text: 'Guest in room 12 asked for an early wake-up call because he wants to see the sunrise from the Terrazza del Fiordo. He has a rental scooter. I drew him a map and lent him my gloves.',
    comments: [
      ['iris', 'You drew a MAP? Show me.'],
      ['andrej', 'It’s on a napkin. He has taken it.'],
      ['bashir', 'Good man, Andrej.'],
    ],
  },
  {
    by: 'celine',
    text: 'Quelqu’un a un tapis de stand qui ne glisse pas ? Le mien a voyagé plus loin que moi dimanche.',
    comments: [
      ['hugo', 'oui, pour supermot seulement, c’est petit'],
      ['matteo', 'Old conveyor belt. I have four metres of it, free.'],
    ],
  },
  {
    by: 'oskar',
    text: 'Spent a whole hour on the chain and then it started to rain.',
    pictures: ['bike'],
    comments: [
      ['maud', 'That was me. Every time I forget my overtrousers.'],
      ['anton', 'I just ride behind a leaking bike'],
    ],
  },
  {
    by: 'carmen',
    text: 'Free lesson in one sentence: if you’re scared of the rock, look at the grass behind it.',
    pictures: ['landscape'],
    place: 'Felsau',
    comments: [
      ['dario', 'Chin to the exit. See? We’re the same.'],
      ['samir', 'does this work for job interviews'],
    ],
  },
  {
    by: 'hanne',
    text: 'Sidecar tip for beginners: with an empty chair the third wheel comes up much earlier than you expect. Put the dog in, or 25 kilos of potatoes.',
    pictures: ['bike'],
    club: 'third',
    comments: [
      ['rosa', 'I am 54 kilos and available.'],
      ['finn', 'Wish I had known that before I met the wall.'],
    ],
  },
  {
    by: 'vlad',
    text: 'Weight list for one night, with everything: 9.4 kg. Without the book: 8.9. I take the book. #onespoon',
    pictures: ['campsite'],
    club: 'tents',
    comments: [
      ['sofia', 'Correct decision.'],
      ['andrej', 'Which book?'],
      ['vlad', 'The same one, always. I’m on page 60.'],
    ],
  },
  {
    by: 'goran',
    text: 'A man tried to board with a motorcycle on another motorcycle. I’ve been doing this for fifteen years and we had a short meeting about the price.',
    place: 'Traghetto Porto Sabino',
    comments: [
      ['teo', 'that was me and it’s a frame, not a motorcycle'],
      ['goran', 'It had wheels, Teo.'],
    ],
  },
  {
    by: 'julia',
    text: 'Does anybody else talk to their bike at traffic lights, and if so, does yours answer?',
    comments: [
      ['kofi', 'mine hums'],
      ['ines', 'Mine says nothing. That’s how I know it’s on.'],
      ['pavel', 'Margaret listens, which is rarer. P.'],
    ],
  },
  {
    by: 'bence',
    text: 'Kicked it 46 times this morning. Then I checked the fuel tap!! #twostroke',
    pictures: ['bike'],
    comments: [
      ['mirko', 'I watched from the window. I wanted you to find it yourself.'],
      ['bence', 'MIRKO'],
    ],
  },
  {
    by: 'lena',
    text: 'Looking for one more person who’d like to ride at the back with me on the bakery ride. If you have a pump, even better.',
    event: 'slowride',
    comments: [
      ['bashir', 'I can do it.'],
      ['lena', 'Wonderful, thank you!'],
    ],
  },
  {
    by: 'diego',
    text: 'Delivered a parcel that rattled. The customer opened it in front of me: piston rings for a 1981 Rondine. I have a 1981 Rondine. We talked for forty minutes and the rest of the street got its post late.',
    pictures: ['bike'],
    comments: [
      ['rosa', 'I was the rest of the street.'],
      ['mirko', 'Who was it? I need to know everybody with a Rondine.'],
    ],
  },
  {
    by: 'katja',
    text: 'Does the pass road close when the bike race comes through? I can find three answers on three websites.',
    comments: [
      ['renzo', 'Closed from ten until the last one has thrown up in front of my door, so about two.'],
      ['katja', 'Very precise, thank you.'],
    ],
  },
  {
    by: 'kofi',
    text: 'played a wedding last night in Montefalce, rode home with the bass on my back and confetti in the airbox. both of us are running a little rich',
    pictures: ['road'],
    comments: [
      ['leila', 'That was my cousin’s wedding!! You were so good. Grandma danced.'],
      ['kofi', 'your grandma owned that floor'],
    ],
  },
  {
    by: 'sanna',
    text: 'The lake was like glass at seven this morning. Only one fisherman, and he waved. #solvena',
    pictures: ['landscape', 'bike'],
    ride: { title: 'Once round the lake, slowly', km: 58 },
    comments: [
      ['ola', 'thank you for showing me this one!!'],
      ['tomas', 'That’s Jure. He waves at everybody. He IS waiting for everybody.'],
    ],
  },
  {
    by: 'giulia',
    text: 'My professor asked why my model of a bus station has parking for 60 motorcycles and 4 cars. I said I did a survey. (I asked you.)',
    comments: [
      ['teo', 'where are the other two cars going to park'],
      ['wojtek', 'Turning circles look fine. Drainage?'],
      ['giulia', 'wojtek please i have a deadline'],
    ],
  },
  {
    by: 'finn',
    text: 'Bearing is out! The new one went in like butter. Thanks for the puller, @ravi.',
    pictures: ['workshop'],
    comments: [['ravi', 'Any time. Just leave it at the gate.']],
  },
  {
    by: 'luka',
    text: 'OK, I counted again and the disputed bend is a hairpin. I’m deleting this in an hour.',
    place: 'Sella del Corvo',
    club: 'hairpins',
    comments: [
      ['katja', 'Screenshot taken. Framed. Hung.'],
      ['iris', 'Changing it from red to black on the map 🖊️'],
    ],
  },
  {
    by: 'leila',
    text: 'The last field is dug and my back hurts. Took the bike to the end of the valley and back, that was enough for today.',
    pictures: ['bike', 'landscape'],
    place: 'Montefalce',
    comments: [
      ['lena', 'Warm bath, then lie on the floor with your legs on a chair. Ten minutes.'],
      ['leila', 'Doing it now, the cat has joined'],
    ],
  },
  {
    by: 'amelie',
    text: 'Does “lagano” on a road sign mean the same as “piano”? I have been arguing with a sign in three languages.',
    comments: [
      ['tomas', 'It means you were too fast to read it.'],
      ['iris', 'Yes. Slowly. Both of them.'],
    ],
  },
  {
    by: 'andrej',
    text: 'To whoever asked about the clicking relay: page 131, paragraph two. You had already fixed it, you just hadn’t believed it.',
    club: 'smoke',
    comments: [['anton', 'It was me and I cried a little']],
  },
  {
    by: 'zofia',
    text: 'We have 14 jackets and 3 pairs of trousers for the swap so far. Size M would be great if you have any.',
    event: 'swap',
    comments: [
      ['chiara', 'I’ll bring two in L'],
      ['samir', 'do you have boots in 45'],
    ],
  },
  {
    by: 'ola',
    text: 'first 100 km on the island. saw a lake, a donkey and someone called jure',
    ride: { title: 'First weekend', km: 103 },
    comments: [
      ['tomas', 'He waved, didn’t he.'],
      ['ola', 'he waved'],
    ],
  },
];
