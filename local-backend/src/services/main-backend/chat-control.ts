import { Hono } from 'hono';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { addMessage, type Chat, chats } from '../../chats/chat';
import { sayLive } from '../../chats/publish';
import { say } from '../../chats/say';
import type { ClinicianVisit } from '../../chats/visit';
import { refuse } from '../../core/refuse';
import { newChat } from '../../dialogue/create-chat';
import { accountById } from '../../people/accounts';
import { bringForward } from '../../visits/visit-course';

const routes = new Hono();

export const chatControl = { path: '/control/chats', routes };

/** {"owner": "ana", "messages": […]}: a chat that holds just these, and that no interviewer leads. */
routes.post('/', async (context) => {
  const { owner, messages = [], clinicianVisit, ...fields } = await context.req.json<NewConversation>();
  const account = accountById(owner) ?? refuse(404, 'user_not_found');
  const chat: Chat = { ...newChat(account, { type: 'anamnestic' }), ...fields };
  if (clinicianVisit) chat.clinicianVisit = { meanwhile: {}, ...clinicianVisit };
  for (const message of messages) addMessage(chat, say(message));
  chats.current.unshift(chat);
  return context.json({ id: chat.id });
});

interface NewConversation extends Partial<Omit<Chat, 'messages' | 'clinicianVisit'>> {
  owner: string;
  messages?: SaidMessage[];
  clinicianVisit?: Pick<ClinicianVisit, 'phase'> & Partial<ClinicianVisit>;
}

/** The newest first; `?owner=ana` for one account's. */
routes.get('/', (context) => {
  const owner = context.req.query('owner');
  return context.json(chats.current.filter(({ ownerId }) => !owner || ownerId === owner));
});

routes.get('/:chatId', (context) => context.json(anyChat(context.req.param('chatId'))));

/** {"messages": […]}: added to the chat and sent live. */
routes.post('/:chatId/messages', async (context) => {
  const { messages } = await context.req.json<{ messages: SaidMessage[] }>();
  sayLive(anyChat(context.req.param('chatId')), messages.map(say));
  return context.body(null, 204);
});

/** {"inMinutes": 10}: books the chat's visit for then. A visit in progress becomes a live one. */
routes.post('/:chatId/booking', async (context) => {
  const { inMinutes } = await context.req.json<{ inMinutes?: number }>();
  const chat = anyChat(context.req.param('chatId'));
  chat.visitAt = Math.floor(Date.now() / 1000) + Math.round((inMinutes ?? refuse(400, 'no_time')) * 60);
  chat.isCheckedIn = false;
  bringForward(chat, chat.visitAt * 1000);
  return context.body(null, 204);
});

export function anyChat(id: string | undefined): Chat {
  return chats.current.find((chat) => chat.id === id) ?? refuse(404, 'chat_not_found');
}
