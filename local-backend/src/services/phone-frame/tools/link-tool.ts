import { html } from 'hono/html';

const EXAMPLES = ['account_create=true', 'login_with_password=true', 'launch_chat=true&chat_id=chat-clinician-active'];

/** Opens a link in the app, as another app on the phone would. */
export function linkTool() {
  const links = EXAMPLES.map((query) => `${process.env.APP_SCHEME ?? 'app'}://?${query}`);
  return html`<details name="tool">
      <summary>Send a link</summary>
      <form id="link">
        <label>Link <input name="link" list="links" placeholder="Type one, or choose an example" required /></label>
        <datalist id="links">${links.map((link) => html`<option value="${link}"></option>`)}</datalist>
        <div class="buttons"><button>Send link</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool('link', ({ link }) => {
        handToApp('link', link.value.trim());
        return 'The link is handed to the app.';
      });
    </script>`;
}
