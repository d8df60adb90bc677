import { type AgreementCopy, section } from '../agreementDocument';

const title = 'TERMS OF SERVICE';
const notice =
  'Please read these terms before you use Brumo. They say what you can expect of the operator of Brumo, and what is expected of you.';

const main = [
  {
    header: 'ABOUT THESE TERMS',
    subheader: 'The agreement',
    body: 'These terms are an agreement between you and the operator of Brumo, called "we" here. By opening an account or using the application you accept them.',
  },
  {
    subheader: 'Changes',
    body: 'We may change these terms, for example when Brumo learns something new. The date at the top says when that last happened, and important changes are announced in the application before they take effect.',
  },
  {
    subheader: 'What else holds',
    body: 'The privacy policy and the community guidelines belong to these terms. Where they say different things, these terms hold.',
  },
  {
    header: 'YOUR ACCOUNT',
    subheader: 'Who can join',
    body: 'You can open an account when you are old enough to enter into an agreement like this one where you live, or when a parent or guardian agrees for you.',
  },
  {
    subheader: 'Your details',
    body: 'Give an e-mail address at which we can reach you, and keep it up to date. An account belongs to one person and cannot be handed on.',
  },
  {
    subheader: 'Your password',
    body: 'Keep your password to yourself. What is done with your account counts as done by you, so tell us at once if somebody else is using it.',
  },
  {
    subheader: 'Leaving',
    body: 'You can delete your account in the settings at any time. We may close an account that breaks these terms, and say why unless there is a good reason not to.',
  },
  {
    header: 'WHAT BRUMO IS FOR',
    subheader: 'Riding together',
    body: 'Brumo helps motorcyclists to find each other, to plan and record rides, and to talk about them. It is no navigation device and no emergency service.',
  },
  {
    subheader: 'Personal use',
    body: 'You may use Brumo for yourself, and for your club or business where it offers that. You may not sell access to it, copy it, or read it out with machines.',
  },
  {
    subheader: 'Availability',
    body: 'We work to keep Brumo available. It may pause for maintenance or because something broke, and parts of it may change or end.',
  },
  {
    header: 'WHAT YOU SHARE',
    subheader: 'Your content stays yours',
    body: 'Posts, pictures, films, rides and messages that you add to Brumo belong to you. These terms take nothing of that away.',
  },
  {
    subheader: 'What you allow us',
    body: 'So that Brumo can work, you allow us to store your content, to fit it to different screens, and to show it to those with whom you share it. This ends when you delete it.',
  },
  {
    subheader: 'What you vouch for',
    body: 'You vouch for having the right to share what you share, and for the consent of people who can be recognised in it.',
  },
  {
    subheader: 'Copies',
    body: 'Keep a copy of what matters to you. We make backups to keep Brumo running, not to bring back single pictures or rides.',
  },
  {
    header: 'RULES OF THE ROAD',
    subheader: 'What we ask of you',
    body: 'The community guidelines describe how riders treat each other on Brumo. Beside them, you agree to the following:',
  },
  { body: '(a) You use Brumo only in ways that the law allows, on and off the road.' },
  { body: '(b) You do not try to get at data of others, or at parts of Brumo that are not open to you.' },
  { body: '(c) You do not disturb Brumo, with harmful programs or with more requests than a person makes.' },
  { body: '(d) You do not use Brumo to send advertising to riders who did not ask for it.' },
  {
    subheader: 'What we can do',
    body: 'We may remove content that breaks these rules, limit what an account can do, or close it. You can ask us to look at such a decision again.',
  },
  {
    header: 'EVENTS AND CLUBS',
    subheader: 'Organisers',
    body: 'Events and clubs are organised by riders, not by us. Organisers answer for their plans, for permits that they need, and for what they tell their guests.',
  },
  {
    subheader: 'Guests',
    body: 'Whoever joins an event does so at their own risk. Decide for yourself whether road, weather and pace suit you, and turn back when they do not.',
  },
  {
    subheader: 'Clubs',
    body: 'Those who run a club decide who belongs to it and what is posted there. When a club is archived, its posts can no longer be seen.',
  },
  {
    header: 'RIDES AND YOUR LOCATION',
    subheader: 'Safety first',
    body: 'Do not use your phone while you ride. Start the recording before you set off, put the phone away, and look at the result when you have stopped.',
  },
  {
    subheader: 'Recorded rides',
    body: 'Distances, speeds and heights are measured by your phone and can be wrong. They prove nothing, neither to you nor to others.',
  },
  {
    subheader: 'Maps',
    body: 'Maps and suggested roads may be out of date. Signs, closures and the state of the road come before everything that a map shows.',
  },
  {
    header: 'PRIVACY',
    body: 'The privacy policy says what we keep about you, what for, and what you can do about it. You find it in the settings.',
  },
  {
    header: 'SERVICES OF OTHERS',
    subheader: 'Links',
    body: 'Posts and profiles may lead to pages of others. We do not run those pages, and their own terms hold there.',
  },
  {
    subheader: 'Signing in through others',
    body: 'If you sign in with an account of another company, that company learns that you use Brumo, and its terms hold for that account.',
  },
  {
    header: 'NO PROMISES',
    subheader: 'As it is',
    body: 'Brumo is offered as it is. We do not promise that it is free of faults or that it suits a certain purpose, as far as the law lets us say so.',
  },
  {
    subheader: 'Advice of riders',
    body: 'What riders write about machines, repairs and roads is their own opinion. Ask a workshop before you rely on it.',
  },
  {
    header: 'LIABILITY',
    subheader: 'What we answer for',
    body: 'We answer for damage that we cause on purpose or through gross carelessness, and for everything else for which the law does not let us refuse to answer.',
  },
  {
    subheader: 'What we do not answer for',
    body: 'We do not answer for accidents on the road, for what riders do or agree with each other, or for content that got lost.',
  },
];

const messages = [
  {
    header: 'MESSAGES AND INVITATIONS',
    body: 'Riders can write to each other and bring friends to Brumo. That asks for some care on both sides:',
  },
  {
    subheader: 'Messages',
    body: 'Messages between riders are private. We look at them only when one of the two reports them, or when the law obliges us to.',
  },
  {
    subheader: 'Blocking',
    body: 'You can block a rider at any time. Neither of you then sees the posts of the other or can write to the other.',
  },
  {
    subheader: 'Notifications',
    body: 'Brumo tells you about what happens around you. You choose in the settings what you want to hear of.',
  },
  {
    subheader: 'Your contacts',
    body: 'If you look for friends in your address book, you vouch for being allowed to compare its entries with the riders on Brumo.',
  },
  {
    subheader: 'Invitations',
    body: 'Invite only people who are likely to be glad about it. The invitation names you as the one who sent it.',
  },
];

const closing = [
  {
    header: 'IN CLOSING',
    subheader: 'If a part does not hold',
    body: 'If one part of these terms turns out not to be valid, the others still hold, and what comes closest to it takes its place.',
  },
  {
    subheader: 'Getting in touch',
    body: 'Questions about these terms reach us through the help center of the application. We answer in the order in which they arrive.',
  },
];

export const terms: AgreementCopy = {
  title,
  notice,
  sections: [...main, ...messages, ...closing].map(section),
};

/** From the time before riders could write to each other. */
export const termsBeforeMessages: AgreementCopy = {
  title,
  notice,
  sections: [...main, ...closing].map(section),
};
