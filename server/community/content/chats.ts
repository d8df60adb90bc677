/*
 * Holds the private conversations between pairs of riders, written as short scripts. Each script
 * has one age, that of its last message, and its lines run from the oldest to the newest, so new
 * lines belong at the end. Who wrote a line is marked by its first character, relative to the
 * order of the two riders. The unread count also depends on that order, since it concerns the
 * first rider only.
 */
import type { RiderKey } from './riders';

/**
 * In the first chat, `ago: 0.4` means that the last message is 24 minutes old, and `unread: 2`
 * covers "OH." and the line after it. Unread lines are counted from the end and should all start
 * with "<", because nobody has unread messages of their own. Keep this in mind when adding a reply
 * with ">" to a chat that has unread lines.
 */
interface ChatDraft {
  /**
   * The order matters: swapping the two riders turns every "<" and ">" around and passes the
   * unread messages to the other one. A pair is listed once, so the chat of `lena` and `tomas`
   * stands among hers and is not repeated among his.
   */
  readonly between: readonly [RiderKey, RiderKey];
  /** Hours since the last message. */
  readonly ago: number;
  /** How many of the last messages the first rider has not seen. */
  readonly unread?: number;
  /** "<" was written by the second rider, ">" by the first. */
  readonly messages: readonly `${'<' | '>'} ${string}`[];
}

/**
 * The type demands a marker and a space before the text, so the words of a message start at its
 * third character.
 */
export const chats: readonly ChatDraft[] = [
  {
    between: ['lena', 'samir'],
    ago: 0.4,
    unread: 2,
    messages: [
      '< Hi Lena, sorry to bother you, is it normal that the clutch bites so late?',
      '> Not a bother! How much free play do you have at the lever?',
      '< How do I see that',
      '> Pull gently until you feel it do something. Should be about the thickness of a coin.',
      '< It’s more like the thickness of a wallet',
      '> Ha, then that’s it. There is a little wheel at the lever. Two turns out, try again.',
      '< OH.',
      '< It’s a different motorcycle. Thank you!!',
    ],
  },
  {
    between: ['lena', 'tomas'],
    ago: 3,
    unread: 1,
    messages: [
      '> Did the rope survive?',
      '< The rope yes. My left boot is still in the river.',
      '> As a community manager you should post about that.',
      '< As a community manager I have my dignity. Are you coming to the dotted line thing?',
      '> If Jonas promises that it is not like last time.',
      '< He promised it will be “funny”. So bring a towel.',
    ],
  },
  {
    between: ['lena', 'bashir'],
    ago: 9,
    messages: [
      '< Can you take the two bags for the upper village this week? Diego has a cold.',
      '> Sure. Is Mrs. Oblak still giving out plum brandy?',
      '< Tea, officially.',
      '> Then I’ll take the tea officially. Wednesday, half past five?',
      '< Perfect. You are a star.',
    ],
  },
  {
    between: ['lena', 'iris'],
    ago: 26,
    messages: [
      '< New draft of the bakery route. I moved number three so we get the lighthouse road.',
      '> I love it. Does the gravel bit still exist?',
      '< 300 metres, flat, Rosa did it on the scooter yesterday to check.',
      '> Of course she did.',
      '< She says you ride like a librarian. I think it was a compliment.',
    ],
  },
  {
    between: ['lena', 'mirko'],
    ago: 50,
    messages: [
      '> Aunt Vera makes a noise like a spoon in a bin.',
      '< When?',
      '> Between second gear and regret.',
      '< Bring her on Saturday. Don’t touch anything. Did you touch something?',
      '> …',
      '< Lena.',
      '> Only the one screw.',
    ],
  },
  {
    between: ['lena', 'nadia'],
    ago: 71,
    messages: [
      '< Hello! Bruna said you are the person to ask about the Sunday rides?',
      '> Hello and welcome to the island! Yes, that’s me. What do you ride?',
      '< A small electric one. I’m a bit scared of being in the way.',
      '> Nobody is in the way, the whole point is that we’re slow. Come along for the first bakery and turn round whenever you like.',
      '< That sounds really nice. Thank you!',
    ],
  },
  {
    between: ['tomas', 'jonas'],
    ago: 1.2,
    unread: 1,
    messages: [
      '< The forester says we may use the upper track until the end of the month if we close the gate.',
      '> Both gates?',
      '< There are two gates?',
      '> Jonas.',
      '< I will close both gates.',
    ],
  },
  {
    between: ['tomas', 'petra'],
    ago: 7,
    messages: [
      '> Do you still have that rear tyre, the one that was “almost new”?',
      '< It was almost new when we started this conversation in spring.',
      '> So no.',
      '< You can have it as a swing.',
    ],
  },
  {
    between: ['tomas', 'carmen'],
    ago: 30,
    messages: [
      '< We are nine kids for the rocks day now. Could you bring your small bike?',
      '> Yes, and two helmets. One has a dinosaur on it.',
      '< There will be a fight about the dinosaur.',
      '> I know. I’ve seen you look at it.',
    ],
  },
  {
    between: ['tomas', 'rory'],
    ago: 52,
    messages: [
      '< Hi, I reported a post by mistake, thumb too big, glove too thick. Can you take it back?',
      '> Already done, no harm. It was a picture of soup.',
      '< It was very good soup, too.',
    ],
  },
];
