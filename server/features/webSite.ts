/*
 * Answers GET requests for four fixed pages: terms, guidelines, questions and known issues. Each
 * key names the method, host and path, and its handler gives a title and a piece of HTML to one
 * shared helper, which wraps them in a complete page. The handlers read neither the request nor
 * any state, so a page is the same for everybody. This also means that any `:folder` of the help
 * desk leads to the same text.
 */
import type { Feature } from '../core/feature';
import { HttpResponse } from '../core/http';

/** The pages of Brumo's web site and help desk to which the application links. */
export const webSite: Feature = {
  open: {
    'GET brumo.example/terms': () =>
      page(
        "Brumo's Terms of Service",
        `<p>This Brumo is a demonstration that runs on your own computer. Its riders are invented, and nothing that you write
        leaves this machine.</p>
        <p>So there is only one term: enjoy the ride.</p>`,
      ),
    'GET brumo.example/welcome/community-guidelines': () =>
      page(
        'Community Guidelines',
        `<p>Brumo is a place for everybody who rides, whatever they ride and however far.</p>
        <ul>
        <li>Be kind. Talk to others as you would at a fuel stop, with the helmet off.</li>
        <li>Attack nobody for who they are, and leave people alone who ask you to.</li>
        <li>Share what is yours, and ask before you show other people.</li>
        <li>Talk nobody into dangerous riding. The road comes first, the story can wait.</li>
        <li>Report what breaks these guidelines: nobody learns who did.</li>
        </ul>`,
      ),
    'GET brumo.example/faq': () =>
      page(
        'Frequently Asked Questions',
        `<h2>How do I record a ride?</h2>
        <p>Press the large button below the feed and choose "Track Ride". The ride goes on when you lock the phone, and pauses
        by itself when you stop.</p>
        <h2>Who sees my rides?</h2>
        <p>You decide when you save one: everybody, or nobody but you.</p>
        <h2>How do I get fewer notifications?</h2>
        <p>Open your profile, then the settings, then "Notifications". Each club has switches of its own on its page.</p>
        <h2>I have forgotten my password.</h2>
        <p>Log out, and choose "Forgot Your Password?" where you log in.</p>`,
      ),
    'GET help.brumo.example/support/solutions/:folder': () =>
      page(
        'Known Issues',
        `<p>Nothing is broken that we know of.</p>
        <p>If you have found something, tell us: "Report a problem" stands in Brumo's Help Center.</p>`,
      ),
  },
};

/**
 * Both arguments go into the markup as they are, so that `content` can bring its own tags. They
 * therefore have to be literal text like that above, with special characters already written as
 * HTML. The title is used twice, for the browser's tab and as the heading.
 */
const page = (title: string, content: string) =>
  new HttpResponse(
    200,
    `<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { max-width: 34em; margin: 12vh auto; padding: 0 24px; font: 18px/1.5 system-ui; color: #ccc; background: #121212 }
  h1, h2 { color: #fff; line-height: 1.2 }
  h2 { margin: 1.6em 0 0; font-size: 1.1em }
  h2 + p { margin-top: 0.3em }
  li { margin: 0.6em 0 }
</style>
<h1>${title}</h1>
${content}`,
    { 'Content-Type': 'text/html; charset=utf-8' },
  );
