import { registerMessageTypes } from './chat-infra/messages/registry';
import { messages } from './chat-messages/messages';

/** Comes before any chat. It loads with the chat's screen, since it brings every bubble and input area along. */
export function registerChatMessages(): void {
  registerMessageTypes(messages);
}
