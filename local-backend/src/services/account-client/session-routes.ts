/*
 * Logs somebody in who has no token yet: one request sends a code and answers with a flow id, the
 * next brings both back and gets a pair of tokens. These routes must stay free of the sign-in
 * check.
 */
import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { logInByCode, sendLoginCode } from '../../people/login-by-code';
import { issuePair } from '../../people/tokens';
import { loginLink } from '../identity/email-link';
import { contactOfFlow, type FlowConfirmation, startFlow } from './code-flows';

export const sessionRoutes = new Hono();

sessionRoutes.post('/api/v2/account/session/login/send/phone', async (context) => {
  const { phoneNumber = '' } = await readBody<{ phoneNumber: string }>(context);
  sendLoginCode(phoneNumber, 'sms');
  return context.json({ flowId: startFlow(phoneNumber) });
});

sessionRoutes.post('/api/v2/account/session/login/send/email', async (context) => {
  const { email = '' } = await readBody<{ email: string }>(context);
  sendLoginCode(email, 'email', loginLink(context, email));
  return context.json({ flowId: startFlow(email) });
});

sessionRoutes.post('/api/v2/account/session/login/confirm/phone', async (context) => {
  const { code, flowId } = await readBody<FlowConfirmation>(context);
  // The flow is looked up before the code is compared, so an unknown flow id is refused with 400
  // whatever the code.
  const { user } = logInByCode(contactOfFlow(flowId), code);
  return context.json(await issuePair(user._id, 'drelm_app', 'main'));
});
