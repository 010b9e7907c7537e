import { html } from 'hono/html';

/** What happens to an app that stays open for a day. */
export function liveTool() {
  return html`<details name="tool">
      <summary>Let the keys to live messages run out</summary>
      <form id="live">
        <p>What a clinician writes still has to come at once.</p>
        <div class="buttons"><button>Let them run out</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool('live', async () => {
        await control('POST', 'live/keys/end');
        return 'The service refuses every key that it has given.';
      });
    </script>`;
}
