/*
 * Builds the community guidelines from two plain lists of paragraphs. The introduction comes
 * first, then the rules, each with a letter in front, and every paragraph becomes a section of its
 * own.
 */
import { type AgreementCopy, section } from '../agreementDocument';

/**
 * These stay without letters. The last one ends in a colon and leads into the rules, so it has to
 * remain last.
 */
const intro = [
  'Brumo is a place for everybody who rides, whatever they ride and however far. These guidelines keep it a place where people like to be.',
  'They hold for profiles, posts, comments, messages, clubs and events. Whoever breaks them may lose what they have posted, and in bad cases their account. On Brumo:',
];

/**
 * The position decides the letter: a rule inserted in the middle moves all later ones on by one.
 */
const rules = [
  'Be kind. Talk to others as you would at a fuel stop, with the helmet off.',
  'Attack nobody for where they come from, what they believe, whom they love or what they look like.',
  'Threaten nobody, follow nobody around, and leave people alone who ask you to.',
  'Post nothing that shows or praises cruelty to people or animals.',
  'Keep nudity and sexual content out of your posts, pictures and messages.',
  'Do not show off dangerous riding on public roads, and talk nobody into it.',
  'Never post, read or film while you ride. The road comes first, the story can wait.',
  'Share only pictures, films and texts that are yours, or that you may share.',
  'Ask before you show other people, their homes or their number plates.',
  'Keep addresses, phone numbers and other private details of people out of Brumo.',
  'Be who you are: do not pretend to be another rider, a club or a company.',
  'Sell nothing that is stolen, forbidden or unsafe, and describe honestly what you offer.',
  'Do not flood others with advertising, chain letters or the same post again and again.',
  'Spread no false alarms about accidents, road closures or missing riders.',
  'If you organise an event, plan a road that every guest can manage, and wait for the last one.',
  'If you lead a club, treat its members fairly and explain to those you turn away why you did.',
  'Report what breaks these guidelines. Reports are read by people, and nobody learns who sent one.',
];

/**
 * Rule 0 becomes "(a) Be kind…" and rule 16 "(q) Report what…". The string holds 17 letters for 17
 * rules, so another rule needs another letter. The expected count of 19 sections in the test
 * changes with it.
 */
export const communityGuidelines: AgreementCopy = {
  title: 'Community Guidelines',
  notice: '',
  sections: [...intro, ...rules.map((rule, index) => `(${'abcdefghijklmnopq'[index]}) ${rule}`)].map((body) =>
    section({ body }),
  ),
};
