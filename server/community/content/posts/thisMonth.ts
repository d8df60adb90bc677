/*
 * Supplies the second of two typed lists of community posts as plain literals; nothing here
 * computes, loads or stores anything. Each entry is a self-contained draft: its author, its text,
 * and optional extras such as pictures, a place, a club or a recorded ride, with the replies
 * nested inside it. Links to riders, clubs and events are made by key, not by object, so the code
 * that reads the list has to resolve them. The import is type-only and vanishes when compiled, so
 * this module loads nothing at run time.
 */
import type { PostDraft } from './post';

export const thisMonth: readonly PostDraft[] = [
  {
    by: 'katja',
    text: 'Morning on Sella del Corvo with nobody but a lorry full of sheep. They all looked at me at the same time. #hairpins',
    pictures: ['road'],
    place: 'Sella del Corvo',
    ride: { title: 'Sheep audience', km: 88 },
  },
  {
    by: 'maud',
    text: '44 km of commuting, 22 of them sideways. Who else was out in that wind?',
    comments: [
      ['diego', 'With 40 kilos of letters as ballast, it was fine.'],
      ['liv', 'Lovely on the water!'],
      ['maud', 'Of course it was, Liv.'],
    ],
  },
  {
    by: 'bruna',
    text: 'The next slow-speed morning is on, same car park as always.',
    event: 'carpark',
    club: 'first',
    comments: [['noor', 'see you there!']],
  },
  {
    by: 'bashir',
    text: 'Thank you to the eight of you who stopped at the accident by the bridge last night, and most of all to the one who stood 100 metres before the bend with a light. The rider has a broken collarbone and will be fine.',
    comments: [
      ['emre', 'It was my work lamp. Get well soon to him.'],
      ['lena', 'Send him over when the collarbone is ready for exercises.'],
      ['wojtek', 'Everybody: reflective vest under the seat. It weighs 90 grams.'],
    ],
  },
  {
    by: 'mei',
    text: 'Came off the ferry without a plan. A man in an orange jacket sent me to a campsite and said “tell her Goran sent you”. It worked!',
    pictures: ['campsite'],
    place: 'Porto Sabino',
    comments: [
      ['goran', '👋'],
      ['marisol', 'Works every time. He should have cards printed.'],
    ],
  },
  {
    by: 'giulia',
    text: 'Looking for a top box for a Brezza 125, colour doesn’t matter, must fit one rolled drawing A1 (bent is OK) or one cat carrier.',
    comments: [
      ['diego', 'There is one on my balcony. Come and look.'],
      ['rosa', 'Cat first, drawing second.'],
    ],
  },
  {
    by: 'ravi',
    text: 'Home after six weeks, and straight out on the Heron.',
    pictures: ['bike'],
  },
  {
    by: 'iris',
    text: 'Paper or phone? I draw maps, so I’m biased, but I’d like to know what you take along.',
    comments: [
      ['amelie', 'Both, and I’m lost anyway'],
      ['marisol', 'Paper to plan, phone for the last street.'],
      ['rory', 'My wife. She’s at home, but she watches the dot.'],
    ],
  },
  {
    by: 'nikos',
    text: 'Tank bag picnic for two, no fridge needed: hard cheese, olives, a lemon, tin of beans, half an onion, good oil in a cough syrup bottle. Fork optional.',
    pictures: ['landscape', 'coffee'],
    comments: [
      ['vlad', 'Spoon.'],
      ['lena', 'The cough syrup bottle idea has changed my life'],
      ['greta', 'Where’s the other half of the onion'],
    ],
  },
  {
    by: 'stefan',
    text: 'If your indicators blink twice as fast, a bulb is gone.',
    comments: [['yara', 'oh THAT’s why']],
  },
  {
    by: 'pavel',
    text: 'Today I overtook a cyclist. He was drinking from his bottle at the time, but still.\nPavel',
    comments: [
      ['rosa', 'I saw it. It was close.'],
      ['lena', 'Put it in the club newsletter'],
    ],
  },
  {
    by: 'elif',
    text: 'Three dolphins off the cape at about 8:15, on the left if you’re coming from Cala Tordina. I had to stop and tell the first fisherman I saw.',
    pictures: ['landscape'],
    place: 'Cala Tordina',
    comments: [['ivo', 'That was me. You were very loud.']],
  },
  {
    by: 'marisol',
    text: 'Small thing I carry: a clothes peg. Holds the map, the tent door, a wet glove on the brake cable, the soup packet. Two grams. #onespoon',
    club: 'tents',
    comments: [
      ['freya', 'Mine holds my visor open. Since Portugal.'],
      ['vlad', 'Adding. 9.402 kg.'],
    ],
  },
  {
    by: 'kwame',
    text: 'Track day photos came back. In nine of ten I look terrified and in the tenth the bike is alone.',
    pictures: ['bike'],
    comments: [
      ['celine', 'Number ten is art.'],
      ['aiko', 'Your face in number four is my new wallpaper'],
    ],
  },
  {
    by: 'sofia',
    text: 'Rolled through the villages with the clutch in. The exhaust really is too loud for a librarian.',
    ride: { title: 'On tiptoe through three villages', km: 64, hideSpeeds: true },
    comments: [['tadej', 'The bees say thank you.']],
  },
  {
    by: 'matteo',
    text: 'The apprentice fitted his first pair of tyres all by himself today. Everything perfect, down to the valve caps.',
    pictures: ['workshop'],
    comments: [
      ['bruna', 'So proud! What’s his name?'],
      ['matteo', 'Elio. He says hello.'],
    ],
  },
  {
    by: 'oskar',
    text: 'Anyone else get phantom heated grips? I sold the bike that had them two years ago and my thumb still looks for the button.',
    comments: [['maud', 'I press the horn instead. Every morning.']],
  },
  {
    by: 'lena',
    text: 'Thank you for a lovely castle ride! 11 bikes came, and we didn’t manage to finish the cake. @samir rode in a group for the first time and did really well.',
    pictures: ['landscape', 'event', 'coffee'],
    place: 'Rocca dei Corvi',
    club: 'slow',
    comments: [
      ['samir', 'I was so nervous I’d packed a sandwich for emotional support'],
      ['iris', 'Track is saved as “Cake 3” if anybody wants it.'],
      ['pavel', 'The lemon cake was remarkable. P.'],
    ],
  },
  {
    by: 'chiara',
    text: 'Coffee at the fishing dock after the night shift.',
    pictures: ['coffee', 'landscape'],
    place: 'Porto Sabino',
    club: 'salt',
    comments: [['ivo', 'You still owe me a roll.']],
  },
  {
    by: 'tomas',
    text: 'Grandad runs again. Thank you to everybody who helped at the open garage, and especially to @mirko for the seals. #twostroke #oldbikes',
    pictures: ['bike', 'workshop'],
    place: 'Officina Valvola',
    club: 'smoke',
    comments: [
      ['mirko', 'You did most of it yourself.'],
      ['bence', 'That first blue cloud!! I have it on video!'],
    ],
  },
  {
    by: 'celine',
    text: 'Wet practice tonight. Everybody was slow and everybody learned something.',
    pictures: ['bike', 'event'],
    club: 'apex',
    comments: [
      ['dario', 'Proud of all of you.'],
      ['kwame', 'I crashed at walking speed. Cake is booked.'],
      ['hugo', 'standing water is just a long brake marker'],
    ],
  },
  {
    by: 'jonas',
    text: 'The rope worked. All six of us got across this time, and only @tomas lost a boot.',
    pictures: ['landscape', 'road', 'bike'],
    club: 'gravel',
    comments: [
      ['tomas', 'If anyone fishes a left size 43 out of the lake, I have the other one.'],
      ['sanna', 'Jure says he has caught it.'],
      ['tomas', 'You’re joking'],
      ['sanna', 'He waved with it.'],
    ],
  },
  {
    by: 'petra',
    text: 'taught my neighbour’s kid to kick-start the little one. her mother brought me jam. i think i’ve been hired',
    comments: [
      ['carmen', 'Send her up to the rocks, I’ll pay in jam as well'],
      ['bence', 'What kind of jam?'],
    ],
  },
  {
    by: 'emre',
    text: 'Road works on the main road after the second roundabout. One lane and a very long red light.',
    comments: [
      ['rory', 'Nine minutes yesterday. I know every stone there.'],
      ['diego', 'Go round by the cemetery, it’s faster and the people are calm.'],
    ],
  },
  {
    by: 'ines',
    text: 'First breakfast with Quiet Company this morning! @goran came along on the Mesa and switched the engine off 200 metres before, which was very kind. #electric',
    pictures: ['coffee', 'bike'],
    club: 'quiet',
    comments: [
      ['goran', 'I rolled. It’s a heavy bike, it rolls well.'],
      ['stefan', 'I’ll bring a proper extension cord next time.'],
    ],
  },
  {
    by: 'freya',
    text: 'What I miss most on the road is a washing line. Didn’t expect that.',
    pictures: ['campsite'],
    comments: [
      ['marisol', 'I have a peg for you.'],
      ['mei', 'For me it’s the freezer. Just having one.'],
    ],
  },
  {
    by: 'renzo',
    text: 'Frost on the north side this morning until nine. The south side is dry. Coffee on both. #roadreport',
    place: 'Passo delle Creste',
    pictures: ['road'],
    comments: [
      ['katja', 'Thank you, I was about to leave.'],
      ['wojtek', 'Road surface temperature?'],
      ['renzo', 'I put my hand on it. Cold.'],
    ],
  },
  {
    by: 'hugo',
    text: 'asked the supermarket if we can use the car park when it’s closed. the manager used to race. we can use the car park',
    comments: [
      ['dario', 'What’s his name? I probably lost to him.'],
      ['yara', 'HUGO YOU HERO'],
    ],
  },
  {
    by: 'lena',
    text: '',
    pictures: ['road', 'landscape'],
    ride: { title: 'After work, because it stayed light', km: 41 },
    comments: [
      ['iris', 'The lighthouse road! How’s the gravel?'],
      ['lena', 'Still flat, still 300 metres.'],
    ],
  },
  {
    by: 'tadej',
    text: 'New honey is in. I leave jars in the box at the gate, the price is on the lid. If you don’t have change, pay next time.',
    pictures: ['landscape'],
    place: 'Jezerca',
    comments: [
      ['hanne', 'Olaf has paid with a stick.'],
      ['lena', 'Taking three on the pharmacy run, one’s for Mrs. Oblak'],
    ],
  },
  {
    by: 'anton',
    text: 'Swap: one kick-starter, slightly bent, for one kick-starter, slightly bent the other way.',
    club: 'smoke',
    comments: [
      ['teo', 'genius'],
      ['andrej', 'Page 44 says you can straighten it cold.'],
      ['anton', 'page 44 hasn’t met my kick-starter'],
    ],
  },
  {
    by: 'noor',
    text: 'my mother came to watch me ride round the block. she had a plate of food with her for afterwards',
    comments: [
      ['bruna', 'Best support team.'],
      ['nikos', 'What was on the plate?'],
      ['noor', 'everything'],
    ],
  },
  {
    by: 'wojtek',
    text: 'Chain tension, the way nobody tells you: check it at three places of the wheel, not one. Chains stretch unevenly. Set it at the tightest spot.',
    pictures: ['workshop'],
    comments: [
      ['oskar', 'I felt a warm glow reading this'],
      ['samir', 'there are THREE places?'],
    ],
  },
  {
    by: 'rosa',
    text: 'My grandson asked if I could do a wheelie. I told him I already did, in 1977, by accident, in front of the church.',
    comments: [
      ['yara', 'rosa teach me'],
      ['pavel', 'I was there. P.'],
      ['rosa', 'Pavel you were not there.'],
      ['pavel', 'I heard it. P.'],
    ],
  },
  {
    by: 'sanna',
    text: 'Fog up to 600 metres, then out into the sun. Like coming up from a swim. #solvena',
    pictures: ['landscape', 'landscape'],
    place: 'Gipfelblick',
    ride: { title: 'Above it', km: 92 },
    comments: [
      ['aiko', 'I slept through this?!'],
      ['jonas', 'Beautiful. Was the gate open?'],
      ['sanna', 'Opened it, closed it, thought of you.'],
    ],
  },
  {
    by: 'vlad',
    text: 'Found a good flat place for the tent, with two bags of rubbish next to it. Took them home.',
    pictures: ['campsite'],
    club: 'tents',
    comments: [
      ['elif', 'Thank you.'],
      ['leila', 'If you come past our house you can leave them with us, we have a bin for it.'],
    ],
  },
  {
    by: 'kofi',
    text: 'four people, four bikes, one song. recorded the engines on the old bridge at night and made a beat out of it. bence is the hi-hat',
    comments: [
      ['bence', 'I’ve waited my whole life to be a hi-hat!!'],
      ['sofia', 'When can we hear it?'],
      ['kofi', 'film night'],
    ],
  },
  {
    by: 'finn',
    text: 'Anybody want to buy a boat? Asking because I want another motorcycle.',
    comments: [
      ['ivo', 'What’s wrong with the boat?'],
      ['finn', 'It’s not a motorcycle'],
    ],
  },
  {
    by: 'dario',
    text: 'Somebody asked how to get faster. Ride with somebody who’s a little bit faster than you, and who doesn’t care. That’s all I’ve got after twenty years.',
    comments: [
      ['luka', 'That’s why I ride with Katja. She’s not faster, but she doesn’t care.'],
      ['katja', 'I’m right behind you, Luka. Always.'],
    ],
  },
  {
    by: 'diego',
    text: 'Hoy, 90 km de cartas y 40 de curvas. La moto amarilla para el trabajo, la otra para acordarme de por qué.',
    pictures: ['bike'],
    comments: [
      ['marisol', '❤️'],
      ['amelie', 'J’ai tout compris, je crois. Beau.'],
    ],
  },
  {
    by: 'tomas',
    text: 'Somebody has painted a tiny arrow on the rock at the fork where we always go wrong. I went wrong anyway.',
    pictures: ['road'],
    place: 'Jezerca',
    ride: { title: 'Wrong at the fork', km: 53 },
    comments: [
      ['iris', 'It was me. The arrow points to the fountain, not to the track.'],
      ['tomas', 'That explains the fountain.'],
    ],
  },
  {
    by: 'julia',
    text: 'We swapped: I ride out, he rides back. It’s much colder on the back than he ever believed, so he’s getting a better jacket.',
    pictures: ['landscape'],
    comments: [['zofia', 'Bring his measurements, I have one with a good collar.']],
  },
  {
    by: 'liv',
    text: 'Does anyone have experience with a lower seat on the Nibbio 800? I can reach the ground, but only one foot at a time and not in a dignified way.',
    comments: [
      ['chiara', 'Mine has the low one, minus 25 mm, come and sit on it.'],
      ['zofia', 'I can take out up to 30, and put it back when you’ve grown.'],
      ['liv', 'Zofia, I’m 41'],
    ],
  },
  {
    by: 'luka',
    text: 'Came up behind a tractor with 14 cars behind it. He pulled over, all 14 went past, then he nodded at me as if we had planned it.',
    pictures: ['road'],
    club: 'hairpins',
    comments: [['wojtek', 'He saw you waiting at a proper distance. It gets noticed.']],
  },
  {
    by: 'andrej',
    text: 'Giving away: carburettor parts, three shoe boxes, unsorted. Condition: you have to tell me what you made of them.',
    pictures: ['workshop'],
    comments: [
      ['teo', 'coming with a trolley'],
      ['mirko', 'Teo, you have eleven boxes.'],
      ['teo', 'fourteen'],
    ],
  },
  {
    by: 'aiko',
    text: 'asked 12 riders for their “before coffee” face. more on friday #faceofsolvena',
    pictures: ['portrait', 'portrait', 'portrait'],
    comments: [
      ['greta', 'Oh dear, number two is me.'],
      ['kofi', 'you said it wasn’t on'],
    ],
  },
  {
    by: 'carmen',
    text: 'Broke the clutch lever at the very top and had to ride down without it. It works, but carry a spare.',
    pictures: ['landscape', 'bike'],
    place: 'Felsau',
    comments: [
      ['petra', 'or two'],
      ['bashir', 'Please don’t make this a competition.'],
    ],
  },
  {
    by: 'bashir',
    text: 'New on the run list: Mr. Hadri in the house above the quarry. He can’t hear the bell, so wave at the window. He’ll be at the window.',
    club: 'pharmacy',
    comments: [
      ['stefan', 'Mine. The dog knows me.'],
      ['maud', 'Took him his drops today. He’s built a ship out of matches and wanted me to guess how many.'],
      ['diego', 'How many?'],
      ['maud', '4,210.'],
    ],
  },
  {
    by: 'elif',
    text: 'Small question with a long answer: how do you get sand out of a switch block?',
    comments: [
      ['stefan', 'Compressed air, contact spray, patience, more air.'],
      ['ivo', 'You live with it.'],
    ],
  },
  {
    by: 'yara',
    text: 'first time on the salt road in daylight. there are BIRDS??',
    pictures: ['landscape'],
    club: 'salt',
    comments: [
      ['chiara', 'Wait until you hear about breakfast.'],
      ['liv', 'Flamingos from next week, by the way.'],
      ['yara', 'you are making this up'],
    ],
  },
  {
    by: 'leila',
    text: 'My father has decided that he likes motorcycles after all, since one of you stopped and helped him push the pick-up out of the ditch. Who was it? He wants to give you saffron and, as far as I understood, a goat.',
    comments: [
      ['emre', 'It was nothing.'],
      ['leila', 'Emre!! Again!'],
      ['emre', 'I have no place for a goat'],
    ],
  },
  {
    by: 'samir',
    text: 'update: i have found neutral on the first try. i was not trying to find neutral',
    comments: [
      ['noor', 'same same same'],
      ['bruna', 'It’s shy. It comes when you’re not looking.'],
    ],
  },
  {
    by: 'goran',
    text: 'Calm crossing with 31 bikes today. Somebody left a scarf on the car deck, orange with white dots. It’s at the counter.',
    pictures: ['landscape'],
    place: 'Traghetto Porto Sabino',
    comments: [['freya', 'It was my good scarf, thank you 🧡']],
  },
  {
    by: 'greta',
    text: 'Rode half an hour for a soup and fell asleep in the sun afterwards. Had another soup.',
    pictures: ['coffee', 'landscape'],
    place: 'Gasthof Zum Wilden Rad',
    ride: { title: 'Two soups', km: 46 },
    comments: [
      ['lena', 'This is the life advice I need.'],
      ['nikos', 'Which soup? Both of them, please.'],
    ],
  },
];
