import { html } from 'hono/html';

const QUERIES = [
  'launch_chat=true&chat_id=chat-clinician-active',
  'open_irr=true&chat_id=chat-results',
  'start_preshare=true&chat_id=chat-results',
  'tab=chats',
  'urgent_care=true',
  'primary_care=true',
  'mental_health=true',
  'common_care=true',
  'landing_page=membership',
  'account_create=true',
  'login_with_password=true',
];
const WEBSITE_PATHS = ['chats/chat-child?memberId=leo', 'cases/case-closed', 'care-team'];

/** Opens a link in the app, as another app on the phone would. */
export function linkTool() {
  const links = [
    ...QUERIES.map((query) => `${process.env.APP_SCHEME ?? 'app'}://?${query}`),
    ...WEBSITE_PATHS.map((path) => `https://app.zelk.invalid/${path}`),
  ];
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
