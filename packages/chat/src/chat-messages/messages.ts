import type { MessageType } from '../chat-infra/messages/message-type';
import { input } from './input/input-message';

/** Every kind of message that a conversation can hold, by the server's `type`. Each has a folder beside this file. */
export const messages = {
  // Bubbles
  // Questions
  // The interview's medical questions
  // Typed answers and the clinician's chat
  input,
  // Searches
} satisfies Record<string, MessageType>;
