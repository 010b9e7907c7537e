import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import type { QuestionMessage, QuestionSubtypes, ServerOption } from '#/wire/src/messages/question';
import type { Chat } from '../chats/chat';
import { type Said, say } from '../chats/say';
import { isAboutChild, told } from '../chats/wording';
import { script } from './lines';

/** Something other than words that the clinician can put into a chat: a card, a referral, a form. */
export interface Sendable {
  /** In the control route, and in the source of its messages. */
  name: string;
  /** In the panel's list. */
  label: string;
  /** It asks or tells what is nothing for a child. */
  isForAdults?: true;
  /** Called once, as it is sent: what its messages tell of is written into plans by then. */
  say(chat: Chat): Said[];
  /** What follows at once when the member answers one of its messages. */
  hear?(chat: Chat, answer: ServerMessage): Said[];
}

/** Its messages, as they go into this chat: the answer to one of them finds it again by their source. */
export function put(sendable: Sendable, chat: Chat, messages = sendable.say(chat)): Said[] {
  const isUnfit = sendable.isForAdults && isAboutChild(chat);
  const fit = isUnfit ? [words(told(chat, script.inOwnWords))] : messages;
  return fit.map((message) => ({ source: sourceOf(sendable), ...message }));
}

export function sourceOf({ name }: Sendable): string {
  return `clinician.${name}`;
}

export const CLINICIAN_ID = 'nina-patel';

/** What she writes, or what the care team or support does. The app shows it as it is. */
export function words(text: string, provider_type: ProviderType = ProviderType.DOCTOR): Said {
  const sender_id = provider_type === ProviderType.DOCTOR ? CLINICIAN_ID : provider_type;
  return say({ type: 'text', source: 'virtual_doctor', sender_id, provider_type, data: { text } });
}

/** Her words where they have strong ones, lists or numbers to call, of which the app makes marks and links. */
export function advice(text: string, by?: ProviderType): Said {
  return { ...words(text, by), source: 'clinician.advice' };
}

/** A line that belongs to neither side; `{{localTime}}` is filled in by the app. */
export function note(text: string): Said {
  return say({ type: 'textNote', subtype: 'note', data: { text } });
}

export function ask(question: Pick<QuestionMessage, 'data'> & { subtype: QuestionSubtypes }): Said {
  return say({ type: 'question', ...question });
}

/** Her words, and what the member may do about them, or put off as "later". */
export function offer({ memberId, caseId }: Chat, text: string, option: ServerOption): Said[] {
  const options: ServerOption[] = [option, { value: 'later', display: 'Not now', secondary: true }];
  return [
    words(text),
    say({
      type: 'question',
      subtype: 'button',
      member_id: memberId,
      case_id: caseId,
      data: { options },
    }),
  ];
}
