/*
 * Holds a list of post drafts as constant data, built once when the module loads and shared by
 * every importer. The drafts show the different shapes a post can take: words alone, pictures with
 * or without captions, a video, an attached event, or a ride with a title and distance. Which
 * shape applies follows from the optional fields that are present, since no field names the kind
 * of post. Authors, clubs and events are given as keys, and replies travel inside their post as
 * pairs of author and text.
 */
import type { PostDraft } from './post';

/**
 * Captions pair with pictures by index, and the type doesn’t tie the two lengths: in the post with
 * four of each, index 2 joins 'bike' to “The tyre from 2011”, so reorder both together. Omitted
 * fields are undefined, as with `comments` on the spare key post, so readers must allow for that.
 * One post has '' as its text and consists of its three pictures. `\n\n` inside a text separates
 * paragraphs. Apostrophes are typographic because a straight one would end the single-quoted
 * string. `readonly` stops changes at compile time only; the array isn’t frozen.
 */
export const thisWeek: readonly PostDraft[] = [
  {
    by: 'samir',
    text: 'First ride up to Passo delle Creste today!! I stalled once at the top, in front of everybody, and an old man on a scooter clapped. Best day. #firstthousand',
    pictures: ['landscape', 'bike'],
    place: 'Passo delle Creste',
    comments: [
      ['bruna', 'In front of everybody is the correct place to do it. Proud of you.'],
      ['renzo', 'The old man was me and I was applauding the parking.'],
      ['noor', 'Was the last hairpin as bad as they say?'],
      ['samir', '@noor worse. then suddenly it was over'],
    ],
  },
  {
    by: 'ivo',
    text: 'Wind turns west tonight, 6 to 7 at the cape. If you ride the cliff road tomorrow do it before eight. #roadreport',
    place: 'Cala Tordina',
    comments: [
      ['liv', 'Thanks Ivo. More reliable than my app, as always.'],
      ['elif', 'There goes my plan. Other side of the island then.'],
    ],
  },
  {
    by: 'kwame',
    text: 'Anyone up for a short ride on Saturday afternoon? Two hours, coast and back. I’m at Caffè della Darsena from one.',
    comments: [
      ['sofia', 'I’m in!'],
      ['hugo', 'maybe. if the bike is in one piece by then'],
      ['stefan', 'Can’t this week, next time'],
    ],
  },
  {
    by: 'yara',
    text: 'blue hour #nightride #solvena',
    pictures: ['road', 'landscape'],
  },
  {
    by: 'elif',
    text: 'Twelve seconds of why I took the long way home.',
    video: true,
    place: 'Montefalce',
    comments: [
      ['renzo', 'Who is holding the camera?'],
      ['elif', 'My teeth.'],
    ],
  },
  {
    by: 'lena',
    text: 'Lovely ride today, thanks everybody! Two people came along for the first time, we had one flat, and @rosa explained to a grown man how to hold a petrol nozzle. Next one is in two weeks, with bakeries.',
    pictures: ['road', 'coffee', 'bike', 'landscape'],
    captions: ['Half past eight, all awake', 'First stop of three', 'The tyre from 2011', 'And home'],
    place: 'Caffè della Darsena',
    club: 'slow',
    comments: [
      ['greta', 'I have already cleared my schedule and my stomach'],
      ['rosa', 'He was holding it like a fish.'],
      ['maud', 'Who had the flat?'],
      ['pavel', 'I did. The tyre was from 2011, so I can’t complain. P.'],
    ],
  },
  {
    by: 'iris',
    text: 'New map on the table. It shows every road on the mainland coast, and one coffee ring that I’m calling a lake. Who is in for nine days in spring?',
    pictures: ['coffee', 'landscape'],
    club: 'table',
    comments: [
      ['lena', 'In. I’ll bring the ferry timetable and the cake.'],
      ['maud', 'In, if one of the nine days may be dry.'],
      ['greta', 'I read “nine cakes” and I’m in.'],
    ],
  },
  {
    by: 'tomas',
    text: 'Minutes of Sunday’s session: motion to take the left track carried by five votes. Left track turned out to be a stream. Session adjourned, boots emptied.',
    pictures: ['bike', 'landscape'],
    place: 'Jezerca',
    club: 'mud',
    comments: [
      ['petra', 'The stream voted against.'],
      ['carmen', 'I abstained on a dry rock.'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Measured it, because nobody believes me: front tyre 0.3 bar too low costs me 4 percent more fuel and the steering gets noticeably lazy above 70. Two minutes with a gauge. Check yours this week.',
    comments: [
      ['luka', 'what did the spreadsheet say about fun'],
      ['wojtek', 'Fun peaks at 2.3 bar.'],
      ['matteo', 'Free air and a proper gauge at the shop, side door, you don’t even need to talk to me.'],
    ],
  },
  {
    by: 'freya',
    text: 'Hilda turned over 138,000 km in a tunnel, so there is no photo of it. Then I needed a fuel station and the only open one was a farm with a hand pump and a very serious boy who wrote down every litre.\n\nWe are staying on the island a bit longer. The clutch wants attention and the people keep inviting me to things. #slowtravel',
    pictures: ['road'],
    ride: { title: 'The long way to buy a clutch cable', km: 142 },
    comments: [
      ['mei', 'The serious boy! He sold me two litres and an apple.'],
      ['mirko', 'Cable is here. Come whenever, I’m always here.'],
    ],
  },
  {
    by: 'aiko',
    text: 'lay-by no. 212 #laybysofsolvena',
    pictures: ['landscape'],
    place: 'Terrazza del Fiordo',
    comments: [['iris', 'You need to give me the list one day. For the map.']],
  },
  {
    by: 'luka',
    text: 'Careful on the road down to the harbour, diesel on the second roundabout. Long streak, right on the line you’d take. #roadreport',
    comments: [
      ['bashir', 'Thanks, passed it on to the road service.'],
      ['luka', 'They’ve put sand on it now, still take it easy'],
    ],
  },
  {
    by: 'finn',
    text: 'Is the road to Torre Brina open again? The sign still says closed, but I saw cars coming out.',
    comments: [['emre', 'Open since Monday. They forgot the sign.']],
  },
  {
    by: 'maud',
    text: 'Does anybody have waterproof gloves that are still waterproof after one season? Not asking for the brand that says it. Asking for the ones you own.',
    comments: [
      ['sanna', 'Rubber kitchen gloves over thin wool. I’m serious. Size up.'],
      ['zofia', 'Bring me yours, the seam at the thumb always goes first and I can reseal it.'],
      ['maud', '@zofia it IS the thumb'],
      ['bashir', 'Seconding kitchen gloves. Half the night shift does it.'],
      ['hugo', 'what colour though'],
    ],
  },
  {
    by: 'renzo',
    text: 'Sunday there is soup. Stove from nine, bring your bowl.',
    event: 'soup',
    comments: [
      ['luka', 'Same soup as last time?'],
      ['renzo', 'There is no “same soup”, Luka.'],
    ],
  },
  {
    by: 'hugo',
    text: 'new sprocket, two teeth more at the back. so much better out of corners #supermoto',
    pictures: ['workshop'],
    comments: [
      ['dario', 'Come to the kart track before you try that in town, please.'],
      ['katja', 'Your chain is next, by the way.'],
    ],
  },
  {
    by: 'tadej',
    text: 'Stopped on the old forest road and turned the engine off. So quiet up there. Stayed for half an hour.',
    pictures: ['landscape'],
    place: 'Jezerca',
    comments: [
      ['sanna', 'That’s the road with the spring on the left? I fill my bottle there.'],
      ['tadej', 'That one. Don’t tell too many people.'],
    ],
  },
  {
    by: 'noor',
    text: 'question for people with short legs: do you slide to one side at the lights or do you tiptoe on both? i feel like a ballerina with a 160 kg partner',
    comments: [
      ['katja', 'One foot flat, hips over. Rear brake with the other foot. You’ll never go back.'],
      ['giulia', 'one side!! and pick a spot without gravel BEFORE you stop'],
      ['bruna', 'What Katja says. We practise it on Saturday.'],
      ['noor', 'ok you are all the best'],
    ],
  },
  {
    by: 'julia',
    text: 'Good ride today. Nothing happened. 10 out of 10.',
    pictures: ['road', 'landscape'],
    ride: { title: 'Valley road and back', km: 71 },
    comments: [['tadej', 'The best kind.']],
  },
  {
    by: 'celine',
    text: 'New chain, new sprockets. Took me all afternoon and I’m very happy with it.',
    pictures: ['workshop'],
    comments: [
      ['oskar', 'Looks great! Which lube?'],
      ['matteo', 'Nice clean work.'],
    ],
  },
  {
    by: 'chiara',
    text: 'Bread was out at 5:10, so I was on the salt road at 5:25 and had it all to myself, apart from a heron. #saltroad',
    ride: { title: 'Before the bread gets cold', km: 38 },
    comments: [['liv', 'I heard you go past and went back to sleep, smiling.']],
  },
  {
    by: 'emre',
    text: 'Found a glove on the road between Montefalce and the river bridge. Left hand, black, small, with a button sewn on in red thread. Whose is it? I have it in the truck.',
    comments: [
      ['leila', 'That is MY glove, my sister sewed it. Emre I could kiss you'],
      ['emre', 'Not necessary. I pass your road tomorrow around four.'],
    ],
  },
  {
    by: 'teo',
    text: 'No. 4, day 212. The tank is back from the painter and it is the wrong green. I have looked at it for an hour and now I think it’s the right green and everything else is wrong. #projectno4',
    pictures: ['workshop', 'bike'],
    comments: [
      ['sofia', 'This is how people end up repainting the kitchen.'],
      ['anton', 'Looks great with oil on it, trust me'],
      ['zofia', 'I have a brown leather that would love this green. Come by.'],
    ],
  },
  {
    by: 'goran',
    text: 'For those who take the evening boat: it leaves 40 minutes later this week, they are repairing the ramp. Bikes still board first. In gear, please 🙏',
    place: 'Traghetto Porto Sabino',
    comments: [
      ['rory', 'You just saved me 40 minutes of staring at a ramp.'],
      ['finn', 'And side stand on the wooden bit, not on the plate!'],
    ],
  },
  {
    by: 'dario',
    text: 'Something to try on your next ride: in a corner, turn your head until your chin points at the exit. Most people only move their eyes.',
    comments: [
      ['kwame', 'I pointed my chin at a wall once. Ended at the wall. Can confirm it works'],
      ['julia', 'Tried it on the way home. My neck hurts and my corners are rounder, thank you?'],
    ],
  },
  {
    by: 'nikos',
    text: 'Grilled sardines, lemon, and bread that was still too hot to hold. 23 km from my door and I had never stopped there, because the sign is painted over. Ask for Vesna.',
    pictures: ['coffee', 'road'],
    place: 'Cala Tordina',
    comments: [
      ['greta', 'leaving now'],
      ['ivo', 'Those were my sardines.'],
      ['nikos', 'Then thank you, Ivo, they were perfect.'],
    ],
  },
  {
    by: 'marisol',
    text: 'Planning three days in the east next month. Any tips between Jezerca and Capolesto? Small roads preferred, and somewhere to sleep around halfway.',
    comments: [
      [
        'iris',
        'Go over Podgorina and take the upper road, not the one by the river. I’ll send you a track tonight.',
      ],
      ['vlad', 'There’s a simple pension in Podgorina, five rooms, good breakfast.'],
      ['marisol', 'Perfect, thank you both!'],
    ],
  },
  {
    by: 'stefan',
    text: 'Happy birthday @greta! 🎂',
    comments: [
      ['greta', 'Thank you!! Lunch is on me. One lunch.'],
      ['lena', 'Happy birthday!'],
      ['nikos', 'Auguri! Table’s ready whenever you are'],
    ],
  },
  {
    by: 'katja',
    text: 'Rode up, took a photo, rode down, and noticed that my phone was still on the wall at the top. So I did it all again. #hairpins',
    ride: { title: 'Sella del Corvo, twice', km: 74 },
    comments: [
      ['luka', 'How many hairpins is that?'],
      ['katja', '122. I counted, obviously.'],
      ['iris', 'Which wall? The one with the good view or the one with the goats'],
    ],
  },
  {
    by: 'giulia',
    text: 'The Brezza just got through its inspection with no remarks. NO REMARKS. The man said “pretty” and I’m not sure if he meant the scooter but I’ll take it for her. #scooterlife',
    pictures: ['road'],
    comments: [
      ['rosa', 'Brava! Now change the belt anyway.'],
      ['diego', 'At what mileage? Mine is at 24,000 and sounds like a sewing machine.'],
      ['rosa', 'Diego, come by, I have a tool for that.'],
    ],
  },
  {
    by: 'jonas',
    text: 'Scouted the first half of the reservoir track. It’s dry and fast. Two trees are down, and somebody has already sawn through one of them (thank you!). Didn’t make it to the second half before dark.',
    pictures: ['road', 'landscape'],
    club: 'gravel',
    comments: [
      ['petra', 'The kind person was me. You’re welcome. The saw lives in my backpack now'],
      ['tomas', 'I have told the forester we’re coming. He says good luck, which I didn’t like.'],
    ],
  },
  {
    by: 'sofia',
    text: 'A boy returned three books on engines today and asked if the loud bike outside belongs to “the lady with the glasses”. He has reserved the workshop manual for the whole term.',
    comments: [
      ['andrej', 'Which manual? If it’s the one with the blue cover, page 88 is wrong.'],
      ['sofia', 'Of course you know that.'],
    ],
  },
  {
    by: 'bashir',
    text: 'Quiet reminder from the ambulance: write your blood group and one phone number on a piece of paper inside your jacket. Phones are usually locked or broken when we need them.',
    comments: [
      ['lena', 'Done, and for the passenger jacket too.'],
      ['emre', 'I did not know mine. Asked my mother. She knew, and the exact hour I was born also.'],
      ['wojtek', 'Laminated.'],
    ],
  },
  {
    by: 'liv',
    text: '',
    pictures: ['landscape', 'road', 'bike'],
    place: 'Gipfelblick',
    comments: [
      ['aiko', 'second one!!! what time was this?'],
      ['liv', 'About ten minutes before I was late for work'],
    ],
  },
  {
    by: 'sanna',
    text: 'Cold but dry. 120 km and only two cars. #solvena',
    pictures: ['landscape'],
    ride: { title: 'Out before everybody else', km: 120 },
  },
  {
    by: 'nikos',
    text: 'After two weeks with the new suspension settings (2 clicks softer at the front, 4 at the back) I can finally ride over the cobbles without losing a filling. Took me three years to touch that screw. If yours is still how it left the factory, try it, you can always turn it back.',
    pictures: ['bike'],
    comments: [
      ['wojtek', 'Write down the clicks before you start. Everybody forgets.'],
      ['emre', 'Which screw'],
      ['nikos', 'The one you’ve never touched, Emre'],
    ],
  },
  {
    by: 'oskar',
    text: 'New tyres fitted, old ones had lasted 11,400 km with a lot of gravel. The shop asked if I wanted to keep the old pair. Who keeps the old pair??',
    comments: [
      ['teo', 'me'],
      ['anton', 'me'],
      ['petra', 'I planted tomatoes in mine'],
      ['oskar', 'I have learned something about this island'],
    ],
  },
  {
    by: 'amelie',
    text: 'Navigation said 40 minutes. It’s been three hours, I’ve met a man who makes bells, and I am further away than when I started. Très bien.',
    pictures: ['road'],
    place: 'Montefalce',
    comments: [
      ['iris', 'Send me the track, I want the bell man on the map.'],
      ['marisol', 'This is the only correct way to use navigation'],
    ],
  },
  {
    by: 'pavel',
    text: 'It was Margaret’s birthday. I gave her new oil and she gave me a ride to the sea. We are both satisfied.\nPavel',
    pictures: ['bike', 'landscape'],
    comments: [
      ['mirko', 'Happy birthday old girl. And to the motorcycle.'],
      [
        'lena',
        '@pavel please bring her to the next slow ride, I’ll make a cake in the shape of a carburettor',
      ],
      ['ravi', 'Same year as mine! Did you ever find a source for the primary gasket?'],
      ['pavel', 'I cut them from cereal boxes. P.'],
    ],
  },
  {
    by: 'yara',
    text: 'ring road at 1:40 a.m. last night, all green lights, like ALL of them ✨ who else can’t sleep these days #nightride',
    comments: [
      ['bashir', 'Me, but for money.'],
      ['andrej', 'Reception desk, page 214 of a gearbox manual.'],
      ['chiara', 'Getting up in an hour. You could bring me coffee 😇'],
    ],
  },
  {
    by: 'stefan',
    text: 'Met somebody in the car park whose bike was “completely dead”. It was a loose battery terminal. Always look there first, it takes a minute.',
    comments: [
      ['andrej', 'Not the earth cable? Are you feeling well?'],
      ['stefan', 'It was the terminal OF the earth cable.'],
    ],
  },
  {
    by: 'ravi',
    text: 'Heron 500, cylinder head back on. Compression is even on both sides now (it was 30 percent down on the left). Next job is the clutch, does anyone have the special nut for it, or a drawing?',
    pictures: ['workshop'],
    club: 'smoke',
    comments: [
      ['pavel', 'I have the nut. You can borrow it. P.'],
      ['andrej', 'Drawing is in the ’68 supplement, I’ll scan it.'],
      ['ravi', 'You two are the best.'],
    ],
  },
  {
    by: 'marisol',
    text: 'Back from four days in the mountains, 611 km. Slept at Zeltplatz Seeblick again. If you tell the owner that you’ll be late she leaves a lantern out for you. Warmly recommended! #solo #slowtravel',
    pictures: ['campsite', 'road', 'landscape', 'coffee'],
    place: 'Zeltplatz Seeblick',
    comments: [
      ['vlad', 'She also has the good axe.'],
      ['freya', 'How’s the road over the Felsjoch?'],
      ['marisol', 'Full of potholes and so pretty.'],
    ],
  },
  {
    by: 'matteo',
    text: 'Somebody left a note under the shop door that says “the rear one was great, the front one also”. No name. Thank you, whoever you are, it’s on the wall now.',
    pictures: ['workshop'],
    comments: [['chiara', 'wasn’t me but I agree with the front one']],
  },
  {
    by: 'giulia',
    text: 'is anybody going to the moonlight thing on friday? don’t want to arrive alone with my little headlight',
    event: 'moonlight',
    comments: [
      ['sofia', 'Pick me up at the library at eight?'],
      ['giulia', 'yesss'],
      ['yara', 'little headlights get to ride in front 💡'],
    ],
  },
  {
    by: 'elif',
    text: 'The beach looks like a shipwreck after last week. I counted nine tyres from the road alone. Come and help, bring gloves if you have them, I have forty bags.',
    event: 'beach',
    comments: [
      ['goran', 'Trailer is booked.'],
      ['chiara', 'I’ll bring what’s left from the shop, so expect rolls'],
    ],
  },
  {
    by: 'tomas',
    text: 'Bolt of the day: M6, rusted since 1984, came out after two nights in oil and one bad word in my grandfather’s dialect.',
    pictures: ['workshop'],
    comments: [
      ['mirko', 'Which word? Asking for a cylinder head.'],
      ['bence', 'Heat next time! And then the word.'],
    ],
  },
  {
    by: 'mei',
    text: 'Day 203. The officer at the port looked at my bike for a long time and then asked if I had eaten. I hadn’t, so he gave me half of his sandwich.\n\nNine days on Solvena so far and I keep postponing the ferry. #slowtravel',
    pictures: ['road', 'coffee'],
    place: 'Porto Sabino',
    comments: [
      ['aiko', 'Are you still in town?? I’ll show you the noodle place that isn’t on any app'],
      ['mei', 'YES. Today? Now?'],
      ['freya', 'I want to come as well'],
    ],
  },
  {
    by: 'bruna',
    text: 'Seventeen years of teaching and today a student apologised to the cone.',
    comments: [
      ['samir', 'it was very sudden. the cone came out of nowhere'],
      ['nadia', 'I was there, the cone is fine.'],
    ],
  },
  {
    by: 'luka',
    text: 'Selling: side panniers, 2 x 35 litres, one has a scratch. They fit most big nakeds with the usual rack. 140 or a good rear tyre, 180 width.',
    pictures: ['bike'],
    comments: [
      ['rory', 'Would they go on a Drossel T 1300?'],
      ['luka', 'With two brackets and some patience, yes'],
      ['rory', 'I have one of those things. Messaging you.'],
    ],
  },
  {
    by: 'diego',
    text: 'Domingo de curvas con los amigos.',
    pictures: ['road', 'bike', 'landscape'],
  },
  {
    by: 'nadia',
    text: 'Hello everyone! New on the island and new here. I ride a little electric thing called Pebble and I’m looking for roads that are not too steep and people who don’t mind waiting. Also, where does one buy a decent lamp? My flat has none.',
    pictures: ['bike'],
    comments: [
      ['ines', 'Welcome!! Another quiet one 💚 come to the harbour, six of us meet by the blue charger.'],
      ['lena', 'Welcome @nadia! Waiting is what we do best, see @club:slow'],
      ['rosa', 'I have a lamp for you. It is ugly but it works.'],
      ['nadia', 'I love it here already'],
    ],
  },
  {
    by: 'carmen',
    text: 'Nine kids on the rocks today! Thank you to everybody who lent us a bike or a helmet, they were fantastic.',
    pictures: ['landscape'],
    place: 'Felsau',
    comments: [
      ['tomas', 'The dinosaur helmet did its job.'],
      ['julia', 'My nephew has talked about nothing else since 😭'],
    ],
  },
  {
    by: 'rory',
    text: 'Panniers fit. Thanks @luka, good price and a free lecture about spring preload.',
    pictures: ['bike'],
    comments: [['luka', 'You needed it']],
  },
  {
    by: 'kofi',
    text: 'my bike idles at almost exactly a low g. so of course i tuned the bass to it',
    comments: [
      ['celine', 'Mine idles in a key that doesn’t exist'],
      ['mirko', 'A two-stroke is free jazz.'],
    ],
  },
  {
    by: 'sanna',
    text: 'Saw somebody ride up to Passo delle Creste in sneakers and shorts. Please don’t. I had a friend who did.',
    comments: [
      ['bashir', 'I would like this pinned somewhere.'],
      ['yara', 'ok ok buying boots'],
    ],
  },
  {
    by: 'greta',
    text: 'Dumplings at Gasthof Zum Wilden Rad: 9/10. Could hardly bend forward on the way back.',
    pictures: ['coffee'],
    place: 'Gasthof Zum Wilden Rad',
    comments: [
      ['nikos', 'What cost them the tenth point?'],
      ['greta', 'There were only six of them'],
    ],
  },
  {
    by: 'maud',
    text: 'Found my spare key!! After eight months, in the raincoat I never wear because it isn’t waterproof.',
  },
  {
    by: 'diego',
    text: '¿Alguien sabe si ya abrieron el tramo nuevo detrás del faro? Hoy repartí hasta la última casa y el asfalto parecía terminado, pero seguían los conos.',
    comments: [
      ['marisol', 'Ayer pasé yo. Abierto, pero con gravilla en la segunda curva, ojo.'],
      ['diego', 'Gracias, guapa. Mañana voy sin cartas.'],
    ],
  },
  {
    by: 'julia',
    text: 'For eleven years I sat on the back and never noticed the chapel on the left after the second tunnel. Now my husband sits on the back. He’s very quiet.',
    pictures: ['road', 'landscape'],
    comments: [
      ['hanne', 'Does he lean?'],
      ['julia', 'He leans like a wardrobe'],
      ['sofia', 'My favourite post this week.'],
    ],
  },
  {
    by: 'vlad',
    text: 'Rain from two until six. Tent dry. Soup. #onespoon',
    pictures: ['campsite'],
    place: 'Kamp Ob Jezeru',
    comments: [
      ['marisol', 'Poetry.'],
      ['oskar', 'did you bring the spoon'],
    ],
  },
  {
    by: 'zofia',
    text: 'Before and after, forty-year-old seat, new foam, old cover saved. The owner’s daughter learned to ride sitting on this one, so the little cigarette burn stays where it is. #handmade',
    pictures: ['workshop', 'bike'],
    comments: [
      ['teo', 'This is why I trust you with the brown leather'],
      ['ravi', 'Beautiful stitching. How long is your list at the moment?'],
      ['zofia', 'Three weeks, or one if you bring pierogi'],
    ],
  },
  {
    by: 'oskar',
    text: 'Sand in the bends above the quarry after the rain, both lanes. #roadreport',
    place: 'Jezerca',
    comments: [
      ['katja', 'Thanks!'],
      ['tomas', 'Saw it too, it’s deep on the inside of the left one.'],
    ],
  },
  {
    by: 'chiara',
    text: 'Is anybody driving a van to the mainland track at the end of the month? I’d share the costs, one bike and one small bag.',
    comments: [
      ['matteo', 'We’re going, there’s room for one more.'],
      ['chiara', 'Great, I’ll call you'],
    ],
  },
  {
    by: 'ines',
    text: 'Charging stop list updated. Two new sockets in Felsau (behind the town hall, ask at the counter) and one that has died at Stazione Castelmora Est. Link is with the group, or just ask me, I know it by heart by now.',
    club: 'quiet',
    comments: [
      [
        'stefan',
        'The dead one has a tripped breaker. I’m not allowed to open the box. I have asked to be allowed to open the box.',
      ],
      ['nadia', 'Used the town hall one today, the lady gave me a biscuit!'],
    ],
  },
  {
    by: 'rory',
    text: 'Three months in and I still slow down for every view. 96 km in three hours today.',
    ride: { title: 'Couldn’t get past the second lay-by', km: 96 },
    comments: [
      ['aiko', 'lay-by people unite'],
      ['greta', 'Speeder.'],
    ],
  },
  {
    by: 'celine',
    text: 'Premier tour sous la minute dix au karting ! Merci Dario pour les trois mots qui ont tout changé : « freine. plus. tard ».',
    pictures: ['bike'],
    place: 'Porto Sabino',
    comments: [
      ['dario', 'I also said “breathe”.'],
      ['kwame', 'He tells me the opposite'],
    ],
  },
  {
    by: 'leila',
    text: 'The goats were on the road again, all forty, and the big one with the bell stood in front of the bike until I turned the engine off. Then she let me pass. We have an agreement, it seems.',
    pictures: ['road'],
    place: 'Montefalce',
    comments: [
      ['hanne', 'Olaf respects her.'],
      ['lena', 'She did the same to the whole Sunday group last month. Twelve bikes, total silence.'],
    ],
  },
  {
    by: 'finn',
    text: 'Anybody near the harbour with a bearing puller, 20 to 30 mm? I have beer, or a fish.',
    comments: [
      ['ravi', 'Yes, until Friday, then I’m at sea. Gate 4, ask for the tall one.'],
      ['finn', 'Legend. Beer or fish?'],
      ['ravi', 'I work on a ship, Finn. Beer.'],
    ],
  },
  {
    by: 'greta',
    text: 'View from lunch.',
    pictures: ['landscape'],
    place: 'Santa Viola',
  },
  {
    by: 'andrej',
    text: 'Night shift finding: the regulator for the ’98 R 850 is the same part as in three tractors, and the tractor one costs a third. Part numbers in the comments so that somebody can search for it in ten years.',
    comments: [
      ['andrej', 'DR-4471-2 (motorcycle), 88.120.07 (tractor). Same plug, cable is 6 cm shorter.'],
      ['stefan', 'You are a public service.'],
      ['bashir', 'Mine died last month. I paid the motorcycle price. I need a moment.'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Test ride, Saetta 900, one hour. Engine: superb. Gearbox: short and exact. Riding position: I’m 1.93 and looked like a deckchair. Fuel: 6.1 l per 100. Gave the key back. Wonderful bike, just not for me.',
    comments: [
      ['matteo', 'You can ride mine. It’s already folded for tall people.'],
      ['luka', 'Get the Vipera, your knees will fit'],
      ['celine', 'Taller screen and a 20 mm higher seat. Works for my brother, he’s a tree.'],
    ],
  },
  {
    by: 'iris',
    text: 'Finished the map of all drinking fountains between the west coast and Sella del Corvo. 34 of them, with notes on the taste. The best one comes out of a stone lion.',
    pictures: ['landscape'],
    comments: [
      ['tadej', 'The lion. Yes.'],
      ['vlad', 'Would like a copy, for reasons of survival'],
      ['iris', 'Printing ten on Monday, they’ll be at Caffè della Darsena for whoever wants one'],
    ],
  },
  {
    by: 'petra',
    text: 'broken: clutch lever, mirror (who needs them), one fingernail. not broken: the mood',
    pictures: ['bike'],
    club: 'gravel',
    comments: [
      ['oskar', 'I have a spare lever in the garage, left or right?'],
      ['petra', 'guess which side the clutch is, oskar'],
    ],
  },
  {
    by: 'sofia',
    text: 'The library has a small motorcycle shelf now, 22 books, most of them donated by you. Thank you!',
    pictures: ['event'],
    place: 'Belvento',
    comments: [
      ['pavel', 'Please handle the red one with care. P.'],
      ['noor', 'just borrowed the one about basic maintenance'],
      ['mei', 'Do you take travel books? I have three that I’ve finished.'],
    ],
  },
  {
    by: 'rosa',
    text: 'I have learned how to post a picture. This is the sea.',
    pictures: ['landscape'],
    comments: [
      ['giulia', 'ROSA 😍'],
      ['lena', 'It’s a very good sea.'],
      ['diego', '¡Qué bonito, Rosa!'],
      ['rosa', 'Thank you. I will now learn how to turn it off.'],
    ],
  },
  {
    by: 'kwame',
    text: 'Physio says the wrist is fine again!! Back on the bike on Saturday.',
    comments: [
      ['celine', 'Welcome back! Bring cake anyway'],
      ['lena', 'Do the exercises. All of them. I can see you.'],
    ],
  },
  {
    by: 'anton',
    text: 'New record. Drip has lost only four drops since breakfast. I’m worried that it’s empty.',
    pictures: ['workshop'],
    club: 'smoke',
    comments: [
      ['mirko', 'It’s empty.'],
      ['anton', 'it was empty'],
    ],
  },
  {
    by: 'bence',
    text: 'Small meeting of blue smoke at the harbour, four bikes, one fire brigade (they only wanted to look, one of them has a Jiskra at home!!) #twostroke',
    pictures: ['bike', 'coffee'],
    place: 'Belvento',
    club: 'smoke',
    comments: [
      ['pavel', 'Which colour is his Jiskra? I may have sold it to his father. P.'],
      ['bence', 'Red with a white stripe!'],
      ['pavel', 'That is the one. It pulls to the left.'],
    ],
  },
  {
    by: 'ola',
    text: 'hi, moved to jezerca for work. any tips for a first weekend on the bike here?',
    comments: [
      [
        'sanna',
        'Forest road to the lake, then straight on until you’re hungry. Can show you on Saturday if you like',
      ],
      ['tomas', 'Welcome! What Sanna says. And say hello at the bike café, they know everyone.'],
      ['katja', 'Sella del Corvo, early. Ring the bell at the top, it’s tradition (I started it).'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Small update on the pass road: they have started repairing the guard rail at the upper bends. One lane, traffic lights, about four minutes. #roadreport',
    place: 'Passo delle Creste',
  },
  {
    by: 'lena',
    text: 'Small tip from the treatment room: if your lower back hurts after an hour, it’s often your feet. Toes on the pegs, not heels, and push the knees in a little.',
    comments: [
      ['emre', 'Does this work on a cruiser? My feet are in another postcode.'],
      ['lena', 'On a cruiser: stop every hour and walk. Doctor’s orders (I’m not a doctor).'],
      ['rory', 'Tried it, works. Witchcraft.'],
    ],
  },
  {
    by: 'ravi',
    text: 'Quick ride with the Heron before the cylinder head comes off. She’s losing compression on the left and I’m running out of excuses.',
    pictures: ['bike', 'landscape'],
    place: 'Gipfelblick',
    comments: [
      ['anton', 'need a hand with the head? i have time and no shame'],
      ['zofia', 'Bring the seat when it’s off the road anyway 🧵'],
    ],
  },
  {
    by: 'hanne',
    text: 'Olaf has discovered that if he leans out on the left, I drive more slowly. He’s now doing it on purpose whenever there’s a smell.',
    pictures: ['road'],
    club: 'third',
    comments: [
      ['rosa', 'He is a clever boy.'],
      ['finn', 'So he is the brake. Drossel thought of everything'],
      ['tadej', 'He also likes my honey stall. I’m sure that’s a coincidence.'],
    ],
  },
];
