import { type AgreementCopy, section } from '../agreementDocument';

/** From the time when Brumo had posts and clubs only. */
export const firstTerms: AgreementCopy = {
  title: 'Terms of Service',
  notice: '',
  sections: [
    {
      header: 'Welcome to Brumo',
      body: 'These terms are an agreement between you and the operator of Brumo. By opening an account you accept them.',
    },
    {
      subheader: 'Your account',
      body: 'An account belongs to one person. Give your real e-mail address, and keep your password to yourself.',
    },
    {
      subheader: 'Who can join',
      body: 'You can join when you are old enough to agree to terms like these where you live, or when your parents agree for you.',
    },
    {
      subheader: 'Leaving',
      body: 'You can delete your account whenever you like. What belongs to it is then removed from Brumo.',
    },
    {
      header: 'What You Share',
      subheader: 'Your content',
      body: 'What you post stays yours. You allow the operator of Brumo to store it and to show it to those you share it with.',
    },
    {
      subheader: 'Content of others',
      body: 'Post only what you may post. If something belongs to somebody else, ask them first.',
    },
    {
      subheader: 'Behaviour',
      body: 'Treat other riders with respect, and follow the community guidelines wherever you write.',
    },
    {
      subheader: 'Clubs',
      body: 'Clubs are run by riders. Those who run a club decide who belongs to it and what is posted there.',
    },
    {
      subheader: 'Removing content',
      body: 'We may remove what breaks these terms, and close the accounts of those who break them again and again.',
    },
    {
      header: 'Good to Know',
      body: 'Riding is dangerous. You alone decide where, when and how you ride, whatever others have written about a road.',
    },
    {
      subheader: 'Availability',
      body: 'We do our best to keep Brumo running, but we cannot promise that it always does.',
    },
    {
      subheader: 'Privacy',
      body: 'The privacy policy says what is kept about you and what for. It is part of these terms.',
    },
    {
      subheader: 'Links',
      body: 'Posts may lead to pages of others. We do not run those pages and do not answer for them.',
    },
    {
      subheader: 'Changes',
      body: 'We may change these terms. If a change matters to you, we tell you before it takes effect.',
    },
    {
      subheader: 'Questions',
      body: 'If something here is not clear to you, ask us through the help center of the application.',
    },
  ].map(section),
};
