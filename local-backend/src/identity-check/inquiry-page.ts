import { html } from 'hono/html';
import { page } from '../services/pages/page';

/** What each template asks for: the names of the photos, with what to photograph. */
export const TEMPLATES: Record<string, Record<string, string> | undefined> = {
  'local-government-id': { document: 'Photo of your ID' },
  'local-selfie-and-id': { document: 'Photo of your ID', selfie: 'Photo of your face' },
};

export function inquiryPage(asked: Record<string, string>) {
  return page(
    'Identity check',
    html`<h1>Show that it is you</h1>
      <p>In the phones’ app the vendor’s own camera screens stand in this place.</p>
      <form>
        ${Object.entries(asked).map(
          ([name, label]) => html`<div>
            <label for="${name}">${label}</label>
            <input id="${name}" name="${name}" type="file" accept="image/*" capture required style="padding-top: 10px" />
          </div>`,
        )}
        <p class="error" role="alert" hidden>The photos did not arrive. Please try again.</p>
        <button>Send</button>
        <button class="quiet" type="button" id="specimen">Use a specimen</button>
        <button class="quiet" type="reset">Cancel</button>
      </form>
      <script>
        const end = (inquiry) => tellApp({ inquiry });
        const [form] = document.forms;
        form.onreset = () => end('cancel');
        form.onsubmit = async (event) => {
          event.preventDefault();
          const reply = await fetch(location.href, { method: 'POST', body: new FormData(form) }).catch(() => undefined);
          form.querySelector('.error').hidden = !!reply?.ok;
          if (reply?.ok) end('complete');
        };
        document.getElementById('specimen').onclick = async () => {
          const card = await (await fetch('/assets/specimen-licence/front.svg')).blob();
          for (const input of form.querySelectorAll('input')) {
            const chosen = new DataTransfer();
            chosen.items.add(new File([card], 'specimen.svg', { type: card.type }));
            input.files = chosen.files;
          }
        };
      </script>`,
    { showsBrand: false },
  );
}
