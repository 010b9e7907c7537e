import { createMiddleware } from 'hono/factory';
import { refuse } from '../core/refuse';
import { type Account, accountById, memberOf } from './accounts';
import { type Audience, readToken, type TokenClaims } from './tokens';

export interface SignedIn {
  Variables: { account: Account; claims: TokenClaims };
}

/** Lets only requests with a valid access token through, and says whose they are. */
export function signedIn(audience: Audience = 'main') {
  return createMiddleware<SignedIn>(async (context, next) => {
    const claims = await readToken(context.req.header('authorization'), 'access');
    if (audience === 'main' && claims.audience !== 'main') refuse(401, 'identity_token');
    context.set('claims', claims);
    context.set('account', accountById(claims.identity) ?? refuse(401, 'user_gone'));
    await next();
  });
}

/** Refuses a request whose query parameter of this name is the id of somebody outside the caller's family. */
export function familyOnly(parameter: string) {
  return createMiddleware<SignedIn>(async (context, next) => {
    for (const id of context.req.queries(parameter) ?? []) memberOf(context.var.account, id);
    await next();
  });
}

/** A user id in a path is the caller's own, or a word for it. */
export function requireSelf(account: Account, id: string | undefined): void {
  if (id !== 'authenticated' && id !== 'me' && id !== account.user._id) refuse(403, 'not_yours');
}
