import type { MessageType } from '../chat-infra/messages/message-type';
import { answer } from './answer/answer-message';
import { complaintMessage } from './complaint/complaint-message';
import { input } from './input/input-message';
import { selectionMessage } from './selection/selection-message';
import { text } from './text/text-message';

/** Every kind of message that a conversation can hold, by the server's `type`. Each has a folder beside this file. */
export const messages = {
  // Bubbles
  answer,
  text,
  // Questions
  // The interview's medical questions
  // Typed answers and the clinician's chat
  input,
  // Searches
  complaint: complaintMessage,
  selection: selectionMessage,
} satisfies Record<string, MessageType>;
