import { Hono } from 'hono';
import type { FooterAction, FooterPayload, ResultsCallToAction } from '#/wire/src/chat';
import { isServed } from '../../catalogue/states';
import { type Chat, chatOf, isConversation } from '../../chats/chat';
import { callClinician, takeAction } from '../../clinician/doctor-service';
import { footerOf } from '../../clinician/footers';
import { visitOf } from '../../clinician/visit';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { createConditionPages } from './condition-pages';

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

footerRoutes.get('/post_results_cta/:chatId', (context) => {
  chatOf(context.var.account, context.req.param('chatId'));
  const offers: ResultsCallToAction = {
    post_results_cta: [
      {
        value: 'talk_to_clinician',
        display: 'Talk to a clinician',
        source: 'post_results',
        valueHandler: { type: 'direct' },
      },
    ],
  };
  return context.json(offers);
});

footerRoutes.get('/zelk4c/active_doctors/:chatId/:value', (context) => {
  const { doctor } = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(doctor ? [doctor] : []);
});

footerRoutes.post('/states/validate_whitelisted', async (context) => {
  const { selected_state: state } = await readBody<{ selected_state: string }>(context);
  return context.json({ is_whitelisted: isServed(state) });
});

footerRoutes.get('/ptt/:conditionId', (context) =>
  context.json(createConditionPages(context.req.param('conditionId'))),
);

/** Whoever looks at the waiting room's footer is waiting in it. */
function toFooter(chat: Chat): FooterPayload {
  if (isConversation(chat)) callClinician(chat);
  return footerOf(chat);
}

function act(chat: Chat, action: Partial<FooterAction>): void {
  if (!isConversation(chat)) refuse(409, 'still_with_the_interviewer');
  takeAction(chat, action);
}
