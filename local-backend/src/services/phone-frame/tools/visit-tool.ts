import { html } from 'hono/html';

/** Brings about the two popups of the main edition's home tab. */
export function visitTool() {
  return html`<details name="tool">
      <summary>Bring a visit of Ana’s forward</summary>
      <form id="visit">
        <div class="buttons">
          <button value="soon">Starts in 10 minutes</button>
          <button value="live">Is live now</button>
        </div>
        <output></output>
      </form>
    </details>
    <script>
      tool('visit', async (_, choice) => {
        const [chat, inMinutes] = choice === 'soon' ? ['chat-visit-today', 10] : ['chat-clinician-active', 0];
        await control('POST', 'chats/' + chat + '/booking', { inMinutes });
        reloadApp();
        return choice === 'soon'
          ? 'The app has been reloaded. Check in there.'
          : 'The app has been reloaded. Leave this browser tab and return.';
      });
    </script>`;
}
