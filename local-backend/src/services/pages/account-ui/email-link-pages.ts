import { Hono } from 'hono';
import { html } from 'hono/html';
import { accountByContact, isConfirmed } from '../../../people/accounts';
import { checkLoginCode, logInByCode } from '../../../people/login-by-code';
import { finish, readVisit, refusalOf, show, showSpentLink } from './visit';

/** Opened from an e-mail: the code is in the address. */
export const emailLinkPages = new Hono();

emailLinkPages.get('/:slug/email-signin', async (context) => {
  const visit = readVisit(context);
  const { texts, base, query } = visit;
  const { login_email: email = '', code } = context.req.query();
  const account = accountByContact(email);
  // That page asks for the birth date.
  if (account && !isConfirmed(account, email)) return context.redirect(`${base}/new-password${query}`);
  if (await refusalOf(() => checkLoginCode(email, code))) return showSpentLink(visit);
  return show(
    visit,
    texts.logIn,
    html`<h1>${texts.logIn}</h1>
      ${texts.emailLink} ${email}
      <form method="post" action="${base}/email-signin${query}"><button>${texts.continue}</button></form>`,
  );
});

emailLinkPages.post('/:slug/email-signin', async (context) => {
  const visit = readVisit(context);
  const { login_email: email = '', code } = context.req.query();
  const account = accountByContact(email);
  const refusal = await refusalOf(() => logInByCode(email, code));
  return account && !refusal ? finish(visit, account.user._id, 'login') : showSpentLink(visit);
});
