import { html } from 'hono/html';

/** Opens the app with a notification, as a tap on a push would. */
export function notificationTool() {
  return html`<details name="tool">
      <summary>Send a notification</summary>
      <form id="notification">
        <label>Payload, as JSON <textarea name="payload" rows="2" required>{ "chat_id": "chat-clinician-active" }</textarea></label>
        <div class="buttons"><button>Send notification</button></div>
        <output></output>
      </form>
    </details>
    <script>
      tool('notification', ({ payload }) => {
        handToApp('notification', JSON.stringify(JSON.parse(payload.value)));
        return 'The notification is handed to the app.';
      });
    </script>`;
}
