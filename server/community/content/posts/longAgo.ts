import type { PostDraft } from './post';

/**
 * Add a later post above the earlier ones; appending it would place it beneath the post that says
 * it came first. Figures repeated in prose must be edited together, since nothing derives one from
 * the other: the opening ride is titled '39,962 to 40,041', and 40,041 - 39,962 gives its `km` of
 * 79. The word event has two uses: a label inside `pictures`, and a separate `event` field, as in
 * 'pharmacyrun'. Replies can come from someone with no post in this list, such as kwame, so
 * authors can't be collected from `by` alone. The `\n` before Pavel's signature is a real line
 * break in the string.
 */
export const longAgo: readonly PostDraft[] = [
  {
    by: 'lena',
    text: 'Biscuit turned 40,000 today, just before the lighthouse. No party, but I did pat the tank.',
    pictures: ['bike', 'landscape'],
    ride: { title: '39,962 to 40,041', km: 79 },
    comments: [
      ['iris', 'Happy 40k!'],
      ['greta', 'There should have been a party.'],
    ],
  },
  {
    by: 'katja',
    text: 'Dry, empty, 14 degrees. See you up there.',
    place: 'Sella del Corvo',
    club: 'hairpins',
  },
  {
    by: 'bruna',
    text: 'Six people passed their test today. Six! One of them hugged the examiner.',
    club: 'first',
    comments: [['giulia', 'it was me']],
  },
  {
    by: 'goran',
    text: 'Timetable has changed, last boat is now at 22:15. Tell the others.',
    place: 'Traghetto Porto Sabino',
    comments: [['emre', 'Told the others.']],
  },
  {
    by: 'aiko',
    text: 'Rain on the visor, street lamps, red light. #nightride',
    pictures: ['road'],
    comments: [['yara', 'this is my whole personality in one picture']],
  },
  {
    by: 'tomas',
    text: 'Grandad’s engine is in pieces on newspaper, each piece on the story I was reading when I took it out. The piston is on the weather forecast.',
    pictures: ['workshop'],
    club: 'smoke',
    comments: [
      ['andrej', 'Photograph every page.'],
      ['mirko', 'Don’t let your mother tidy up.'],
    ],
  },
  {
    by: 'oskar',
    text: 'Does anyone have a torx 55? Only need it for ten minutes.',
    comments: [['ravi', 'Yes, gate 4.']],
  },
  {
    by: 'hanne',
    text: 'New tyre on the sidecar wheel. It goes straight now. I’d got so used to pulling left that I rode into my own hedge.',
    pictures: ['bike'],
    club: 'third',
    comments: [['finn', 'How’s the hedge?']],
  },
  {
    by: 'iris',
    text: 'New route: vineyards, two fords (small!), one bakery. 74 km. Write to me and I’ll send you the file.',
    pictures: ['landscape'],
    ride: { title: 'Vineyards and two small fords', km: 74 },
    comments: [
      ['celine', 'Yes please!'],
      ['rory', 'Me too'],
      ['lena', 'Are the fords wet?'],
      ['iris', 'They’re fords, Lena.'],
    ],
  },
  { by: 'celine', text: 'Merci à tous pour hier soir. Quelle équipe.', club: 'apex', pictures: ['event'] },
  {
    by: 'stefan',
    text: 'If anyone needs a battery charger over the weekend, I have three and only two outlets.',
    comments: [['kofi', 'me please']],
  },
  {
    by: 'marisol',
    text: 'North coast in two days with one stop for swimming. The road behind the lighthouse is worth the potholes. #solo #solvena',
    pictures: ['landscape', 'road', 'campsite'],
    place: 'Punta Lunga',
    ride: { title: 'North coast, day one', km: 128 },
    comments: [['elif', 'Adding it to my list.']],
  },
  {
    by: 'nikos',
    text: 'Ride on Sunday, then lunch at mine. Twelve chairs.',
    comments: [
      ['greta', 'Chair one.'],
      ['emre', 'Two'],
    ],
  },
  {
    by: 'ines',
    text: 'The café at the harbour has put a socket next to the outside tables. Blue cover, free if you’re having something. They asked what else we’d need. I said a second socket.',
    pictures: ['coffee'],
    place: 'Caffè della Darsena',
    club: 'quiet',
    comments: [['amelie', 'Used it today, with cake.']],
  },
  {
    by: 'jonas',
    text: 'Stood in front of a locked gate, turned round, found a better track. Still don’t know who locked it. Thank you.',
    pictures: ['road'],
    club: 'gravel',
  },
  {
    by: 'luka',
    text: 'Anybody else’s fuel gauge stuck on half? Mine has been optimistic for 200 km.',
    comments: [
      ['stefan', 'Float arm.'],
      ['luka', 'I’ve now run out of petrol, so yes'],
    ],
  },
  {
    by: 'chiara',
    text: 'Eleven women, eleven bikes, one parking space. We fit.',
    pictures: ['event', 'bike'],
    place: 'Porto Sabino',
    club: 'salt',
    comments: [
      ['katja', 'Such a good evening.'],
      ['celine', 'À refaire !'],
    ],
  },
  {
    by: 'bashir',
    text: 'We need two more bikes for the run this week, anything with a rack. Please write to me if you can.',
    club: 'pharmacy',
    event: 'pharmacyrun',
    comments: [
      ['greta', 'Count me in.'],
      ['sanna', 'Me too.'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Valve clearances checked at 24,000: all within spec. Two hours of work to learn that there’s no work. I feel great.',
    pictures: ['workshop'],
    comments: [['andrej', 'Same here last month. Very satisfying.']],
  },
  {
    by: 'elif',
    text: 'Sea is warm, road is warm, seat is wet. My fault.',
    pictures: ['landscape'],
    place: 'Spiaggia delle Dune',
  },
  {
    by: 'vlad',
    text: 'Camp for Saturday: Kamp Ob Jezeru, from four. I bring wood.',
    club: 'tents',
    place: 'Kamp Ob Jezeru',
    comments: [
      ['andrej', 'Coming after my shift.'],
      ['oskar', 'I’ll bring the big pan'],
    ],
  },
  {
    by: 'renzo',
    text: 'The road sweeper came through. The pass is clean. I gave him soup.',
    place: 'Passo delle Creste',
    comments: [['wojtek', 'Bless both of you.']],
  },
  {
    by: 'maud',
    text: 'Day 200 of commuting this year. No delays, one pigeon.',
    comments: [['diego', 'Solidarity.']],
  },
  {
    by: 'teo',
    text: 'No. 3 is sold. She’s going to a girl who laughed out loud when it started. I helped her tie it down and then I cleaned the empty spot for an hour. #projectno3',
    pictures: ['bike'],
    comments: [
      ['zofia', 'Good hands to end up in.'],
      ['mirko', 'The empty spot won’t last.'],
      ['teo', 'already full'],
    ],
  },
  {
    by: 'celine',
    text: 'Question to the locals: is it OK to camp by the chapel above the lake?',
    comments: [
      ['tomas', 'Yes, one night, no fire. The key to the tap is under the stone.'],
      ['celine', 'This island!!'],
    ],
  },
  {
    by: 'matteo',
    text: 'Small sale: five pairs of sport tyres from last season, never fitted, stored dark and cool. Sizes in the shop window.',
    pictures: ['workshop'],
    comments: [
      ['hugo', '17 inch?'],
      ['matteo', 'All 17'],
    ],
  },
  {
    by: 'pavel',
    text: 'Does the button with the heart send a letter?\nPavel',
    comments: [
      ['sofia', 'It says that you like it.'],
      ['pavel', 'Then I have said it to everybody. P.'],
    ],
  },
  {
    by: 'lena',
    text: 'Lost one fork seal and the whole afternoon. Did learn that you can get oil out of suede with potato flour.',
    pictures: ['workshop'],
    comments: [['anton', 'you can get it OUT?']],
  },
  {
    by: 'sanna',
    text: 'Learned the word for “pothole” today. Then the word for “rim”.',
    pictures: ['road'],
    place: 'Jezerca',
    comments: [['matteo', 'I know that word in six languages.']],
  },
  { by: 'kofi', text: 'new strings, new plugs', pictures: ['bike'] },
  {
    by: 'tadej',
    text: 'If you lose a glove in the woods, look on the fence by the spring. People hang them there. It looks like the trees are waving.',
    pictures: ['landscape'],
    place: 'Jezerca',
    comments: [['marisol', 'Mine has been waving since last year.']],
  },
  {
    by: 'petra',
    text: 'motocross track is watered on wednesdays now, come after five or come with a snorkel',
    comments: [['oskar', 'Five it is.']],
  },
  {
    by: 'sofia',
    text: 'Today’s ride: to the reservoir, two chapters, back.',
    pictures: ['landscape'],
    ride: { title: 'Two chapters', km: 52 },
    comments: [
      ['andrej', 'Of what?'],
      ['sofia', 'The one about the lighthouse keeper.'],
    ],
  },
  {
    by: 'dario',
    text: 'Kart track is closed next week for new kerbs. We’re back the week after.',
    club: 'apex',
    comments: [['kwame', 'New kerbs! New places to fall over!']],
  },
  {
    by: 'diego',
    text: 'Cuidado con las hojas mojadas en la curva del molino.',
    comments: [['marisol', 'Gracias, Diego.']],
  },
  {
    by: 'finn',
    text: 'Thanks for the lift yesterday, @emre. And for not mentioning it to my wife.',
    comments: [
      ['emre', 'Mentioning what'],
      ['finn', 'Exactly.'],
    ],
  },
  {
    by: 'carmen',
    text: 'Course for kids starts again. Ten places, bikes and helmets are there. If money’s tight, we’ll find a way.',
    pictures: ['landscape', 'event'],
    place: 'Felsau',
    comments: [
      ['bruna', 'Sharing this with the school.'],
      ['tomas', 'I’ll pay for one place.'],
    ],
  },
  {
    by: 'tomas',
    text: 'Photo from the lookout, because somebody asked whether we ever stop: we do, when Petra is fixing something.',
    pictures: ['landscape', 'bike'],
    place: 'Gipfelblick',
    club: 'gravel',
    comments: [['petra', 'so we stop a lot']],
  },
  {
    by: 'liv',
    text: 'Ten knots, sun, no plans. Guess what won. (Bike.)',
    pictures: ['road'],
    ride: { title: 'Bike won', km: 61 },
  },
  {
    by: 'rosa',
    text: 'To the young man who carried my shopping to the scooter and then saw that I had forgotten where the scooter was: thank you for the walk.',
    comments: [
      ['hugo', 'np rosa'],
      ['giulia', 'HUGO was that you?? 🥺'],
    ],
  },
  {
    by: 'leila',
    text: 'Saffron’s drying, house smells wonderful, bike smells of goat.',
    place: 'Montefalce',
    pictures: ['bike'],
  },
  {
    by: 'mirko',
    text: 'People ask which oil. The one in the can. Change it often.',
    place: 'Officina Valvola',
    comments: [
      ['wojtek', 'I’d like to add a table.'],
      ['mirko', 'No tables.'],
    ],
  },
  {
    by: 'julia',
    text: 'Passed!! On the second try, in the rain, with a bus behind me. I’m a motorcyclist.',
    comments: [
      ['bruna', 'You always were. Now there’s a piece of paper.'],
      ['lena', 'JULIA! Congratulations!'],
      ['chiara', 'Come to the salt store on Sunday, we celebrate!'],
      ['katja', 'Welcome to the front seat'],
    ],
  },
  {
    by: 'anton',
    text: 'For sale: drip tray. Used.',
    pictures: ['workshop'],
    comments: [
      ['teo', 'how used'],
      ['anton', 'it’s full'],
    ],
  },
  {
    by: 'emre',
    text: 'Big road, low sun, old songs. #solvena',
    pictures: ['road'],
    ride: { title: 'To the end of the main road', km: 112 },
    comments: [
      ['kofi', 'which songs'],
      ['emre', 'The ones my father sang in the truck.'],
    ],
  },
  {
    by: 'yara',
    text: 'thank you to whoever put a reflector on my backpack while i was paying for petrol. weird. but thank you',
    comments: [['bashir', 'No idea who that could have been.']],
  },
  {
    by: 'greta',
    text: 'List of lunches this month: 14. List of rides without lunch: 0.',
    pictures: ['coffee'],
    club: 'slow',
    comments: [['lena', 'Exemplary member.']],
  },
  {
    by: 'andrej',
    text: 'Is it normal to recognise a guest by the sound of his exhaust? He was very moved.',
    comments: [['sofia', 'For you, yes.']],
  },
  {
    by: 'ravi',
    text: 'Home. 6 weeks, 11 ports, 0 corners. Where’s everybody?',
    comments: [
      ['teo', 'garage'],
      ['lena', 'Welcome back!'],
    ],
  },
  {
    by: 'bence',
    text: 'The Blue Smoke calendar is printed! Twelve bikes, twelve puddles. Money goes to the workshop roof.',
    pictures: ['event', 'bike'],
    club: 'smoke',
    comments: [
      ['pavel', 'Margaret is the month of May. She is pleased. P.'],
      ['lena', 'Two for me, please.'],
    ],
  },
  {
    by: 'giulia',
    text: 'Can I ride a 125 up to Passo delle Creste or will I be a cork in a bottle?',
    comments: [
      ['rosa', 'I have done it with shopping.'],
      ['renzo', 'You can. Let people pass at the chapel and you’ll make friends.'],
    ],
  },
  { by: 'hugo', text: 'rear tyre: gone. smile: still here', pictures: ['bike'] },
  {
    by: 'amelie',
    text: 'Someone translated the menu at the ferry café as “fried regrets”. I’ve offered to help. I had the regrets, they were delicious.',
    pictures: ['coffee'],
    place: 'Traghetto Porto Sabino',
    comments: [
      ['goran', 'It’s squid.'],
      ['nikos', 'I’d order it again'],
    ],
  },
  {
    by: 'ivo',
    text: 'Found a mirror in the net. Left side. Anyone?',
    comments: [
      ['petra', 'looks like mine'],
      ['ivo', 'How?'],
      ['petra', 'it’s been a year'],
    ],
  },
  {
    by: 'katja',
    text: 'Whole group down safely before the storm. Proud of how calm everyone stayed on the wet bits.',
    pictures: ['road', 'event'],
    club: 'hairpins',
    comments: [
      ['iris', 'You led it beautifully.'],
      ['diego', 'Muy bien llevado.'],
    ],
  },
  {
    by: 'lena',
    text: 'New club! We ride slowly, on Sundays. That’s the idea, that’s also the name.',
    club: 'slow',
    comments: [
      ['pavel', 'May one also ride slowly on other days? P.'],
      ['greta', 'Where do I sign'],
      ['bashir', 'In. Obviously.'],
    ],
  },
  {
    by: 'tomas',
    text: 'Bought a helmet with a dinosaur on it. It’s for the kids’ course. It’s for the kids’ course.',
    comments: [['carmen', 'Say it a third time.']],
  },
  { by: 'sanna', text: 'No snow. Strange. Nice.', pictures: ['landscape'], place: 'Jezerca' },
  {
    by: 'zofia',
    text: 'Opened the shutters of the workshop for the first time today. One machine, two chairs, forty zips. Come and say hello.',
    pictures: ['workshop'],
    comments: [
      ['teo', 'hello, i have nine problems'],
      ['chiara', 'Brought rolls!'],
      ['maud', 'Do you do gloves?'],
    ],
  },
  {
    by: 'jonas',
    text: 'Two weeks’ holiday ended today. Cancelled the flight, rented a garage.',
    pictures: ['landscape'],
    comments: [
      ['tomas', 'We knew before you did.'],
      ['renzo', 'I had already given you a cup with your name on it.'],
    ],
  },
  {
    by: 'goran',
    text: 'Rally number nine is on! Same pier, same band, new tent. Sign up with the man in the orange jacket.',
    pictures: ['event'],
    club: 'ferry',
    comments: [
      ['finn', 'Signed.'],
      ['kofi', 'do you need a bass player'],
      ['goran', 'We have a brass band.'],
      ['kofi', 'so yes'],
    ],
  },
  {
    by: 'bruna',
    text: 'Lent my old training jacket to a student in 2015. It came back today, from the fourth student in a row, with all their names on the label.',
    comments: [
      ['julia', 'Mine’s on there 💛'],
      ['zofia', 'Please let me reinforce that label.'],
    ],
  },
  {
    by: 'maud',
    text: 'Hello from under a bridge, with six other riders and a wet dog.',
    pictures: ['road'],
    comments: [['hanne', 'That’s Olaf! He ran ahead.']],
  },
  {
    by: 'aiko',
    text: 'First roll of film from the island. Half of it is lay-bys, I see a pattern.',
    pictures: ['landscape', 'road', 'landscape'],
  },
  {
    by: 'bashir',
    text: 'The pharmacist asked if anybody could take a bag to the upper village, because the bus no longer goes. I had a motorcycle and an hour. I think there should be more of us.',
    club: 'pharmacy',
    comments: [
      ['maud', 'I’ve a motorcycle and a raincoat.'],
      ['lena', 'Tell me when.'],
      ['tadej', 'I live up there. I can do the last house.'],
    ],
  },
  {
    by: 'katja',
    text: 'Somebody has to count them. So: one.',
    pictures: ['road'],
    place: 'Sella del Corvo',
    club: 'hairpins',
    comments: [['luka', 'Two.']],
  },
  {
    by: 'tomas',
    text: 'First post here, so that it’s not so empty. This is the view from my kitchen. The bike is behind me, and it’s muddy.',
    pictures: ['landscape'],
    place: 'Jezerca',
    comments: [
      ['renzo', 'Good morning from above.'],
      ['mirko', 'Is this thing on?'],
    ],
  },
];
