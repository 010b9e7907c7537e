import { Hono } from 'hono';
import { html } from 'hono/html';
import { accountByContact, isConfirmed } from '../../../people/accounts';
import { disownEmail } from '../../../people/associate-contact';
import { checkLoginCode, logInByCode } from '../../../people/login-by-code';
import { readVisit, refusalOf, show, showError, showSpentLink, type Visit } from './visit';

/** Opened from an e-mail by whoever has forgotten their password. The code is in the address. */
export const newPasswordPages = new Hono();

newPasswordPages.get('/:slug/new-password', (context) => showForm(readVisit(context)));

newPasswordPages.post('/:slug/new-password', async (context) => {
  const visit = readVisit(context);
  const form = await context.req.formData();
  const [password, birthDate] = ['password', 'birthDate'].map((name) => String(form.get(name) ?? ''));
  if (!password || password.length < 8) return showForm(visit, 'password_short');
  const { login_email: email = '', code } = context.req.query();
  const refusal = await refusalOf(() => Object.assign(logInByCode(email, code, birthDate), { password }));
  if (refusal) return showForm(visit, refusal);
  const { passwordChanged, passwordReady } = visit.texts;
  return show(visit, passwordChanged, html`<h1>${passwordChanged}</h1><p>${passwordReady}</p>`);
});

/** Somebody else gave the address by a slip. */
newPasswordPages.get('/:slug/not-mine', (context) => {
  const visit = readVisit(context);
  const { texts, base, query } = visit;
  return show(
    visit,
    texts.notMine,
    html`<h1>${texts.notMine}</h1>
      ${texts.askNotMine}
      <form method="post" action="${base}/not-mine${query}"><button>${texts.takeEmailOut}</button></form>`,
  );
});

/** The address's owner may want an account, too. */
newPasswordPages.post('/:slug/not-mine', async (context) => {
  const visit = readVisit(context);
  const { login_email: email = '', code, lang } = context.req.query();
  const { texts, base } = visit;
  const refusal = await refusalOf(() => disownEmail(email, code));
  const signUp = html`<a class="button quiet" href="${base}/sign-up${lang ? `?${new URLSearchParams({ lang })}` : ''}">${texts.signUp}</a>`;
  return show(
    visit,
    texts.notMine,
    html`<h1>${texts.notMine}</h1>${refusal ? showError(visit, refusal) : html`<p>${texts.addressFree}</p>${signUp}`}`,
  );
});

async function showForm(visit: Visit, error?: string) {
  const { texts, base, query } = visit;
  const { login_email: email = '', code } = visit.context.req.query();
  const account = accountByContact(email);
  const asksBirthDate = account && !isConfirmed(account, email);
  const isNotMine = asksBirthDate
    ? html`<a class="button quiet" href="${base}/not-mine${query}">${texts.notMine}</a>`
    : '';
  if (await refusalOf(() => checkLoginCode(email, code))) return showSpentLink(visit, isNotMine);
  return show(
    visit,
    texts.choosePassword,
    html`<h1>${texts.choosePassword}</h1>
      ${asksBirthDate ? texts.whyBirthDate : ''}
      <form method="post" action="${base}/new-password${query}" novalidate>
        ${showError(visit, error)}
        ${
          asksBirthDate
            ? html`<div>
                <label for="birthDate">${texts.birthDate}</label>
                <input id="birthDate" name="birthDate" type="date" autocomplete="bday" />
              </div>`
            : ''
        }
        <div>
          <label for="password">${texts.newPassword}</label>
          <input id="password" name="password" type="password" autocomplete="new-password" autofocus />
        </div>
        <button>${texts.continue}</button>
        ${isNotMine}
      </form>`,
  );
}
