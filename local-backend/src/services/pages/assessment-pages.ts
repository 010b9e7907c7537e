import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** The web flow in which a member says whether a treatment for erectile dysfunction is safe for them. */
export const assessmentPages = new Hono();

const QUESTIONS = {
  nitrates: 'Do you take nitrates, such as nitroglycerin?',
  heart: 'Have you had a heart attack or a stroke in the last six months?',
};

assessmentPages.get('/ed', (context) =>
  context.html(
    page(
      'Assessment',
      html`<h1>Is treatment safe for you?</h1>
        <form>
          ${Object.entries(QUESTIONS).map(
            ([name, question]) => html`<fieldset>
              <legend>${question}</legend>
              <div class="choices">
                <label><input type="radio" name="${name}" value="yes" required />Yes</label>
                <label><input type="radio" name="${name}" value="no" />No</label>
              </div>
            </fieldset>`,
          )}
          <button>Send my answers</button>
          <button class="quiet" type="reset">Not now</button>
        </form>
        <script>
          const post = (message) => {
            const text = JSON.stringify(message);
            window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : tellApp(text);
          };
          const [form] = document.forms;
          form.onreset = () => post({ action: 'back' });
          form.onsubmit = (event) => {
            event.preventDefault();
            const result = Object.fromEntries(new FormData(form));
            post({ action: 'assessmentDone', payload: { result, funnel_data: { flow: 'ed' } } });
          };
        </script>`,
    ),
  ),
);
