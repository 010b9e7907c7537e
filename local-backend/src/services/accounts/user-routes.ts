/*
 * Serves what belongs to the user: profile, onboarding, link to the hospital, identity check and
 * removal. A request passes the sign-in check, then, on paths with a user id, the check that the
 * id is the caller's own, and only then reaches its handler. The handlers therefore take the
 * account from the context and do not look at the id again. Linking to the hospital has to come
 * before the children can be fetched from there.
 */
import { Hono } from 'hono';
import type { AccountUser } from '#/wire/src/accounts';
import type { AccountProfile } from '#/wire/src/users';
import { shared } from '../../../../configuration/shared';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { findVerification } from '../../identity-check/inquiries';
import { givenEmail, removeAccount } from '../../people/accounts';
import { createMember } from '../../people/members';
import { patientIdentifiers } from '../../people/patients';
import { people } from '../../people/people';
import { requireSelf, type SignedIn, signedIn } from '../../people/signed-in';

export const userRoutes = new Hono<SignedIn>();

// Also guards the patient and agreement routes, which are mounted after these at the same root.
userRoutes.use(signedIn());

for (const path of ['/user/:userId/*', '/account/:userId/*']) {
  userRoutes.use(path, async (context, next) => {
    requireSelf(context.var.account, context.req.param('userId'));
    await next();
  });
}

userRoutes.get('/user/:userId', (context) => {
  // An account that says nothing about onboarding counts as done with it; only an explicit `false`
  // reports it as open.
  const { user, onboardingCompleted = true, onboardingIntentId } = context.var.account;
  const intent = onboardingIntentId ? { id: onboardingIntentId } : undefined;
  const found: AccountUser & { id: string } = { id: user._id, onboarding: { completed: onboardingCompleted, intent } };
  return context.json(found);
});

userRoutes.get('/user/:userId/profile', (context) => {
  const { account } = context.var;
  const { phone, user } = account;
  const profile: AccountProfile = {
    email: givenEmail(account),
    isEmailVerified: !account.unconfirmedEmail,
    phoneNumber: phone,
    languageCode: user.settings.locale,
  };
  return context.json(profile);
});

userRoutes.patch('/user/:userId/profile', async (context) => {
  const { languageCode } = await readBody<AccountProfile>(context);
  // A missing or empty language keeps the present one. Other fields of the profile are ignored
  // here.
  if (languageCode) context.var.account.user.settings.locale = languageCode;
  return context.json({});
});

userRoutes.post('/user/:userId/onboarding', async (context) => {
  const { completed } = await readBody<{ completed: boolean }>(context);
  context.var.account.onboardingCompleted = completed;
  return context.json({});
});

/** The hospital knows the user from then on. */
userRoutes.post('/user/:userId/link-external', (context) => {
  // Adds to the list and replaces nothing, so linking twice leaves two identifiers.
  const system = shared.ZELK_EPIC_ID_SYSTEM ?? '';
  patientIdentifiers.get(context.var.account.user._id).push({ system, value: newId('ehr') });
  return context.json({});
});

userRoutes.get('/user/:userId/latest-identifiers', (context) =>
  context.json(patientIdentifiers.get(context.var.account.user._id)),
);

/** What the identity check found: in one chat, or the latest. */
userRoutes.get('/verification/persona/', (context) => {
  const { chatId, sandbox } = context.req.query();
  // Keeps three cases apart: no `sandbox` in the query puts no limit on the search, `true` becomes
  // true, and other text becomes false.
  const place = { chatId, sandbox: sandbox === undefined ? undefined : sandbox === 'true' };
  return context.json(findVerification(context.var.account, place) ?? refuse(404, 'no_verification'));
});

userRoutes.delete('/account/:userId', (context) => {
  removeAccount(context.var.account);
  return context.body(null, 204);
});

/** The hospital knows one child of everybody in `people` who has none here yet. Whoever signs up knows their own children. */
userRoutes.post('/account/:userId/dependent-sync', (context) => {
  const { user, members } = context.var.account;
  // The identifier is the one that `link-external` adds, so a user who has not been linked gets
  // 409 before a child is made.
  if (!patientIdentifiers.get(user._id).some(({ system }) => system === shared.ZELK_EPIC_ID_SYSTEM))
    refuse(409, 'not_linked');
  const child = { firstName: 'Sam', lastName: '', dob: '2018-05-20', gender: 'male' } as const;
  // An account with just its first member gets the child. After that there are two members, so a
  // second sync adds nobody. The answer is the same empty object whether or not somebody was
  // added.
  const isKnown = members.length === 1 && people.some(({ id }) => id === user._id);
  if (isKnown) members.push(createMember(newId('member'), child, { isMain: false, guardian: 'parent' }));
  return context.json({});
});
