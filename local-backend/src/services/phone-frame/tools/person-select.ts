import { html } from 'hono/html';
import { people } from '../../../people/people';

/** Whoever can log in. The panel adds those who have signed up since. */
export function personSelect(name: string) {
  return html`<select name="${name}" data-people>${people.map(({ id, firstName }) => html`<option value="${id}">${firstName}</option>`)}</select>`;
}
