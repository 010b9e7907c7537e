import { Hono } from 'hono';
import { isConversation } from '../../chats/chat';
import { CLINICIAN_ID } from '../../clinician/sendable';
import { videoCall } from '../../clinician/sendables/video-call';
import { send } from '../../clinician/speak';
import { refuse } from '../../core/refuse';
import { anyChat } from '../main-backend/chat-control';
import { issueVideoToken, VIDEO_KEY } from './video-keys';
import { openVisitCall } from './visit-calls';

const routes = new Hono();

export const videoControl = { path: '/control/video', routes };

/** Calls the member of the chat. The reply has what the clinician's end of the call needs to take part. */
routes.post('/:chatId', async (context) => {
  const chat = anyChat(context.req.param('chatId'));
  if (!isConversation(chat)) refuse(409, 'still_with_the_interviewer');
  const { sessions } = openVisitCall(chat);
  // A member who is in the call already needs no card.
  if (!sessions.length) send(chat, videoCall);
  return context.json({ call: openVisitCall(chat), token: await issueVideoToken(CLINICIAN_ID), apiKey: VIDEO_KEY });
});
