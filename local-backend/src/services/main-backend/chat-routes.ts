import { Hono } from 'hono';
import type { AnswerBody, NewCase, SyncInfo } from '#/wire/src/chat';
import { readLimit } from '../../catalogue/read-limit';
import { chatOf, chats } from '../../chats/chat';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { answerChat, undoFrom } from '../../dialogue/answer-chat';
import { toPreviousMessages, toProgress, toServerCase, toStartRecord } from '../../dialogue/chat-records';
import { createChat } from '../../dialogue/create-chat';
import { listedChatsOf } from '../../dialogue/listed-chats';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { partnerOf } from '../../people/tokens';
import { hearQuestionnaire } from '../../questionnaires/as-messages';

/** A chat, its messages and its answers. */
export const chatRoutes = new Hono<SignedIn>();

chatRoutes.get('/', (context) => {
  const { account } = context.var;
  const { chatType, patient_id: patientId, get_onboarding_cases: withOnboarding } = context.req.query();
  const memberId = patientId && memberOf(account, patientId).id;
  const found = listedChatsOf(account).filter(
    (chat) =>
      (!chatType || chat.type === chatType) &&
      (!memberId || chat.memberId === memberId) &&
      (withOnboarding !== 'false' || chat.type !== 'onboarding'),
  );
  return context.json({ cases: found.map(toServerCase) });
});

chatRoutes.post('/', async (context) =>
  context.json(
    toStartRecord(createChat(context.var.account, await readBody<NewCase>(context), partnerOf(context.var.claims))),
  ),
);

chatRoutes.get('/:chatId', (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(toStartRecord(chat, readLimit(context.req.query('messagesLimit'))));
});

/** Either marks the chat read, or says what it is opened for. */
chatRoutes.patch('/:chatId', async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const { last_message_read: read } = await readBody<{ last_message_read: string; intent: string }>(context);
  if (read) chat.lastReadId = read;
  return context.json({});
});

chatRoutes.delete('/:chatId', (context) => {
  const removed = chatOf(context.var.account, context.req.param('chatId'));
  chats.current = chats.current.filter((chat) => chat !== removed);
  return context.json({});
});

chatRoutes.get('/:chatId/messages', (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const { lastMessageId, messagesLimit } = context.req.query();
  return context.json(toPreviousMessages(chat, lastMessageId, readLimit(messagesLimit)));
});

chatRoutes.post('/:chatId/messages', async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const body = await readBody<AnswerBody>(context);
  return context.json(hearQuestionnaire(chat, body) ?? answerChat(context.var.account, chat, body));
});

chatRoutes.get('/:chatId/messages/:messageId', (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const message = chat.messages.find(({ _id }) => _id === context.req.param('messageId'));
  return context.json(message ?? refuse(404, 'message_not_found'));
});

chatRoutes.on('DELETE', ['/:chatId/messages/:messageId', '/:chatId/messages_undo/:messageId'], async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const { syncInfo } = await readBody<{ syncInfo: SyncInfo }>(context);
  undoFrom(chat, context.req.param('messageId'), syncInfo);
  return context.json(toProgress(chat));
});
