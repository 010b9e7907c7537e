import { Hono } from 'hono';
import { chatsOf } from '../../chats/chat';
import type { SignedIn } from '../../people/signed-in';

/** Messages over all chats. */
export const messageRoutes = new Hono<SignedIn>();

/** What others wrote since the app last asked. */
messageRoutes.get('/messages', (context) => {
  const since = Number(context.req.query('timestamp')) || 0;
  const userId = context.var.account.user._id;
  const response = chatsOf(context.var.account).flatMap((chat) =>
    chat.messages
      .filter(({ sender_id, timestamp = 0 }) => sender_id !== userId && timestamp > since)
      .map((message) => ({ interviewId: chat.id, userId, message })),
  );
  return context.json({ sync_timestamp: Date.now(), response });
});

messageRoutes.post('/messages/:messageId/ack', (context) => context.body(null, 204));
