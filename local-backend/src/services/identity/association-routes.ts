import { Hono } from 'hono';
import type { LoginCodeChannel } from '#/wire/src/users';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { accountByContact, removeAccount, toIdentityUser } from '../../people/accounts';
import { associateEmail, associatePhone, confirmEmail, confirmPhone } from '../../people/associate-contact';
import { acceptCode, sendCode } from '../../people/login-codes';
import { acceptPlanLogin } from '../../people/plan-logins';
import { requireSelf, type SignedIn, signedIn } from '../../people/signed-in';
import { emailLink } from './email-link';

/** What a logged-in person does with the ways to log in. */
export const associationRoutes = new Hono<SignedIn>();

associationRoutes.use(signedIn('identity'));
associationRoutes.use('/users/:id/*', async (context, next) => {
  requireSelf(context.var.account, context.req.param('id'));
  await next();
});

associationRoutes.get('/users/:id', (context) => context.json(toIdentityUser(context.var.account)));

associationRoutes.delete('/users/:id', (context) => {
  removeAccount(context.var.account);
  return context.body(null, 204);
});

associationRoutes.post('/users/:id/login_phone', async (context) => {
  const body = await readBody<{ login_phone: string | null; channel: LoginCodeChannel }>(context);
  if (!body.login_phone) {
    // A visitor left the sign-up halfway: the number is free again.
    context.var.account.phone = undefined;
    return context.json({});
  }
  associatePhone(context.var.account, body.login_phone, body.channel);
  return context.json({});
});

associationRoutes.post('/users/:id/login_phone_confirm', async (context) => {
  const { login_phone: phone = '', code } = await readBody<{ login_phone: string; code: string }>(context);
  confirmPhone(context.var.account, phone, code);
  return context.json({ result: toIdentityUser(context.var.account) });
});

associationRoutes.post('/users/:id/zelkfc_phone', async (context) => {
  const { zelkfc_phone: phone = '' } = await readBody<{ zelkfc_phone: string }>(context);
  sendCode({ account: context.var.account, purpose: 'doctor-service' }, phone, 'sms');
  return context.json({});
});

associationRoutes.post('/users/:id/zelkfc_phone_confirm', async (context) => {
  const { login_phone: phone = '', code } = await readBody<{ login_phone: string; code: string }>(context);
  const { account } = context.var;
  acceptCode({ account, purpose: 'doctor-service' }, phone, code);
  // Doctors may call somebody on a number with which another member logs in.
  if (!accountByContact(phone)) account.phone ??= phone;
  return context.json({ result: toIdentityUser(context.var.account) });
});

associationRoutes.post('/users/:id/login_email', async (context) => {
  const { login_email: email = '' } = await readBody<{ login_email: string }>(context);
  associateEmail(context.var.account, email, emailLink(context, 'assoc', email));
  return context.json({});
});

associationRoutes.post('/users/:id/login_email_confirm', async (context) => {
  const { login_email: email = '', code } = await readBody<{ login_email: string; code: string }>(context);
  confirmEmail(context.var.account, email, code);
  return context.json({ result: toIdentityUser(context.var.account) });
});

associationRoutes.post('/pellor_associate', async (context) => {
  const { gen_token: token } = await readBody<{ gen_token: { proof?: string } }>(context);
  const { user } = context.var.account;
  if (acceptPlanLogin(token?.proof, 'association') !== user._id) refuse(403, 'other_user');
  user.settings.pellorSync = true;
  return context.json({});
});
