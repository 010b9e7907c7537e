/*
 * Lists the people as cards with what each needs to log in, beside the one code that they share.
 */
import { html } from 'hono/html';
import { ONE_TIME_CODE, type Person, people } from '../../people/people';

/** Who can log in. One click on a value selects it whole. */
export function loginsPanel() {
  return html`<section aria-labelledby="logins">
    <h2 id="logins">Logins</h2>
    <p>Press “Log in” in the app. No message is sent: every code is <code>${ONE_TIME_CODE}</code>.</p>
    <ul class="cards">${people.map(showPerson)}</ul>
  </section>`;
}

function showPerson({ firstName, lastName, about, phone, email, password }: Person) {
  // Shows +12125550100 as “212 555 0100”. A number of another form stays as it is.
  const nationalPhone = phone?.replace(/^\+1(\d{3})(\d{3})/, '$1 $2 ');
  // Whoever has a password is shown with email and password, the others with their phone number.
  return html`<li>
    <h3>${firstName} ${lastName}</h3>
    <p>${about}</p>
    <dl>${password ? [showValue('Email', email), showValue('Password', password)] : showValue('Phone', nationalPhone)}</dl>
  </li>`;
}

function showValue(name: string, value: string | undefined) {
  return html`<div><dt>${name}</dt><dd><code>${value}</code></dd></div>`;
}
