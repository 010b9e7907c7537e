import type { MessageType } from '../chat-infra/messages/message-type';

/** Every kind of message that a conversation can hold, by the server's `type`. Each has a folder beside this file. */
export const messages = {
  // Bubbles
  // Questions
  // The interview's medical questions
  // Typed answers and the clinician's chat
  // Searches
} satisfies Record<string, MessageType>;
