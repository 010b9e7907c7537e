import type { Context } from 'hono';
import { html } from 'hono/html';
import { HTTPException } from 'hono/http-exception';
import { refuse } from '../../../core/refuse';
import { issueLogin } from '../../../people/tokens';
import { page } from '../page';
import { type AccountEdition, accountEditions } from './editions';
import { type AccountTexts, accountTexts, isAccountText } from './texts';
import { type Ending, tokenAddress } from './token-address';

/** What every page of the account web app needs to know of its request. */
export interface Visit {
  context: Context;
  edition: AccountEdition;
  texts: AccountTexts;
  /** "?lang=es&client=native", kept from page to page. */
  query: string;
  /** Address of the edition's pages. */
  base: string;
}

export function readVisit(context: Context): Visit {
  const slug = context.req.param('slug') ?? '';
  const edition = accountEditions[slug] ?? refuse(404, 'no_edition');
  return {
    context,
    edition,
    texts: accountTexts,
    query: new URL(context.req.url).search,
    base: `/pages/account-ui/${slug}`,
  };
}

export function show({ context, edition }: Visit, title: string, content: ReturnType<typeof html>) {
  const showsBrand = context.req.query('client') !== 'native';
  return context.html(page(title, content, { look: edition, showsBrand }));
}

export function showError({ texts }: Visit, code: string | undefined) {
  if (!code) return '';
  return html`<p class="error" role="alert">${isAccountText(code) ? texts[code] : code}</p>`;
}

/** In place of what the link of an e-mail has led to. */
export function showSpentLink(visit: Visit, more: ReturnType<typeof html> | string = '') {
  const { linkOver, newLink } = visit.texts;
  return show(visit, linkOver, html`<h1>${linkOver}</h1><p>${newLink}</p>${more}`);
}

export async function finish({ context, edition }: Visit, userId: string, ending: Ending): Promise<Response> {
  return context.redirect(tokenAddress(ending, await issueLogin(userId, edition.clientId)), 303);
}

/** The code of a refusal, so that a page can say it in words. */
export async function refusalOf(step: () => unknown): Promise<string | undefined> {
  try {
    await step();
    return undefined;
  } catch (refusal) {
    if (!(refusal instanceof HTTPException)) throw refusal;
    const { error } = await refusal.getResponse().json();
    return String(error);
  }
}
