import type { Context } from 'hono';
import { ONE_TIME_CODE } from '../../people/people';

/** What the e-mail offers to open. The app takes it over; a browser gets a page that says so. */
export function emailLink(context: Context, variant: 'login' | 'assoc', email: string): string {
  const query = new URLSearchParams({ code: ONE_TIME_CODE, variant, login_email: email });
  return `${new URL(context.req.url).origin}/identity/api/v1/login_email?${query}`;
}
