import { html } from 'hono/html';

/** Lets the services say no more than they have to, until the backend is reset. */
export function mannerTool() {
  return html`<details name="tool">
      <summary>Answer tersely</summary>
      <form id="manner">
        <p>Spare fields are missing, lists have another order, and the clinician takes her time.</p>
        <div class="buttons">
          <button value="on">On</button>
          <button value="off">Off</button>
        </div>
        <output></output>
      </form>
    </details>
    <script>
      tool('manner', async (_, choice) => {
        await control('PUT', 'manner', { isTerse: choice === 'on' });
        return choice === 'on' ? 'The services answer tersely.' : 'The services answer in full.';
      });
    </script>`;
}
