import type { ServerMessage } from '#/wire/src/chat';
import { inPlainLetters } from '../catalogue/search';
import type { Chat } from '../chats/chat';

/** All that the member has written and sent since she answered last. */
export function heardIn({ messages, ownerId, answeredTo = 0 }: Chat): ServerMessage[] {
  return messages.slice(answeredTo).filter(({ sender_id }) => sender_id === ownerId);
}

/** Whether the message may tell something that she doesn’t know: anything typed but mere kindness. */
export function tells({ type, data }: ServerMessage): boolean {
  return type === 'text' && !isKind(String(data?.text ?? ''));
}

const KIND_WORDS = new Set(
  (
    'hi hello hey there good morning afternoon evening thanks thank thx ty you so very much ok okay great perfect thats all bye ' +
    'goodbye doc doctor dr patel hola buenos buenas dias tardes noches gracias muchas muy amable eso es todo doctora dra adios'
  ).split(' '),
);

/** Mere thanks, a greeting or a goodbye. */
function isKind(text: string): boolean {
  return inPlainLetters(text)
    .split(' ')
    .every((word) => KIND_WORDS.has(word));
}
