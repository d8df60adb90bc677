import type { Feature } from '../core/feature';
import { Reply } from '../core/http';

/** Stands in for the survey service: one form, whose answers stay where they are given. */
export const surveys: Feature = {
  open: {
    'GET embed.typeform.com/embed.js': () =>
      new Reply(200, widget, { 'Content-Type': 'text/javascript; charset=utf-8' }),
    'GET embed.typeform.com/forms/:form': () =>
      new Reply(200, form, { 'Content-Type': 'text/html; charset=utf-8' }),
  },
};

/** What the service's own script offers a page: a form inside a block of it. */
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

/** Its hidden fields come in the query. */
const form = `<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>How do you like Brumo?</title>
<style>
  body { display: grid; align-items: center; min-height: 100vh; margin: 0; color: #202020; background: #fff }
  body, button, textarea { font: 18px/1.4 system-ui }
  form, p { max-width: 26em; margin: auto; padding: 24px }
  h1 { margin: 0 32px 24px 0; font-size: 24px; line-height: 1.2 }
  label { cursor: pointer }
  fieldset { display: flex; justify-content: space-between; margin: 0 0 24px; padding: 0; border: 0 }
  fieldset label { display: grid; justify-items: center; padding: 8px }
  input { width: 24px; height: 24px; accent-color: #264d6c }
  textarea { box-sizing: border-box; width: 100%; margin: 4px 0 24px; padding: 8px; border: 1px solid #808080; border-radius: 8px }
  button { padding: 10px 24px; border: 0; border-radius: 8px; color: #fff; background: #264d6c }
</style>
<form>
  <h1>How do you like Brumo, <span></span>?</h1>
  <fieldset>${[1, 2, 3, 4, 5].map((mark) => `<label><input type="radio" name="mark" value="${mark}" required>${mark}</label>`).join('')}</fieldset>
  <label>What would make it better? <textarea name="wish" rows="3"></textarea></label>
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
</script>`;
