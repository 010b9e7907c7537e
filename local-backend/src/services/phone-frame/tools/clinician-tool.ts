/*
 * Shows a form with four buttons that act on one chat through the clinician routes. The button's
 * value is the action and the end of the path; for `send`, the name of the chosen card follows it.
 * The list of chats is renewed on opening, after each use and whenever the window gets the focus.
 */
import { html } from 'hono/html';
import { sendables } from '../../../clinician/sendables';

/** Acts in one of the chats that wait for a clinician or have one. */
export function clinicianTool() {
  // `formnovalidate` lets three of the buttons work without a message, but it also skips the check
  // of the chat, so the script checks that itself. Say chats A and B are open and A is chosen:
  // once A has ended, the list reads “Choose a chat”, B, and a press fails instead of reaching B.
  // On the first filling there are no options yet, so the first open chat is chosen. The outer
  // braces keep `done`, `states` and `update` out of the scope that the tools' scripts share.
  return html`<details name="tool">
      <summary>Write as the clinician</summary>
      <form id="clinician">
        <label>Chat <select name="chat" required></select></label>
        <label>Message <textarea name="text" rows="2" required></textarea></label>
        <div class="buttons">
          <button value="write">Write</button>
          <button value="join" formnovalidate>Join</button>
          <button value="end" formnovalidate>End visit</button>
        </div>
        <label>Card or form
          <select name="sendable">${sendables.map(({ name, label }) => html`<option value="${name}">${label}</option>`)}</select>
        </label>
        <button value="send" formnovalidate>Put it into the chat</button>
        <output></output>
      </form>
    </details>
    <script>
      {
        const done = {
          write: 'The message is sent.',
          join: 'The clinician has joined.',
          end: 'The visit has ended.',
          send: 'It is in the chat.',
        };
        const states = { pending: 'waiting', in_progress: 'under way' };
        const update = tool(
          'clinician',
          async ({ chat, text, sendable }, action) => {
            if (!chat.value) throw new Error('Choose a chat that waits for a clinician or has one.');
            const path = action === 'send' ? 'send/' + sendable.value : action;
            await control('POST', 'clinician/' + chat.value + '/' + path, { text: text.value });
            if (action === 'write') text.value = '';
            return done[action];
          },
          async ({ chat }) => {
            const [chats, nameOf] = await Promise.all([control('GET', 'chats'), readNames()]);
            const open = chats.filter(({ visitType, status }) => visitType === 'virtual_doctor' && status in states);
            // Once the chosen chat is over, the next press must not reach another.
            const isOver = chat.options.length > 0 && !open.some(({ id }) => id === chat.value);
            const options = open.map(({ id, title, ownerId, status }) =>
              new Option(title + ' (' + nameOf(ownerId) + ', ' + states[status] + ')', id, false, id === chat.value));
            chat.replaceChildren(...(isOver ? [new Option('Choose a chat', '', false, true)] : []), ...options);
          },
        );
        // The focus comes back from the app, where a visit may have begun.
        window.addEventListener('focus', update);
      }
    </script>`;
}
