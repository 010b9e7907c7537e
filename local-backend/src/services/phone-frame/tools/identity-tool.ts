import { html } from 'hono/html';

/** Gives the verdict of the identity check. Left alone, a check passes after a few seconds. */
export function identityTool() {
  return html`<details name="tool">
      <summary>Decide an identity check</summary>
      <form id="identity">
        <div class="buttons">
          <button value="pass">It is them</button>
          <button value="fail">It is not</button>
        </div>
        <output></output>
      </form>
    </details>
    <script>
      tool('identity', async (_, verdict) => {
        const { decided } = await control('POST', 'identity-check', { passes: verdict === 'pass' });
        return decided === 'next' ? 'The next check will end so.' : 'The check has ended.';
      });
    </script>`;
}
