/*
 * Shows a form that posts a chosen person and a chosen beginning to the backend. The person's
 * value and the beginning's key become the two parts of the path after `people/`.
 */
import { html } from 'hono/html';
import { beginnings } from '../../../people/beginnings';
import { personSelect } from './person-select';

/** Gives a person something that the app asks about, or leads on to, when they next log in. */
export function beginningTool() {
  // The choices come from `beginnings`, so a new entry there shows up without a change here. The
  // form's id must match the first argument of `tool`.
  return html`<details name="tool">
      <summary>Prepare a login</summary>
      <form id="beginning">
        <label>Person
          ${personSelect('person')}
        </label>
        <label>What happened
          <select name="beginning">${Object.entries(beginnings).map(([name, { label }]) => html`<option value="${name}">${label}</option>`)}</select>
        </label>
        <p>New terms show only with the flag enable-home-tab-tos.</p>
        <div class="buttons"><button>Prepare</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool('beginning', async ({ person, beginning }) => {
        await control('POST', 'people/' + person.value + '/' + beginning.value);
        return 'Log in as this person to see it.';
      });
    </script>`;
}
