import { Hono } from 'hono';
import { html } from 'hono/html';
import { accountByContact } from '../../people/accounts';
import { provePlanLogin } from '../../people/plan-logins';
import { readToken } from '../../people/tokens';
import type { PageLook } from './looks';
import { page } from './page';

/** Login of the health-plan partner. The app reads the outcome from the address of the last page. */
export const healthPlanPages = new Hono();

const LOOK: PageLook = {
  name: 'Pellor Health Plan',
  font: 'PublicSans',
  button: '#1F6F5C',
  link: '#1F6F5C',
  ink: '#16332C',
};
const START = '/api/auth/pellor/login/return';

healthPlanPages.get(START, async (context) => {
  const token = context.req.query('associateWithMe');
  const expired = token !== undefined && !(await readToken(token, 'access').catch(() => undefined));
  if (expired) return context.redirect(outcome({ error: 'drelmpy_token_expired' }));
  return context.html(showLogin(new URL(context.req.url).search));
});

healthPlanPages.post(START, async (context) => {
  const email = String((await context.req.formData()).get('email') ?? '');
  const account = accountByContact(email);
  const { search } = new URL(context.req.url);
  if (!account) return context.html(showLogin(search, 'The plan has no member with this email.'));
  const token = context.req.query('associateWithMe');
  const owner = token && (await readToken(token, 'access')).identity;
  if (owner && owner !== account.user._id) {
    return context.redirect(outcome({ error: 'other_user', isConflicting: 'true' }), 303);
  }
  const proof = provePlanLogin(account, owner ? 'association' : 'login');
  return context.redirect(outcome({ member: account.user._id, proof }), 303);
});

healthPlanPages.get('/done', (context) => {
  const title = context.req.query('error') ? 'Not connected' : 'One moment';
  return context.html(page(title, html`<h1>${title}</h1>The app goes on from here.`, { look: LOOK }));
});

function showLogin(query: string, error?: string) {
  return page(
    LOOK.name,
    html`<h1>Log in to your plan</h1>
      <form method="post" action="/pages/partner-login${START}${query}">
        ${error ? html`<p class="error" role="alert">${error}</p>` : ''}
        <div><label for="email">Email</label><input id="email" name="email" type="email" autocomplete="username" /></div>
        <button>Continue</button>
      </form>
      <p class="aside"><a href="${outcome({ error: 'left', isLogicalError: 'true' })}">Not now</a></p>`,
    { look: LOOK },
  );
}

function outcome(result: Record<string, string>): string {
  return `/pages/partner-login/done?${new URLSearchParams({ provider: 'pellor', method: 'postMessage', ...result })}`;
}
