/*
 * Lets somebody who is logged in see, change and confirm the contacts of their account, revoke a
 * token or remove the account. The sign-in check runs first and puts the account and the token's
 * claims on the context, from which the handlers read them. Adding a contact starts a flow; the
 * email confirmation finds the address through that flow's id, while the phone confirmation is
 * sent the number itself.
 */
import { Hono } from 'hono';
import type { AccountLogins } from '#/wire/src/users';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { type Account, givenEmail, removeAccount } from '../../people/accounts';
import { associateEmail, associatePhone, confirmEmail, confirmPhone } from '../../people/associate-contact';
import { type SignedIn, signedIn } from '../../people/signed-in';
import { partnerOf, revokeToken } from '../../people/tokens';
import { emailLink } from '../identity/email-link';
import { contactOfFlow, type FlowConfirmation, startFlow } from './code-flows';

export const ownAccountRoutes = new Hono<SignedIn>();

// Has to stand before the routes, as Hono runs handlers in the order of registration. The login
// routes share the same root and escape this check because they are mounted earlier.
ownAccountRoutes.use(signedIn());

ownAccountRoutes.post('/api/v2/account/verification/verify/email', async (context) => {
  const { code, flowId } = await readBody<FlowConfirmation>(context);
  confirmEmail(context.var.account, contactOfFlow(flowId), code);
  return context.json(toLogins(context.var.account));
});

ownAccountRoutes.post('/api/v2/account/token/revoke', async (context) => {
  const { token } = await readBody<{ token: string }>(context);
  await revokeToken(token, 'refresh');
  return context.json({});
});

ownAccountRoutes.delete('/api/v2/account', (context) => {
  // The id must be repeated in the query and match the account of the token, so a request without
  // it removes nothing.
  if (context.req.query('id') !== context.var.account.user._id) refuse(403, 'not_yours');
  removeAccount(context.var.account);
  return context.json({});
});

ownAccountRoutes.get('/api/v2/accounts/authenticated/user', (context) => context.json(toLogins(context.var.account)));

ownAccountRoutes.get('/api/accounts/authenticated/user/partner', (context) =>
  context.json({ partnerName: partnerOf(context.var.claims) }),
);

ownAccountRoutes.on(
  'POST',
  ['', '/update'].map((tail) => `/api/v2/accounts/authenticated/associate/phone${tail}`),
  async (context) => {
    const body = await readBody<{ phone: string; phoneNumber: string }>(context);
    // Either name of the field is accepted, and `phoneNumber` wins if both are sent. With only
    // `phone` in the body, that one is used.
    const phone = body.phoneNumber ?? body.phone ?? '';
    associatePhone(context.var.account, phone);
    return context.json({ flowId: startFlow(phone) });
  },
);

ownAccountRoutes.post('/api/v2/accounts/authenticated/associate/phone/confirm', async (context) => {
  const { phoneNumber = '', code } = await readBody<{ phoneNumber: string; code: string }>(context);
  confirmPhone(context.var.account, phoneNumber, code);
  return context.json(toLogins(context.var.account));
});

ownAccountRoutes.on(
  'POST',
  ['', '/update'].map((tail) => `/api/v2/accounts/authenticated/associate/email${tail}`),
  async (context) => {
    const { email = '' } = await readBody<{ email: string }>(context);
    // The link is built from the request and passed along, so the address can be confirmed by link
    // or by the code with the flow id returned below.
    associateEmail(context.var.account, email, emailLink(context, 'assoc', email));
    return context.json({ ...toLogins(context.var.account), flowId: startFlow(email) });
  },
);

ownAccountRoutes.post('/api/v2/accounts/authenticated/verification/resend/login_email', (context) => {
  const { account } = context.var;
  const { email, unconfirmedEmail } = account;
  // Without an address that waits for confirmation there is nothing to send again: 409 if the
  // account has a confirmed email, 404 if it has none at all.
  if (!unconfirmedEmail) return email ? refuse(409, 'already_verified') : refuse(404, 'not_valid');
  associateEmail(account, unconfirmedEmail, emailLink(context, 'assoc', unconfirmedEmail));
  return context.json({});
});

/**
 * An account without an email counts as not verified, and so does one with a new address still
 * waiting. A password counts as soon as the field is set.
 */
function toLogins(account: Account): AccountLogins {
  const loginEmail = givenEmail(account);
  return {
    loginPhone: account.phone,
    loginEmail,
    isEmailVerified: !!loginEmail && !account.unconfirmedEmail,
    hasPassword: account.password !== undefined,
  };
}
