/*
 * Lets the panel join a chat, write in it, send a card or end the visit over HTTP. The routes find
 * their chat through `conversation`, pass it to the clinician's functions and reply 204 without a
 * body.
 */
import { Hono } from 'hono';
import { isConversation } from '../../chats/chat';
import { endVisit, join, writeAsTyped } from '../../clinician/doctor-service';
import { sendables } from '../../clinician/sendables';
import { send } from '../../clinician/speak';
import { refuse } from '../../core/refuse';
import { anyChat } from '../main-backend/chat-control';

const routes = new Hono();

/** Acts in the clinician's place. With the clock stopped, they do nothing by themselves. */
export const clinicianControl = { path: '/control/clinician', routes };

routes.post('/:chatId/join', (context) => {
  join(conversation(context.req.param('chatId')));
  return context.body(null, 204);
});

/** {"text": "How do you feel today?"} */
routes.post('/:chatId/write', async (context) => {
  const { text } = await context.req.json<{ text?: string }>();
  // The chat is looked up first, so an unfit chat is refused before a missing text. An empty text
  // is refused like a missing one.
  writeAsTyped(conversation(context.req.param('chatId')), text || refuse(400, 'no_text'));
  return context.body(null, 204);
});

routes.post('/:chatId/send/:name', (context) => {
  // Matches the exact `name`, not the label that the panel shows.
  const sendable = sendables.find(({ name }) => name === context.req.param('name')) ?? refuse(404, 'no_such_sendable');
  send(conversation(context.req.param('chatId')), sendable);
  return context.body(null, 204);
});

routes.post('/:chatId/end', (context) => {
  endVisit(conversation(context.req.param('chatId')));
  return context.body(null, 204);
});

function conversation(chatId: string) {
  const chat = anyChat(chatId);
  // A chat that exists but is not yet a conversation gets 409, so the clinician's functions
  // receive conversations alone.
  return isConversation(chat) ? chat : refuse(409, 'still_with_the_interviewer');
}
