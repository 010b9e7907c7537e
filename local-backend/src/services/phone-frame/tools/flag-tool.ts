/*
 * Shows a form that sets a flag's rule to on or off, or removes the rule to bring back the
 * default.
 */
import { html } from 'hono/html';
import { knownFlags } from '../../flags/known-flags';

/**
 * Flags with other values are left out, as the buttons can send just true or false.
 */
const switches = Object.keys(knownFlags).filter((key) => typeof knownFlags[key] === 'boolean');

/** Switches a flag for everybody. The app hears of it at once. */
export function flagTool() {
  // The refresh changes an option's label and not its text. Its value is taken from the text, so
  // it stays the bare key that the requests need. A flag without a rule shows no state.
  return html`<details name="tool">
      <summary>Switch a flag</summary>
      <form id="flags">
        <label>Flag <select name="flag">${switches.map((key) => html`<option>${key}</option>`)}</select></label>
        <div class="buttons">
          <button value="on">On</button>
          <button value="off">Off</button>
          <button value="default">Default</button>
        </div>
        <output></output>
      </form>
    </details>
    <script>
      tool(
        'flags',
        async ({ flag }, choice) => {
          if (choice === 'default') await control('DELETE', 'flags/' + flag.value);
          else await control('PUT', 'flags/' + flag.value, { value: choice === 'on' });
          return flag.value + (choice === 'default' ? ' has its default again.' : ' is ' + choice + '.');
        },
        async ({ flag }) => {
          const { rules } = await control('GET', 'flags');
          for (const option of flag.options) {
            const rule = rules[option.value];
            option.label = option.value + (rule ? (rule.value ? ' (on)' : ' (off)') : '');
          }
        },
      );
    </script>`;
}
