import { html } from 'hono/html';
import { planEvents } from '../../../treatments/plan-events';
import { personSelect } from './person-select';

/** Spares the wait for the clinician, the mail and the next month. */
export function treatmentTool() {
  return html`<details name="tool">
      <summary>Move a treatment plan on</summary>
      <form id="treatment">
        <label>Person
          ${personSelect('person')}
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
        const plans = await control('GET', 'treatments/' + person.value);
        if (!plans.length) {
          const name = person.selectedOptions[0].text;
          throw new Error(name + ' has no treatment plan yet. Send one with “Write as the clinician”: “Treatment plan”.');
        }
        const { status } = await control('POST', 'treatments/' + person.value + '/' + event.value);
        return 'The plan is now ' + status + '. Open it again in the app.';
      });
    </script>`;
}
