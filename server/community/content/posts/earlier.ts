/*
 * Holds a fixed list of community posts as plain data, with no logic of its own. An entry pairs an
 * author key and a text with optional extras: picture kinds, a place, a club key, a ride with
 * title and distance, and replies. Authors, repliers and clubs are given as short keys and not as
 * display names, so whoever reads the list has to look those up elsewhere. No entry carries a time
 * or an id, which leaves its position in the array as the only ordering found here. The import is
 * type-only and vanishes when compiled, so loading this data pulls in no other module.
 */
import type { PostDraft } from './post';

/**
 * Replies are `[author key, text]` pairs and read from top to bottom as a conversation, so keep
 * their order: under the post about the old mine, “Orange ones?” only makes sense after “Which
 * butterflies?”. The author may reply to their own post, and one author may have several posts, so
 * `by` is no unique key. Extras that don't apply are left out, not set to an empty array or null.
 * Hashtags and the occasional `\n` sit inside the text itself. Apostrophes are typographic,
 * because a straight one would end the single-quoted string. `readonly` is a compile-time guard
 * only; the array isn't frozen.
 */
export const earlier: readonly PostDraft[] = [
  {
    by: 'lena',
    text: 'Changed the oil myself for the first time in two years. Put the old filter on the workbench, found a washer next to it ten minutes later. It’s a spare washer. I’ve decided that it’s a spare washer.',
    pictures: ['workshop'],
    comments: [
      ['mirko', 'Lena.'],
      ['stefan', 'Look under the bike tomorrow morning.'],
      ['lena', 'Dry! It WAS a spare washer.'],
    ],
  },
  { by: 'ivo', text: 'Fish today: eleven. Bikes past the harbour: more.', place: 'Cala Tordina' },
  {
    by: 'tomas',
    text: 'Someone asked what we do with reports: I read each one, usually the same evening. Nobody sees who sent it. If I hide a post I write to the person.',
    comments: [['bruna', 'Good to know, thank you.']],
  },
  {
    by: 'katja',
    text: 'New front brake pads, bedded in on an empty road, 30 soft stops from 60. They feel great now.',
    pictures: ['road'],
    comments: [
      ['wojtek', 'Correct procedure. I have nothing to add.'],
      ['luka', 'mark this day'],
    ],
  },
  {
    by: 'chiara',
    text: 'Someone at the track asked my husband what lap times he does. He said “I hold the towel”.',
    comments: [
      ['celine', 'He holds it very well.'],
      ['dario', 'Best towel in group A.'],
    ],
  },
  {
    by: 'jonas',
    text: 'Track to the old mine is open again. Loose at the bottom, good grip higher up, and an amazing amount of butterflies.',
    pictures: ['landscape', 'road'],
    club: 'gravel',
    ride: { title: 'Up to the old mine', km: 79 },
    comments: [
      ['elif', 'Which butterflies?'],
      ['jonas', 'Orange ones?'],
      ['elif', 'Thank you, Jonas.'],
    ],
  },
  {
    by: 'rory',
    text: 'A question from somebody who has only ever bought petrol: where do you all get your maps of the small roads? The ones in the shop stop at the roads with numbers.',
    comments: [
      ['iris', '🙋'],
      ['amelie', 'You ask Iris. That’s the whole system.'],
    ],
  },
  {
    by: 'maud',
    text: 'The colleague who drives says traffic was terrible. I’ve been here since ten past, my hair is dry again and I’ve had two coffees.',
  },
  {
    by: 'mirko',
    text: 'A customer brought a carrier bag and said “it’s all there”. It was all there, plus a teaspoon.',
    pictures: ['workshop'],
    place: 'Officina Valvola',
    comments: [
      ['andrej', 'Needle jet tool. You’d be surprised.'],
      ['mirko', 'It’s a teaspoon, Andrej. It says “Hotel”.'],
      ['andrej', 'Which hotel?'],
    ],
  },
  {
    by: 'sanna',
    text: 'Swapped to the tall screen. Less noise, more helmet wobble. Swapped back. Now I’ve got time for the noise.',
    comments: [
      ['rory', 'Try it 2 cm lower, mine went silent.'],
      ['sanna', 'You’re right!! Thank you'],
    ],
  },
  {
    by: 'nikos',
    text: 'Closed the restaurant at midnight and took the long way home. The whole coast smells of pine after rain.',
    pictures: ['landscape'],
    ride: { title: 'After service', km: 35 },
    comments: [['yara', 'i think you overtook me. well. i let you.']],
  },
  {
    by: 'bence',
    text: 'Found my bike’s first owner! He’s 84, lives two streets from me and still has the tool kit!!! He gave it to me and then asked to sit on it for a moment. It was a long moment. #oldbikes',
    pictures: ['bike'],
    club: 'smoke',
    comments: [
      ['pavel', 'This made me put my coffee down. P.'],
      ['lena', '😭'],
      ['mirko', 'Bring him on Saturday. He gets the good chair.'],
    ],
  },
  {
    by: 'hugo',
    text: 'if anyone finds a knee slider with a baguette drawn on it its mine. probably near the tyre wall. definitely near the tyre wall',
    club: 'apex',
    comments: [['matteo', 'Found it IN a tyre.']],
  },
  {
    by: 'marisol',
    text: 'Four kilometres from home the chain came off. Put it back on with a stick, a stone and a schoolgirl called Ana who held the torch and told me everything about volcanoes.',
    pictures: ['road'],
    comments: [
      ['oskar', 'Check the rear sprocket nut?'],
      ['marisol', 'It was the sprocket nut. Ana said so too.'],
    ],
  },
  {
    by: 'ines',
    text: 'To the gentleman who asked at the lights whether “it also goes fast”: I waited for green to answer.',
    comments: [
      ['stefan', 'haha'],
      ['wojtek', '0 to 50 in?'],
      ['ines', '2.9. He had a moustache. Had.'],
    ],
  },
  {
    by: 'aiko',
    text: 'Everyone photographs the sunset. Turn round. #golden',
    pictures: ['landscape', 'bike'],
    place: 'Terrazza del Fiordo',
    comments: [['iris', 'This changed my holiday photos for ever.']],
  },
  {
    by: 'giulia',
    text: 'Finished the semester, took the Brezza to the sea, read half a page, slept two hours, burnt one knee. 10/10.',
    pictures: ['landscape'],
    place: 'Spiaggia delle Dune',
    comments: [['rosa', 'Yoghurt on the knee.']],
  },
  {
    by: 'bruna',
    text: 'The question I get most: “When am I ready for the passes?” When you’ve stopped thinking about the clutch. You’ll notice because you’ll be thinking about lunch.',
    club: 'first',
    comments: [
      ['samir', 'i was thinking about lunch today AND stalled'],
      ['bruna', 'Almost there.'],
    ],
  },
  {
    by: 'stefan',
    text: 'Rewired the shed so that four bikes can charge at once. My wife asked how many bikes we have. I said we’re planning ahead.',
    pictures: ['workshop'],
    club: 'quiet',
  },
  {
    by: 'emre',
    text: 'On the ferry a child asked if the Overland is a car. I said it’s a sofa. We agreed on sofa.',
    pictures: ['bike'],
    comments: [['goran', 'On the paperwork it’s “motorcycle, wide”.']],
  },
  {
    by: 'petra',
    text: 'today i was clean for eleven minutes #mud',
    pictures: ['bike'],
    place: 'Jezerca',
  },
  {
    by: 'pavel',
    text: 'I have read that one should not leave petrol in the tank for long. I solve this by riding.\nPavel',
    comments: [['finn', 'Science.']],
  },
  {
    by: 'lena',
    text: 'To the person who left a bag of screws and a note “for Biscuit” on my doormat: they’re exactly the ones I lost. How did you know? Who are you??',
    comments: [
      ['samir', 'you were dropping them one by one on sunday. i picked them up. i didn’t know how to say it'],
      ['lena', 'Samir!! You’re getting ALL the cake.'],
    ],
  },
  {
    by: 'zofia',
    text: 'Learned today that a bike seat cover can be cut from an old sail. Waterproof, salty, and it has a little number 7 on it.',
    pictures: ['workshop'],
    comments: [['liv', 'I know that sail! It lost every race. Now it’ll be faster.']],
  },
  {
    by: 'hanne',
    text: 'We went to the vet by sidecar. In the waiting room a cat looked at Olaf’s goggles for nine minutes without blinking.',
    club: 'third',
    comments: [
      ['leila', 'Is he all right?'],
      ['hanne', 'Only a thorn, he got a biscuit and a sticker.'],
    ],
  },
  {
    by: 'diego',
    text: 'Someone on Calle del Faro has moved and left no address, but the neighbour says he “went off on a motorcycle with a tent”. Vlad, I have your post.',
    comments: [
      ['vlad', 'Thanks. Leave it at the bakery.'],
      ['chiara', 'It’s behind the flour. There’s a bill, sorry.'],
    ],
  },
  {
    by: 'freya',
    text: 'Crossing the mainland took four days longer than planned. I had two punctures, a birthday and the best plum soup of my life. The island appeared out of the haze at six in the morning and everybody on deck went quiet. #slowtravel',
    pictures: ['landscape', 'campsite', 'road', 'coffee', 'bike'],
    place: 'Traghetto Porto Sabino',
    comments: [
      ['goran', 'Everybody goes quiet there. Even the captain.'],
      ['marisol', 'Happy belated birthday! Come and find us.'],
      ['jonas', 'Gravel here is very good, just saying'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Test of five chain lubes after 1,000 km each. The winner is the one you apply regularly. The loser is the one in white spray, it’s on my wall now.',
    pictures: ['workshop'],
    comments: [
      ['oskar', 'I’ve been saying this for YEARS'],
      ['anton', 'what is chain lube'],
    ],
  },
  {
    by: 'kofi',
    text: 'bike wouldn’t start before the gig. took the bus with the bass. bus driver also rides, we talked the whole way',
    comments: [
      ['stefan', 'What was it?'],
      ['kofi', 'kill switch'],
      ['stefan', 'Kofi.'],
    ],
  },
  {
    by: 'julia',
    text: 'First time I’ve been up the Passo delle Creste with both hands on the bars instead of round somebody’s waist. Cried a little in the helmet, steamed up, had to stop. Renzo brought a coffee out without asking.',
    pictures: ['landscape'],
    place: 'Passo delle Creste',
    ride: { title: 'Front seat', km: 83 },
    comments: [
      ['renzo', 'There’s one for everybody who steams up.'],
      ['hanne', 'Oh Julia 💛'],
      ['bruna', 'This. This is why.'],
    ],
  },
  {
    by: 'luka',
    text: 'Unpopular opinion: the best bike is the one that’s already warm.',
    comments: [
      ['teo', 'so not mine'],
      ['katja', 'I agree with Luka. I need to lie down.'],
    ],
  },
  {
    by: 'tadej',
    text: 'Drone has 90,000 km now. I’ve changed oil, tyres, one bulb, and the seat because of the mice.',
    pictures: ['bike'],
    comments: [
      ['wojtek', 'What interval on the oil?'],
      ['tadej', 'When the walnuts fall.'],
    ],
  },
  {
    by: 'iris',
    text: 'Somebody used my fountain map on a bicycle tour and sent me a postcard from fountain 22. It’s on the fridge.',
    pictures: ['landscape'],
    comments: [['vlad', 'Twenty-two is good.']],
  },
  {
    by: 'elif',
    text: 'Rode to work with a live octopus in a bucket between my feet. He’s back in the sea, with opinions.',
    comments: [
      ['ivo', 'I sold you that octopus for dinner.'],
      ['elif', 'I know, Ivo. I’m sorry. He looked at me.'],
    ],
  },
  {
    by: 'matteo',
    text: 'Cleaned the workshop and found eleven 10 mm sockets.',
    pictures: ['workshop'],
    comments: [
      ['mirko', 'Those are mine.'],
      ['anton', 'Those are mine'],
      ['teo', 'one of those is mine'],
    ],
  },
  {
    by: 'sofia',
    text: 'Parked next to a bike with a paperback in the tank bag, page 212, and had to wait ten minutes to tell the owner that it gets better.',
    comments: [['andrej', 'It did. Thank you.']],
  },
  {
    by: 'celine',
    text: 'Sieste au bord de la piste, réveillée par mon propre chrono. Toujours trop lente, toujours contente.',
    pictures: ['event'],
  },
  {
    by: 'samir',
    text: 'what do you do when a wasp is inside the helmet',
    comments: [
      ['bashir', 'Stop. Then panic. In that order.'],
      ['tadej', 'Was it a wasp or a bee?'],
      ['samir', 'i did not ask'],
    ],
  },
  {
    by: 'carmen',
    text: 'Balanced on the log for 31 seconds. Then a magpie landed on it. We both left.',
    place: 'Felsau',
    pictures: ['landscape'],
  },
  {
    by: 'dario',
    text: 'Free coffee for whoever explains to me why a student can brake perfectly on Thursday and forget it by Friday.',
    comments: [
      ['lena', 'Sleep, and repetition with breaks. Really. Two short sessions beat a long one.'],
      ['dario', 'You win the coffee.'],
    ],
  },
  {
    by: 'liv',
    text: 'Sold the car. Not a statement, it just hadn’t moved since the roof rack rusted on.',
    comments: [
      ['ines', 'Welcome to the club with no boot space.'],
      ['emre', 'If you need to move a sofa, you know where I am.'],
    ],
  },
  {
    by: 'yara',
    text: 'does anyone know why my headlight goes up when i accelerate',
    comments: [
      ['katja', 'That’s your front wheel, Yara.'],
      ['yara', 'ohhh'],
    ],
  },
  {
    by: 'oskar',
    text: 'Snapped the gear lever about 20 km from the next village and rode home with locking pliers on it.',
    pictures: ['bike', 'road'],
    place: 'Jezerca',
    club: 'gravel',
    comments: [['petra', 'welcome to the plier family']],
  },
  {
    by: 'renzo',
    text: 'Two hundred and six coffees yesterday. New record. My arm is taller than the other one.',
    pictures: ['coffee'],
    place: 'Passo delle Creste',
    comments: [['lena', 'Come down for a massage. Bring coffee.']],
  },
  {
    by: 'amelie',
    text: 'Took a wrong turn, ended at a pottery, bought a jug, rode home with a jug in my jacket. I looked expecting. Everybody was very kind at the crossings.',
    pictures: ['road'],
    place: 'Montefalce',
    ride: { title: 'The jug', km: 57 },
    comments: [
      ['julia', 'Congratulations! Name?'],
      ['amelie', 'Jacques.'],
    ],
  },
  {
    by: 'tomas',
    text: 'Quiet evening, warm engine ticking, somebody’s radio down in the valley.',
    pictures: ['bike'],
    place: 'Jezerca',
  },
  {
    by: 'leila',
    text: 'If you come through the valley: the dog at the blue gate runs along for exactly 40 metres and then sits down. He’s fourteen. Please let him win.',
    place: 'Montefalce',
    comments: [
      ['hanne', 'Olaf knows him, they have a thing with a stick.'],
      ['greta', 'I slowed down for him today. He looked so pleased.'],
    ],
  },
  {
    by: 'finn',
    text: 'Left knee is bad again. Riding is fine, walking to the bike isn’t.',
    comments: [['lena', 'Thursday, four o’clock, my table. I’m not asking.']],
  },
  {
    by: 'anton',
    text: 'Neighbour’s cat has slept under Drip for a week and is now a different colour.',
    comments: [
      ['elif', 'Anton, wash the cat.'],
      ['anton', 'washed. she’s white?? I never knew'],
    ],
  },
  {
    by: 'rosa',
    text: 'The traffic police stopped me. He wanted to know where I had bought the scarf.',
    comments: [
      ['zofia', 'Did you tell him?'],
      ['rosa', 'I said I knit and he can’t afford it.'],
    ],
  },
  {
    by: 'bashir',
    text: 'We’ve done a year of runs. 611 bags, 38 riders, one lost thermos. Nobody in the upper villages had to wait for their medicine. I’m not good at speeches, so: thank you.',
    pictures: ['event', 'landscape'],
    club: 'pharmacy',
    comments: [
      ['lena', 'You ARE good at speeches.'],
      ['tadej', 'Honey for everybody.'],
      ['kofi', 'i have the thermos. i’ve had it since march. i’m sorry'],
    ],
  },
  {
    by: 'goran',
    text: 'Last year of the ferry rally was the best one. 180 bikes, no rain, and the brass band came by boat. Thank you all. We’ll leave the pictures here.',
    pictures: ['event', 'landscape', 'bike', 'road'],
    club: 'ferry',
    comments: [
      ['emre', 'I still have the T-shirt. It no longer has me.'],
      ['pavel', 'The trombone was in the water for a moment. P.'],
      ['lena', 'Nine years. Take a rest, you two.'],
    ],
  },
];
