import { Hono } from 'hono';
import { html } from 'hono/html';
import { logInByCode } from '../../../people/login-by-code';
import { readVisit, refusalOf, show, showError, type Visit } from './visit';

/** Opened from an e-mail by whoever has forgotten their password. The code is in the address. */
export const newPasswordPages = new Hono();

newPasswordPages.get('/:slug/new-password', (context) => showForm(readVisit(context)));

newPasswordPages.post('/:slug/new-password', async (context) => {
  const visit = readVisit(context);
  const password = String((await context.req.formData()).get('password') ?? '');
  if (password.length < 8) return showForm(visit, 'password_short');
  const { login_email: email = '', code } = context.req.query();
  const refusal = await refusalOf(() => Object.assign(logInByCode(email, code), { password }));
  if (refusal) return showForm(visit, refusal);
  const { passwordChanged, passwordReady } = visit.texts;
  return show(visit, passwordChanged, html`<h1>${passwordChanged}</h1><p>${passwordReady}</p>`);
});

function showForm(visit: Visit, error?: string) {
  const { texts, base, query } = visit;
  return show(
    visit,
    texts.choosePassword,
    html`<h1>${texts.choosePassword}</h1>
      <form method="post" action="${base}/new-password${query}" novalidate>
        ${showError(visit, error)}
        <div>
          <label for="password">${texts.newPassword}</label>
          <input id="password" name="password" type="password" autocomplete="new-password" autofocus />
        </div>
        <button>${texts.continue}</button>
      </form>`,
  );
}
