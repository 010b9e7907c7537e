import type { Context } from 'hono';
import { accountByContact, isConfirmed } from '../../people/accounts';
import { ONE_TIME_CODE } from '../../people/people';
import { startedSlug } from '../pages/account-ui/editions';

/** What the e-mail offers to open. The app takes it over; a browser gets a page that says so. */
export function emailLink(context: Context, variant: 'login' | 'assoc', email: string): string {
  const query = new URLSearchParams({ code: ONE_TIME_CODE, variant, login_email: email });
  return `${new URL(context.req.url).origin}/identity/api/v1/login_email?${query}`;
}

/** Logs in. With an address that nobody has confirmed it opens the page that asks for the birth date, too. */
export function loginLink(context: Context, email: string): string {
  const account = accountByContact(email);
  return account && !isConfirmed(account, email) ? passwordLink(context, email) : emailLink(context, 'login', email);
}

/** Opens a page, in the browser, on which a new password takes the place of a forgotten one. */
export function passwordLink(context: Context, email: string, slug = startedSlug()): string {
  const query = new URLSearchParams({ code: ONE_TIME_CODE, login_email: email });
  const { lang } = context.req.query();
  if (lang) query.set('lang', lang);
  return `${new URL(context.req.url).origin}/pages/account-ui/${slug}/new-password?${query}`;
}
