import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import { inPlainLetters } from '../catalogue/search';
import type { Chat } from '../chats/chat';
import { ownWordsIn } from '../chats/own-words';
import { HELP, IN_DANGER, WHO_HELPS } from '../safety/dangers';
import { matterOf } from './answers/matter-of';

/** All that came since she answered last. The question about a danger, and what she says to it, is no answer yet. */
export function unansweredIn({ messages }: Chat): ServerMessage[] {
  const answered = messages.findLastIndex(
    ({ provider_type, type, data }) =>
      provider_type === ProviderType.DOCTOR && type === 'text' && !ON_DANGER.includes(String(data?.text)),
  );
  return messages.slice(answered + 1);
}

const ON_DANGER = [IN_DANGER, HELP, WHO_HELPS];

/** What was written to her since then, but for mere kindness. Only a request’s own words were meant for her from the start. */
export function writtenTo(chat: Chat): string[] {
  const heard = unansweredIn(chat);
  const isAsked = matterOf(chat) === 'request';
  const { ownerId } = chat;
  const texts = ownWordsIn({ ownerId, messages: isAsked ? heard : heard.filter(({ type }) => type === 'text') });
  return texts.filter((text) => !isKind(text));
}

/** Whether the message may tell something that she doesn’t know. */
export function isTold({ ownerId }: Chat, { type, sender_id, data }: ServerMessage): boolean {
  return type === 'text' && sender_id === ownerId && !isKind(String(data?.text ?? ''));
}

/** Whether something was written that may speak against a medicine, and nobody has asked since. */
export function mayHaveDoubts(chat: Chat): boolean {
  // What a chat is opened with only names the medicine.
  const begins = chat.messages.findIndex(({ sender_id }) => sender_id !== chat.ownerId);
  return !chat.talk?.medicineCheck && chat.messages.slice(begins).some((message) => isTold(chat, message));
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
