import { SERVER_ID } from '#/wire/src/chat';
import type { SaidMessage } from '#/wire/src/messages/said-message';

/** A message before it has its id and its time. */
export type Said = SaidMessage & {
  sender_id: string;
  /** Written by somebody in the clinician’s place, and so not to be translated. */
  isTyped?: true;
};

/**
 * Whatever the server says goes through here, and so its fields are checked: TypeScript overlooks a mistyped one in what
 * an arrow function returns, but not in what a function is given.
 */
export function say(message: SaidMessage): Said {
  return { sender_id: SERVER_ID, ...message };
}
