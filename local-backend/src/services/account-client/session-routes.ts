import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { accountByContact } from '../../people/accounts';
import { sendCode } from '../../people/login-codes';
import { issuePair } from '../../people/tokens';
import { emailLink } from '../identity/email-link';
import { type FlowConfirmation, finishFlow, startFlow } from './code-flows';

export const sessionRoutes = new Hono();

sessionRoutes.post('/api/v2/account/session/login/send/phone', async (context) => {
  const { phoneNumber = '' } = await readBody<{ phoneNumber: string }>(context);
  if (!accountByContact(phoneNumber)) refuse(404, 'not_valid');
  sendCode(phoneNumber, 'sms');
  return context.json({ flowId: startFlow(phoneNumber) });
});

sessionRoutes.post('/api/v2/account/session/login/send/email', async (context) => {
  const { email = '' } = await readBody<{ email: string }>(context);
  if (!accountByContact(email)) refuse(404, 'not_valid');
  sendCode(email, 'email', emailLink(context, 'login', email));
  return context.json({ flowId: startFlow(email) });
});

sessionRoutes.post('/api/v2/account/session/login/confirm/phone', async (context) => {
  const contact = finishFlow(await readBody<FlowConfirmation>(context));
  const account = accountByContact(contact) ?? refuse(404, 'not_valid');
  return context.json(await issuePair(account.user._id, 'drelm_app', 'main'));
});
