/*
 * Shows a form that applies an event to the care plan of a chosen chat. The events come from
 * `carePlanEvents`, and their keys end the path of the request.
 */
import { html } from 'hono/html';
import { carePlanEvents } from '../../../care-plan/care-plan-events';

/** Spares the wait for the clinician and the laboratory. */
export function carePlanTool() {
  // The cases are fetched when the form is opened and after each use, and are limited to chats
  // with a `virtual_doctor`. The chosen one stays chosen while it is listed. With no cases,
  // `required` keeps the form from being sent.
  return html`<details name="tool">
      <summary>Move a care plan on</summary>
      <form id="care-plan">
        <label>Case <select name="chat" required></select></label>
        <label>What happens
          <select name="event">${Object.entries(carePlanEvents).map(
            ([event, { label }]) => html`<option value="${event}">${label}</option>`,
          )}</select>
        </label>
        <div class="buttons"><button value="go">Let it happen</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool(
        'care-plan',
        async ({ chat, event }) => {
          await control('POST', 'care-plans/' + chat.value + '/' + event.value);
          return 'Done. Open the care plan again in the app.';
        },
        async ({ chat }) => {
          const [chats, nameOf] = await Promise.all([control('GET', 'chats'), readNames()]);
          const options = chats
            .filter(({ visitType }) => visitType === 'virtual_doctor')
            .map(({ id, title, ownerId }) => new Option(title + ' (' + nameOf(ownerId) + ')', id, false, id === chat.value));
          chat.replaceChildren(...options);
        },
      );
    </script>`;
}
