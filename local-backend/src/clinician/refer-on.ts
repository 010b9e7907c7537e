import { type Chat, isConversation } from '../chats/chat';
import { sittingOf } from '../chats/interview-chat';
import { type Said, say } from '../chats/say';
import { SEEN_IN_PERSON } from '../interviews/complaint';
import { matterOf } from './answers/matter-of';
import { onlyRefers } from './answers/topics';

/**
 * Notes whether a clinician could say no more than who else can help, which costs nothing. The member reads so when the
 * interview is over, at the latest.
 */
export function referOn(chat: Chat): Said[] {
  const steps = sittingOf(chat)?.script.steps ?? [];
  const isJudged = chat.hasResults || steps.every(({ id }) => id !== 'results');
  chat.isReferredOn = isJudged && chat.type !== 'renew_rx' && onlyRefers(chat);
  const isTold = chat.messages.some(({ data }) => data?.text === SEEN_IN_PERSON);
  if (!chat.isReferredOn || isTold || !isConversation(chat)) return [];
  // A question may be about anything.
  const text = matterOf(chat) === 'request' ? 'Asking here costs nothing.' : SEEN_IN_PERSON;
  return [say({ type: 'text', data: { text } })];
}
