import { Hono } from 'hono';
import { isServed } from '../../catalogue/states';
import { chatOf, chatsOf, unreadMessages } from '../../chats/chat';
import { tells } from '../../clinician/heard';
import { createConditionPages } from '../../conditions/condition-pages';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { listedChatsOf, ongoingPrimaryCareOf } from '../../dialogue/listed-chats';
import { offersOf } from '../../dialogue/open-results';
import { covidCheckAnswer } from '../../interviews/results/results';
import type { SignedIn } from '../../people/signed-in';
import { hearDoubt } from '../../prescribing/medicine-check';

/** What else a chat is asked for or told. */
export const chatActionRoutes = new Hono<SignedIn>();

chatActionRoutes.get('/all/unread_messages_count', (context) => {
  const counts = listedChatsOf(context.var.account).map((chat) => unreadMessages(chat).length);
  return context.json(counts.reduce((sum, count) => sum + count, 0));
});

chatActionRoutes.get('/check/completed_visits', (context) => {
  const asked = ['chat_ids', 'chat_ids[]', 'chief_case_ids', 'chief_case_ids[]'].flatMap(
    (key) => context.req.queries(key) ?? [],
  );
  const closed = chatsOf(context.var.account).filter((chat) => chat.status === 'closed');
  return context.json(closed.some((chat) => asked.includes(chat.id) || asked.includes(chat.caseId)));
});

chatActionRoutes.get('/primary_care/ongoing_care', (context) => {
  const chat = ongoingPrimaryCareOf(context.var.account);
  return context.json(chat ? { id: chat.id } : null);
});

chatActionRoutes.post('/:chatId/case_note', async (context) => {
  const { case_note: note } = await readBody<{ case_note: string }>(context);
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  if (note && note !== chat.caseNote && tells({ type: 'text', data: { text: note } })) hearDoubt(chat);
  chat.caseNote = note;
  return context.json({});
});

chatActionRoutes.post('/:chatId/track_event', (context) => {
  chatOf(context.var.account, context.req.param('chatId'));
  return context.json({});
});

chatActionRoutes.post('/:chatId/close_visit_message', (context) => {
  chatOf(context.var.account, context.req.param('chatId')).status = 'closed';
  return context.json({});
});

/** A ready answer, which the app sends into the chat as it is. */
chatActionRoutes.post('/:chatId/cta', async (context) => {
  const { assessments_card_ctas } = offersOf(chatOf(context.var.account, context.req.param('chatId')));
  const { type = '' } = await readBody<{ type: string }>(context);
  return context.json(assessments_card_ctas?.[0]?.enabled ? { message: covidCheckAnswer(type) } : {});
});

/** A text, because it is shown as it comes. */
chatActionRoutes.get('/:chatId/get_wait_time', (context) => {
  const { status } = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(status === 'pending' ? '15 min' : '-1');
});

chatActionRoutes.patch('/:chatId/last_visit/region', async (context) => {
  chatOf(context.var.account, context.req.param('chatId'));
  const { selected_state: state } = await readBody<{ selected_state: { display: string; value: string } }>(context);
  if (!isServed(state?.value)) refuse(409, 'no_clinicians');
  return context.json({});
});

chatActionRoutes.get('/:chatId/ptt/:conditionId', (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(createConditionPages(context.req.param('conditionId'), new URL(context.req.url).origin, chat));
});
