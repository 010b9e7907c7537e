import { html } from 'hono/html';

const EXAMPLES = {
  'Opens a chat': { type: 'launch_chat', chatId: 'chat-clinician-active' },
  'Looks for new messages': { type: 'check_new_messages', notification_type: 'silent' },
  'Follows a link': { uri: 'https://app.zelk.invalid/care-team', notification_type: 'loud' },
};

/** Opens the app with a notification, as a tap on a push would: the backend's last one, or one that is typed. */
export function notificationTool() {
  const examples = Object.entries(EXAMPLES).map(([name, payload]) => [name, JSON.stringify(payload)]);
  return html`<details name="tool">
      <summary>Send a notification</summary>
      <form id="notification">
        <label>Example
          <select name="example">${examples.map(([name, payload]) => html`<option value="${payload}">${name}</option>`)}</select>
        </label>
        <label>Payload, as JSON <textarea name="payload" rows="2" required>${examples[0]?.[1]}</textarea></label>
        <div class="buttons"><button>Send notification</button></div>
        <output></output>
      </form>
    </details>
    <button id="push" hidden></button>
    <style>
      /* It comes by itself, and must not move what somebody is about to press. */
      #push { position: fixed; z-index: 1; inset-block-end: 16px; inset-inline-end: 16px; max-width: 348px; box-shadow: 0 4px 16px #0004; }
      aside { padding-block-end: 96px; }
    </style>
    <script>
      {
        tool('notification', ({ payload }) => {
          handToApp('notification', JSON.stringify(JSON.parse(payload.value)));
          return 'The notification is handed to the app.';
        });
        const { example, payload } = document.getElementById('notification').elements;
        example.addEventListener('change', () => { payload.value = example.value; });

        const banner = document.getElementById('push');
        let tapped;
        setInterval(async () => {
          // The page says elsewhere when the backend has stopped.
          const push = (await control('GET', 'pushes').catch(() => [])).at(-1);
          banner.hidden = !push || push.payload.ack === tapped;
          if (banner.hidden) return;
          const nameOf = await readNames();
          banner.textContent = 'Push to ' + nameOf(push.ownerId) + ': ' + push.text;
          banner.onclick = () => {
            tapped = push.payload.ack;
            banner.hidden = true;
            handToApp('notification', JSON.stringify(push.payload));
          };
        }, 1000);
      }
    </script>`;
}
