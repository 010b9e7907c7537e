import { Hono } from 'hono';
import type { FooterAction, FooterPayload } from '#/wire/src/chat';
import { isServed } from '../../catalogue/states';
import { type Chat, chatOf, isConversation } from '../../chats/chat';
import { acceptReferral } from '../../clinician/accept-referral';
import { goOn, takeAction } from '../../clinician/doctor-service';
import { footerOf } from '../../clinician/footers';
import { visitOf } from '../../clinician/visit';
import { createConditionPages } from '../../conditions/condition-pages';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { offersOf } from '../../dialogue/open-results';
import type { SignedIn } from '../../people/signed-in';

/** What stands below a conversation or its results. */
export const footerRoutes = new Hono<SignedIn>();

const FIRST_FORM = '/chats/:chatId/zelkmd_footer';

footerRoutes.get(`${FIRST_FORM}/payload`, (context) =>
  context.json(toFooter(chatOf(context.var.account, context.req.param('chatId')))),
);

footerRoutes.post(`${FIRST_FORM}/refresh`, (context) =>
  context.json(toFooter(chatOf(context.var.account, context.req.param('chatId')))),
);

footerRoutes.post(`${FIRST_FORM}/action`, async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  act(chat, await readBody<FooterAction>(context));
  return context.json(toFooter(chat));
});

footerRoutes.get('/zelkmd_footer', (context) =>
  context.json(toFooter(chatOf(context.var.account, context.req.query('chatId')))),
);

footerRoutes.get('/footer', (context) => {
  const chat = chatOf(context.var.account, context.req.query('chatId'));
  if (isConversation(chat)) visitOf(chat).hasOverlay = true;
  return context.json(toFooter(chat));
});

footerRoutes.patch('/zelkmd_footer/action', async (context) => {
  const chat = chatOf(context.var.account, context.req.query('chatId'));
  act(chat, await readBody<FooterAction>(context));
  return context.json(toFooter(chat));
});

footerRoutes.post('/footer/action', async (context) => {
  const { action = {} } = await readBody<{ action: FooterAction }>(context);
  act(chatOf(context.var.account, context.req.query('chatId')), action);
  return context.json({});
});

footerRoutes.get('/post_results_cta/:chatId', (context) =>
  context.json(offersOf(chatOf(context.var.account, context.req.param('chatId')))),
);

footerRoutes.get('/zelk4c/active_doctors/:chatId/:value', (context) => {
  const { doctor } = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(doctor ? [doctor] : []);
});

footerRoutes.post('/states/validate_whitelisted', async (context) => {
  const { selected_state: state } = await readBody<{ selected_state: string }>(context);
  return context.json({ is_whitelisted: isServed(state) });
});

footerRoutes.get('/ptt/:conditionId', (context) =>
  context.json(createConditionPages(context.req.param('conditionId'), new URL(context.req.url).origin)),
);

/** Whoever looks at the waiting room's footer is waiting in it. */
function toFooter(chat: Chat): FooterPayload {
  if (!isConversation(chat)) return footerOf(chat);
  goOn(chat);
  const footer = footerOf(chat);
  visitOf(chat).meanwhile.opensCheckout = undefined;
  return footer;
}

function act(chat: Chat, action: Partial<FooterAction>): void {
  if (!isConversation(chat)) refuse(409, 'still_with_the_interviewer');
  acceptReferral(chat, action.key);
  takeAction(chat, action);
}
