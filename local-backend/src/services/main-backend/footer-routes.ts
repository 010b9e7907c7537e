import { Hono } from 'hono';
import type { FooterAction, FooterPayload, ResultsCallToAction } from '#/wire/src/chat';
import { isServed } from '../../catalogue/states';
import { type Chat, chatOf } from '../../chats/chat';
import { readBody } from '../../core/read-body';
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

footerRoutes.on('GET', ['/zelkmd_footer', '/footer'], (context) =>
  context.json(toFooter(chatOf(context.var.account, context.req.query('chatId')))),
);

footerRoutes.patch('/zelkmd_footer/action', async (context) => {
  act(chatOf(context.var.account, context.req.query('chatId')), await readBody<FooterAction>(context));
  return context.json({});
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

/** "live_visit" checks the member in: from then on a clinician has the case. */
function act(chat: Chat, { key }: Partial<FooterAction>): void {
  if (key === 'live_visit') chat.status = 'in_progress';
}

function toFooter({ status, type }: Chat): FooterPayload {
  if (status === 'in_progress' || type === 'care_team') return { state: 'async_input_footer', footer_input: {} };
  if (status !== 'pending') return { state: 'hide' };
  return {
    state: 'waiting_room_no_input_footer',
    banner: { type: 'no_input', text: { type: 'text', value: 'A clinician will be with you soon.' } },
  };
}
