/*
 * Holds the wording of the privacy policy as data, without version or date: privacy.ts adds those.
 * Each entry names only the headings it has, and section fills in the rest once, when the module
 * loads. AgreementsComponent later prints the title, the date and the notice, then the sections in
 * the order given here, each as header, subheader and body.
 */
import { type AgreementCopy, section } from '../agreementDocument';

/**
 * The last section promises riders that the date at the top changes with the policy, so new
 * wording needs a new date in privacy.ts as well. Only the eighth entry has a header: "Your
 * Choices" opens a group that runs on to the end, 7 of the 14 sections, as no later entry starts
 * another. Moving that entry would move the start of the group. The test expects 14 sections, 1
 * header and 14 subheaders, so adding or removing an entry changes its numbers too. A body is the
 * one field that section requires.
 */
export const privacyPolicy: AgreementCopy = {
  title: 'Privacy Policy',
  notice:
    'Brumo works with what riders tell it. This page says what the operator of Brumo keeps about you, what for, and what you can do about it.',
  sections: [
    {
      subheader: 'Who this is about',
      body: 'This policy covers everybody who has an account with Brumo or visits its pages. Riders who are mentioned by others are covered too.',
    },
    {
      subheader: 'What you tell us',
      body: 'We keep what you enter: your name and e-mail address, your profile and garage, your posts, comments, messages, clubs and events, and the pictures and videos that you add.',
    },
    {
      subheader: 'What your phone tells us',
      body: 'Your phone tells us its model, its system and the version of Brumo on it, so that we can find out why something does not work. Whether it names an advertising number is a matter of its settings.',
    },
    {
      subheader: 'Where you are',
      body: 'Brumo asks before it uses your position. While you record a ride it follows you also when another application is in front or the screen is off, and it stops when you pause or finish the ride.',
    },
    {
      subheader: 'Your address book',
      body: 'If you look for friends among your contacts, their names, numbers and addresses are sent to us to be compared with those of riders. We write to none of them, and you can use Brumo without this.',
    },
    {
      subheader: 'What it is used for',
      body: 'We use all of this to show you riders, roads and events that suit you, to deliver what you send, to keep Brumo safe, and to learn which of its parts are used.',
    },
    {
      subheader: 'Who else sees it',
      body: 'Other riders see your profile and what you share with them. Private rides are seen by you alone. Companies that store data or send messages for us may use it for that task only.',
    },
    {
      header: 'Your Choices',
      subheader: 'What you can change yourself',
      body: 'You can change your profile at any time, choose who sees a post, hide your speeds, make a ride private, and switch off every kind of notification in the settings.',
    },
    {
      subheader: 'A copy of your data',
      body: 'You can ask us for a copy of what we keep about you. We send it to the e-mail address of your account within a month.',
    },
    {
      subheader: 'Leaving',
      body: 'You can delete your account in the settings. Your profile, posts, rides and garage are then removed; copies of messages stay with those who received them.',
    },
    {
      subheader: 'How long we keep it',
      body: 'We keep your data for as long as you have an account. Backups are overwritten after a while, and records that we have to keep are kept only for that reason.',
    },
    {
      subheader: 'How it is protected',
      body: 'What travels between your phone and us is encrypted, and passwords are stored in a form that nobody can read. No protection is perfect: tell us if something looks wrong.',
    },
    {
      subheader: 'Young riders',
      body: 'Brumo is not meant for children. If we learn that a child has an account, we close it and remove what belongs to it.',
    },
    {
      subheader: 'Changes and questions',
      body: 'If this policy changes, the date at its top changes too, and we tell you in the application when the change matters. Questions reach us through the help center.',
    },
  ].map(section),
};
