import type { Context } from 'hono';
import { accountById } from '../people/accounts';
import { readToken } from '../people/tokens';
import { inSpanish } from './in-spanish';
import { mapTexts } from './map-texts';

/**
 * The content holds all languages, live messages and campaigns come in their reader's, and the panel beside the phone speaks
 * to developers.
 */
const AS_IT_IS = /^\/((content|analytics|live)\/.*)?$/;

/** The last thing that happens to an answer. */
export async function answerInSpanish(context: Context): Promise<void> {
  if (AS_IT_IS.test(context.req.path) || !(await readLanguage(context)).startsWith('es')) return;
  const type = context.res.headers.get('content-type') ?? '';
  if (type.startsWith('application/json')) {
    const body = mapTexts(await context.res.json(), (text) => inSpanish(text));
    context.res = new Response(JSON.stringify(body), context.res);
  } else if (type.startsWith('text/html')) {
    context.res = new Response(pageInSpanish(await context.res.text()), context.res);
  }
}

/** The app names it in a page's address and in a request's headers. What has neither is in the account's language. */
async function readLanguage({ req }: Context): Promise<string> {
  const named = req.query('lang') ?? req.header('accept-language');
  if (named !== undefined) return named;
  const claims = await readToken(req.header('authorization'), 'access').catch(() => undefined);
  return accountById(claims?.identity ?? '')?.user.settings.locale ?? '';
}

const CODE = /<(script|style)\b.*?<\/\1>/;
const WORDS = /(?<=>\s*)[^<>\s][^<>]*?(?=\s*<)|(?<= (?:aria-label|title|placeholder)=")[^"]+/;

export function pageInSpanish(html: string, translate: (text: string) => string = inSpanish): string {
  const parts = new RegExp(`${CODE.source}|${WORDS.source}`, 'gs');
  return html
    .replace('<html lang="en">', '<html lang="es">')
    .replace(parts, (part, code) => (code ? part : translate(part)));
}
