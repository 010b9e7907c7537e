/*
 * Tells which agreements an account still has to sign, with a link to the text of each, and
 * records the signatures. Both routes let users act for themselves only and read from the query
 * who signs for whom. They rely on the sign-in check in `userRoutes`, which is mounted before
 * them.
 */
import { type Context, Hono } from 'hono';
import { type RequiredAgreements, SigneeType } from '#/wire/src/users';
import { readBody } from '../../core/read-body';
import { requiredAgreements, type Signing, signAgreements } from '../../people/agreements';
import { requireSelf, type SignedIn } from '../../people/signed-in';

export const agreementRoutes = new Hono<SignedIn>();

agreementRoutes.get('/legalAgreement/:userId/required', (context) => {
  const { account } = context.var;
  requireSelf(account, context.req.param('userId'));
  const renewalsOnly = context.req.query('renewalsOnly') === 'true';
  const agreements = requiredAgreements(account, readSigning(context), renewalsOnly);
  // The links start with the address the client itself used, so they can be opened from wherever
  // the request came.
  const { origin } = new URL(context.req.url);
  const links = agreements.map((agreement) => [agreement, { link: `${origin}/pages/site/legal/${agreement}` }]);
  const required: RequiredAgreements = { agreements, agreement_links: Object.fromEntries(links) };
  return context.json(required);
});

agreementRoutes.patch('/legalAgreement/:userId', async (context) => {
  const { account } = context.var;
  requireSelf(account, context.req.param('userId'));
  const { agreements = [] } = await readBody<{ agreements: string[] }>(context);
  signAgreements(account, readSigning(context), agreements);
  return context.json({});
});

function readSigning(context: Context): Signing {
  const { patientId, signee, age } = context.req.query();
  // Query values are plain text. A signee that is not in the enum becomes undefined, and a missing
  // or unreadable age becomes 0: `Number('abc')` is NaN, which is falsy.
  return { patientId, signee: Object.values(SigneeType).find((known) => known === signee), age: Number(age) || 0 };
}
