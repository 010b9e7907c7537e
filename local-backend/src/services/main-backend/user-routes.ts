/*
 * Reads and changes the signed-in user, along with the location, live keys, identity and signed
 * disclaimers. One guard compares the id in the path with the account; after it, handlers work on
 * the account from the context and don't read the path again. Changes to the user go through
 * updateUser, while disclaimers are kept apart, by owner.
 */
import { Hono } from 'hono';
import type { UserChanges } from '#/wire/src/users';
import { keptByOwner } from '../../core/kept-by-owner';
import { readBody } from '../../core/read-body';
import { claimIdentity } from '../../people/identity-registrations';
import { requireSelf, type SignedIn } from '../../people/signed-in';
import { issuePair } from '../../people/tokens';
import { updateUser } from '../../people/update-user';
import { liveKeysOf } from '../live/live-keys';

export const userRoutes = new Hono<SignedIn>();

/**
 * The function makes a new list for each owner, so that no two share one.
 */
const signedDisclaimers = keptByOwner<unknown[]>(() => []);

userRoutes.use('/:id/*', async (context, next) => {
  requireSelf(context.var.account, context.req.param('id'));
  await next();
});

userRoutes.get('/:id', (context) => context.json(context.var.account.user));

userRoutes.patch('/:id', async (context) =>
  context.json(updateUser(context.var.account, await readBody<UserChanges>(context))),
);

userRoutes.patch('/:id/merge', async (context) =>
  context.json(updateUser(context.var.account, await readBody<UserChanges>(context))),
);

/** A visitor gets the identity service's tokens, too. */
userRoutes.post('/:id/associate_identity', async (context) => {
  const { token } = await readBody<{ token: string }>(context);
  claimIdentity(token);
  // The new tokens are made from the claims of the current session, not from the token in the
  // body, which is just claimed.
  const { identity, user_claims } = context.var.claims;
  return context.json(await issuePair(identity, user_claims.client_id, 'identity'));
});

userRoutes.patch('/:id/location', async (context) => {
  const { latitude, longitude } = await readBody<{ latitude: number; longitude: number }>(context);
  const { geo } = context.var.account.user.profile;
  // The order of the spread matters: "US" is a default that a stored country replaces, while the
  // new coordinates replace stored ones.
  updateUser(context.var.account, { profile: { geo: { country: 'US', ...geo, lat: latitude, lon: longitude } } });
  return context.json({});
});

userRoutes.get('/:id/pubnub-key', (context) => context.json(liveKeysOf(context.var.account.user._id)));

userRoutes.get('/:id/disclaimers', (context) => context.json(signedDisclaimers.get(context.var.account.user._id)));

userRoutes.post('/:id/disclaimers/signed', async (context) => {
  // The body is a bare array, not an object with fields.
  const disclaimers = await context.req.json<unknown[]>();
  // Nothing is stored back, so this relies on get handing out the kept list itself.
  signedDisclaimers.get(context.var.account.user._id).push(...disclaimers);
  return context.json({});
});
