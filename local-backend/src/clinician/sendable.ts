import type { ServerMessage } from '#/wire/src/chat';
import type { QuestionMessage, ServerOption } from '#/wire/src/messages/question';
import type { Chat } from '../chats/chat';
import type { Said } from '../interviews/script';

/** Something other than words that the clinician can put into a chat: a card, a referral, a form. */
export interface Sendable {
  /** In the control route, and in the source of its messages. */
  name: string;
  /** In the panel's list. */
  label: string;
  /** She sends it when the member writes something like this. Without it, only the panel does. */
  askedFor?: RegExp;
  /** A text without a sender is hers, any other message the server's. */
  say(chat: Chat): Said[];
  /** What follows at once when the member answers one of its messages. */
  hear?(chat: Chat, answer: ServerMessage): Said[];
}

export const words = (text: string): Said => ({ type: 'text', data: { text } });

/** Her words, and what the member may do about them, or put off as "later". */
export function offer({ memberId, caseId }: Chat, text: string, option: ServerOption): Said[] {
  const options = [option, { value: 'later', display: 'Not now', secondary: true }];
  return [
    words(text),
    {
      type: 'question',
      subtype: 'button',
      member_id: memberId,
      case_id: caseId,
      data: { options },
    } satisfies QuestionMessage,
  ];
}
