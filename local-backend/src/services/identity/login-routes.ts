import { Hono } from 'hono';
import { html } from 'hono/html';
import type { LoginCodeChannel } from '#/wire/src/users';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { accountByContact, accountById } from '../../people/accounts';
import { checkPassword } from '../../people/check-password';
import { registerIdentity } from '../../people/identity-registrations';
import { logInByCode, sendLoginCode } from '../../people/login-by-code';
import { acceptPlanLogin } from '../../people/plan-logins';
import { issueLogin } from '../../people/tokens';
import { startedSlug } from '../pages/account-ui/editions';
import { accountTexts } from '../pages/account-ui/texts';
import { page } from '../pages/page';
import { loginLink, passwordLink } from './email-link';

/** Nobody has a token yet here. A refused login is never a 401, which would make the app refresh its tokens. */
export const loginRoutes = new Hono();

loginRoutes.post('/users', (context) => context.json({ token: registerIdentity() }));

loginRoutes.post('/login_phone', async (context) => {
  const { login_phone: phone = '', channel = 'sms' } = await readBody<{
    login_phone: string;
    channel: LoginCodeChannel;
  }>(context);
  sendLoginCode(phone, channel);
  return context.json({});
});

loginRoutes.post('/login_email', async (context) => {
  const { login_email: email = '' } = await readBody<{ login_email: string }>(context);
  sendLoginCode(email, 'email', loginLink(context, email));
  return context.json({});
});

loginRoutes.get('/login_email', (context) => {
  const title = 'Open the app';
  const { search } = new URL(context.req.url);
  const isNotMine = html`<a class="button quiet" href="/pages/account-ui/${startedSlug()}/not-mine${search}">${accountTexts.notMine}</a>`;
  return context.html(
    page(
      title,
      html`<h1>${title}</h1>Open this link on the phone that has the app.
        ${context.req.query('variant') === 'assoc' ? isNotMine : ''}`,
    ),
  );
});

loginRoutes.post('/login', async (context) => {
  const body = await readBody<{ login_phone: string; login_email: string; code: string; client_id: string }>(context);
  const account = logInByCode(body.login_phone ?? body.login_email ?? '', body.code);
  return context.json(await issueLogin(account.user._id, body.client_id ?? 'drelm_app'));
});

loginRoutes.post('/login_password', async (context) => {
  const body = await readBody<{ login_email: string; login_password: string; client_id: string }>(context);
  const account = checkPassword(body.login_email, body.login_password);
  return context.json(await issueLogin(account.user._id, body.client_id ?? 'drelm_app'));
});

loginRoutes.post('/reset_password_request', async (context) => {
  const { email = '' } = await readBody<{ email: string }>(context);
  if (!accountByContact(email)) refuse(404, 'email_not_found');
  sendLoginCode(email, 'email', passwordLink(context, email));
  return context.json({});
});

/** `gen_token` is the whole query with which the health plan's page ended. */
loginRoutes.post('/pellor_login', async (context) => {
  const body = await readBody<{ client_id: string; gen_token: { proof?: string } }>(context);
  const account = accountById(acceptPlanLogin(body.gen_token?.proof, 'login')) ?? refuse(403, 'not_valid');
  return context.json(await issueLogin(account.user._id, body.client_id ?? 'drelm_app'));
});
