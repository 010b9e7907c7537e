import { Hono } from 'hono';
import { html } from 'hono/html';
import { accountByContact } from '../../../people/accounts';
import { checkPassword } from '../../../people/check-password';
import { logInByCode, sendLoginCode } from '../../../people/login-by-code';
import { readContact } from '../../../people/typed-contact';
import { passwordLink } from '../../identity/email-link';
import { finish, readVisit, refusalOf, show, showError, type Visit } from './visit';

/** Logging in with e-mail and password, or with a phone and the code sent to it. */
export const loginPages = new Hono();

loginPages.get('/:slug/login', (context) => showEmail(readVisit(context)));

loginPages.post('/:slug/login', async (context) => {
  const visit = readVisit(context);
  const { email, password } = await readForm(visit);
  const refusal = await refusalOf(() => checkPassword(email, password));
  if (refusal) return showEmail(visit, email, refusal);
  return finish(visit, checkPassword(email, password).user._id, endingOf(visit));
});

/** For a forgotten password. */
loginPages.post('/:slug/login/email-link', async (context) => {
  const visit = readVisit(context);
  const { email } = await readForm(visit);
  if (!accountByContact(email)) return showEmail(visit, email, email ? 'email_not_found' : 'email_missing');
  const refusal = await refusalOf(() =>
    sendLoginCode(email, 'email', passwordLink(context, email, context.req.param('slug'))),
  );
  if (refusal) return showEmail(visit, email, refusal);
  const { checkEmail, linkSent } = visit.texts;
  return show(visit, checkEmail, html`<h1>${checkEmail}</h1><p>${linkSent}</p>`);
});

loginPages.get('/:slug/login/phone', (context) => showPhone(readVisit(context)));

loginPages.post('/:slug/login/phone', async (context) => {
  const visit = readVisit(context);
  const { phone } = await readForm(visit);
  if (!accountByContact(readContact(phone))) return showPhone(visit, phone, 'phone_not_found');
  const refusal = await refusalOf(() => sendLoginCode(readContact(phone), 'sms'));
  return refusal ? showPhone(visit, phone, refusal) : showCode(visit, phone);
});

loginPages.post('/:slug/login/code', async (context) => {
  const visit = readVisit(context);
  const { phone, code } = await readForm(visit);
  const refusal = await refusalOf(() => logInByCode(readContact(phone), code));
  const account = accountByContact(readContact(phone));
  return refusal || !account ? showCode(visit, phone, refusal) : finish(visit, account.user._id, endingOf(visit));
});

function showEmail(visit: Visit, email = '', error?: string) {
  const { texts, base, query } = visit;
  return show(
    visit,
    texts.logIn,
    html`<h1>${texts.logIn}</h1>
      ${texts.welcomeBack} ${showWays(visit, 'email')}
      <form id="login" method="post" action="${base}/login${query}" novalidate>
        ${showError(visit, error)}
        <div>
          <label for="email">${texts.email}</label>
          <input id="email" name="email" type="email" autocomplete="username" value="${email}" />
        </div>
        <div>
          <label for="password">${texts.password}</label>
          <input id="password" name="password" type="password" autocomplete="current-password" />
        </div>
        <button>${texts.logIn}</button>
      </form>
      <button class="quiet" form="login" formaction="${base}/login/email-link${query}">${texts.forgotPassword}</button>
      ${showSignUp(visit)}`,
  );
}

function showPhone(visit: Visit, phone = '', error?: string) {
  const { texts, base, query } = visit;
  return show(
    visit,
    texts.logIn,
    html`<h1>${texts.logIn}</h1>
      ${texts.welcomeBack} ${showWays(visit, 'phone')}
      <form method="post" action="${base}/login/phone${query}" novalidate>
        ${showError(visit, error)}
        <div>
          <label for="phone">${texts.phoneNumber}</label>
          <input id="phone" name="phone" type="tel" autocomplete="tel" value="${phone}" />
        </div>
        <button>${texts.sendCode}</button>
      </form>
      ${showSignUp(visit)}`,
  );
}

function showCode(visit: Visit, phone: string, error?: string) {
  const { texts, base, query } = visit;
  return show(
    visit,
    texts.enterCode,
    html`<h1>${texts.enterCode}</h1>
      ${texts.codeSentTo} ${phone}
      <form method="post" action="${base}/login/code${query}" novalidate>
        ${showError(visit, error)}
        <input type="hidden" name="phone" value="${phone}" />
        <div>
          <label for="code">${texts.code}</label>
          <input id="code" name="code" class="code" inputmode="numeric" autocomplete="one-time-code" autofocus />
        </div>
        <button>${texts.continue}</button>
        ${error ? html`<button class="quiet" formaction="${base}/login/phone${query}">${texts.newCode}</button>` : ''}
      </form>
      <p class="aside"><a href="${base}/login/phone${query}">${texts.otherNumber}</a></p>`,
  );
}

function showWays({ texts, base, query }: Visit, current: 'email' | 'phone') {
  const way = (name: typeof current, path: string) =>
    html`<a href="${base}${path}${query}" ${name === current ? html`aria-current="page"` : ''}>${texts[name]}</a>`;
  return html`<nav class="ways">${way('email', '/login')}${way('phone', '/login/phone')}</nav>`;
}

function showSignUp({ texts, base, query }: Visit) {
  return html`<p class="aside">${texts.noAccount} <a href="${base}/sign-up${query}">${texts.signUp}</a></p>`;
}

async function readForm({ context }: Visit): Promise<Record<'email' | 'password' | 'phone' | 'code', string>> {
  const form = await context.req.formData();
  const read = (name: string) => String(form.get(name) ?? '').trim();
  return {
    email: read('email'),
    password: read('password'),
    phone: read('phone'),
    code: read('code').replace(/\D/g, ''),
  };
}

function endingOf({ context }: Visit) {
  return context.req.query('from') === 'logout' ? 'logout' : 'login';
}
