import { html } from 'hono/html';
import { people } from '../../../people/people';
import { planEvents } from '../../../treatments/plan-events';

/** Spares the wait for the clinician, the mail and the next month. */
export function treatmentTool() {
  return html`<details name="tool">
      <summary>Move a treatment plan on</summary>
      <form id="treatment">
        <label>Person
          <select name="person">${people.map(({ id, firstName }) => html`<option value="${id}">${firstName}</option>`)}</select>
        </label>
        <label>What happens
          <select name="event">${Object.entries(planEvents).map(
            ([event, { label }]) => html`<option value="${event}">${label}</option>`,
          )}</select>
        </label>
        <div class="buttons"><button value="go">Let it happen</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool('treatment', async ({ person, event }) => {
        const { status } = await control('POST', 'treatments/' + person.value + '/' + event.value);
        return 'The plan is now ' + status + '. Open it again in the app.';
      });
    </script>`;
}
