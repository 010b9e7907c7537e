import { html } from 'hono/html';
import { insurers, memberIdRules } from '../../../payments/insurers';

/** What to enter for each status that an insurance can have. */
export function insuranceTool() {
  return html`<details name="tool">
      <summary>Try insurances</summary>
      <ul class="cards">
        ${insurers.map(({ displayName, status }) => html`<li>${displayName}<p>${status}</p></li>`)}
        ${memberIdRules.map(({ begins, status }) => html`<li>Any, with a member ID like <code>${begins} 1</code><p>${status}</p></li>`)}
      </ul>
    </details>`;
}
