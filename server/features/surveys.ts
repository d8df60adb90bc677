/*
 * Serves a small embed script and the survey pages that it shows in a frame. The script's `open`
 * loads the page at the given address. On submit, the page replaces its form with a thank-you text
 * and posts `form-submit` to its parent, where the script calls `onSubmit`. That string must stay
 * the same in the script and in the page, or the application never learns that the survey is
 * finished.
 */
import type { Feature } from '../core/feature';
import { HttpResponse } from '../core/http';

/** A mock of the survey service. It does not store the answers. */
export const surveys: Feature = {
  open: {
    'GET embed.typeform.com/embed.js': () =>
      new HttpResponse(200, widget, { 'Content-Type': 'text/javascript; charset=utf-8' }),
    'GET embed.typeform.com/forms/feedback': () =>
      form('How do you like Brumo', choice(['1', '2', '3', '4', '5'], true), 'What would make it better?'),
    'GET embed.typeform.com/forms/account-deletion': () =>
      form('Why are you leaving', choice(reasonsToLeave), 'What should have been different?'),
  },
};

/**
 * Each text becomes both the label and the value of a radio button. The constant can stand below
 * `surveys` because the handlers read it only when a request arrives.
 */
const reasonsToLeave = [
  'I ride less than I did',
  'I found too few riders near me',
  'I get too many messages',
  'Something else',
];

/** The part of the service's embed script that the application uses. */
const widget = `window.typeformEmbed = {
  makeWidget(block, address, { onSubmit }) {
    const frame = document.createElement('iframe');
    frame.title = 'Survey';
    frame.style = 'width: 100%; height: 100%; border: 0';
    addEventListener('message', ({ source, data }) => {
      if (source === frame.contentWindow && data === 'form-submit') onSubmit();
    });
    return {
      open() {
        frame.src = address;
        block.append(frame);
      },
    };
  },
};`;

/** The answers to a question, in one row if they are short. */
const choice = (answers: readonly string[], isRow = false) => {
  // The shared name makes the radio buttons one group, so a rider can pick a single answer, and
  // `required` makes the browser hold back the submit event until one is picked.
  const labels = answers.map(
    (answer) => `<label><input type="radio" name="choice" value="${answer}" required>${answer}</label>`,
  );
  // The `row` class is styled in the page that `form` builds: the answers 1 to 5 stand side by
  // side, with each number below its button. Without it, as for the reasons to leave, each answer
  // takes its own line.
  return `<fieldset${isRow ? ' class="row"' : ''}>${labels.join('')}</fieldset>`;
};

/** The survey form. Its hidden fields are in the query. */
const form = (question: string, choices: string, wish: string) =>
  new HttpResponse(
    200,
    `<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>${question}?</title>
<style>
  body { display: grid; align-items: center; min-height: 100vh; margin: 0; color: #202020; background: #fff }
  body, button, textarea { font: 18px/1.4 system-ui }
  form, p { max-width: 26em; margin: auto; padding: 24px }
  h1 { margin: 0 32px 24px 0; font-size: 24px; line-height: 1.2 }
  label { cursor: pointer }
  fieldset { margin: 0 0 24px; padding: 0; border: 0 }
  fieldset label { display: flex; align-items: center; gap: 12px; padding: 8px 0 }
  .row { display: flex; justify-content: space-between }
  .row label { flex-direction: column; gap: 0; padding: 8px }
  input { width: 24px; height: 24px; accent-color: #264d6c }
  textarea { box-sizing: border-box; width: 100%; margin: 4px 0 24px; padding: 8px; border: 1px solid #808080; border-radius: 8px }
  button { padding: 10px 24px; border: 0; border-radius: 8px; color: #fff; background: #264d6c }
</style>
<form>
  <h1>${question}, <span></span>?</h1>
  ${choices}
  <label>${wish} <textarea name="wish" rows="3"></textarea></label>
  <button>Submit</button>
</form>
<script>
  const form = document.querySelector('form');
  form.querySelector('span').textContent = new URLSearchParams(location.search).get('username') || 'rider';
  form.onsubmit = (event) => {
    event.preventDefault();
    const thanks = document.createElement('p');
    thanks.textContent = 'Thank you. Ride safe!';
    form.replaceWith(thanks);
    parent.postMessage('form-submit', '*');
  };
</script>`,
    { 'Content-Type': 'text/html; charset=utf-8' },
  );
