import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** The single logout, and the login that may follow it. */
export const logoutPages = new Hono();

logoutPages.get('/logout', (context) => {
  const { lang, post_logout_redirect_uri: next = '/pages/login' } = context.req.query();
  const query = lang ? `${next.includes('?') ? '&' : '?'}lang=${encodeURIComponent(lang)}` : '';
  return context.html(
    page(
      'Logged out',
      html`<h1>You are logged out</h1><p>See you soon.</p><a class="button" href="${safe(next + query)}">Log in again</a>`,
      { showsBrand: false },
    ),
  );
});

logoutPages.get('/login', (context) => {
  const { lang } = context.req.query();
  const query = new URLSearchParams({ from: 'logout', client: 'native', ...(lang && { lang }) });
  return context.redirect(`/pages/account-ui/redurivore/login?${query}`);
});

/** A link may lead to a page, never run a script. */
function safe(address: string): string {
  return /^(https?:\/)?\//.test(address) ? address : '/pages/login';
}
