/*
 * Builds the section of forms that act on the backend and on the app in the frame. `tools` sets
 * their order, and each entry returns its own markup and script. The shared script has to stand
 * before them, because their scripts call `tool` as soon as the browser reads them. `tool` ties a
 * form to its output and keeps its lists fresh, and `control` carries requests to `/control/`.
 * `reloadApp` and `handToApp` work on the iframe instead, whose address is in `data-src`.
 */
import { html } from 'hono/html';
import { beginningTool } from './tools/beginning-tool';
import { carePlanTool } from './tools/care-plan-tool';
import { clinicianTool } from './tools/clinician-tool';
import { flagTool } from './tools/flag-tool';
import { identityTool } from './tools/identity-tool';
import { insuranceTool } from './tools/insurance-tool';
import { linkTool } from './tools/link-tool';
import { liveTool } from './tools/live-tool';
import { mannerTool } from './tools/manner-tool';
import { notificationTool } from './tools/notification-tool';
import { paymentTool } from './tools/payment-tool';
import { specimenTool } from './tools/specimen-tool';
import { treatmentTool } from './tools/treatment-tool';
import { videoTool } from './tools/video-tool';
import { visitTool } from './tools/visit-tool';

/** Each is a `details` with a form, an `output` in it, and a script that may use the helpers below. */
const tools = [
  clinicianTool,
  liveTool,
  videoTool,
  flagTool,
  mannerTool,
  linkTool,
  notificationTool,
  beginningTool,
  paymentTool,
  insuranceTool,
  specimenTool,
  identityTool,
  visitTool,
  treatmentTool,
  carePlanTool,
];

/** Does by hand what would come to the app from outside. */
export function steeringPanel() {
  // `control` throws on a refusal, and `tool` shows the message of whatever is thrown. The pressed
  // button's value reaches `submit` as the second argument, so one form can hold several actions.
  // `update` runs after failures too, and also when the `details` closes; if it fails itself, its
  // message replaces the result. `listPeople` compares with the old choice while building the new
  // options, before they replace the old ones, so the choice survives. `handToApp('link', 'a b')`
  // adds `/#link=a%20b` to the app's address, and needs `src` to be set, which happens when the
  // build ends.
  return html`<section aria-labelledby="steering">
    <h2 id="steering">Play the other side</h2>
    <style>
      details { border-radius: 8px; background: #fff; }
      summary { padding: 10px 16px; font-weight: 600; cursor: pointer; }
      form { display: grid; gap: 12px; padding: 0 16px 16px; }
      form label { display: grid; gap: 4px; font-size: 14px; }
      form p, output { color: #525c64; font-size: 14px; overflow-wrap: anywhere; white-space: pre-line; }
      output.failed { color: #b3261e; }
      input, select, textarea, button { box-sizing: border-box; min-height: 44px; padding: 8px 12px;
        border: 1px solid #737d86; border-radius: 8px; background: #fff; color: inherit; font: inherit; font-size: 16px; }
      input, select, textarea { width: 100%; min-width: 0; resize: vertical; }
      .buttons { display: flex; gap: 8px; }
      button { flex: 1; border-color: var(--accent); color: var(--accent); font-weight: 600; cursor: pointer; }
      button:first-child { background: var(--accent); color: #fff; }
    </style>
    <script>
      async function control(method, path, body) {
        const response = await fetch('/control/' + path, { method, body: body && JSON.stringify(body) });
        if (!response.ok) throw new Error('The backend refused: ' + (await response.text()));
        return response.status === 204 ? undefined : response.json();
      }

      function reloadApp() {
        const frame = document.querySelector('iframe');
        frame.src = frame.dataset.src;
      }

      /** A change of its address behind the "#" reaches the app without reloading it. */
      function handToApp(kind, text) {
        const frame = document.querySelector('iframe');
        if (!frame.src) throw new Error('The app is still being built.');
        frame.src = frame.dataset.src + '/#' + kind + '=' + encodeURIComponent(text);
      }

      async function listPeople(select) {
        const people = await control('GET', 'people');
        select.replaceChildren(...people.map(({ id, name }) => new Option(name, id, false, id === select.value)));
      }

      /** Whoever signs up has an id that says nothing. */
      async function readNames() {
        const people = await control('GET', 'people');
        return (ownerId) => people.find(({ id }) => id === ownerId)?.name ?? ownerId;
      }

      /** What "submit" returns or throws is said in the form's output. "refresh" runs on opening and after each use. */
      function tool(id, submit, refresh = () => {}) {
        const form = document.getElementById(id);
        const output = form.querySelector('output');
        const fail = (error) => Object.assign(output, { className: 'failed', value: error.message });
        const update = () =>
          Promise.all([...form.querySelectorAll('[data-people]')].map(listPeople))
            .then(() => refresh(form.elements))
            .catch(fail);
        form.closest('details').addEventListener('toggle', update);
        form.addEventListener('submit', async (event) => {
          event.preventDefault();
          try {
            Object.assign(output, { className: '', value: await submit(form.elements, event.submitter.value) });
          } catch (error) {
            fail(error);
          }
          await update();
        });
        return update;
      }
    </script>
    ${tools.map((tool) => tool())}
  </section>`;
}
