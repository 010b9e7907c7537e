import type { NewCase, ServerMessage } from '#/wire/src/chat';
import { isLedTo } from './open-route';
import type { Person } from './person';

/** From the tabs: opens a chat that exists, or starts a new one. */
export async function opensChat(person: Person, chat: { chatId: string } | { initChatData: NewCase }): Promise<void> {
  await isLedTo(person, 'button.tab.home', 'app_chat', chat);
  await person.page.getByTestId('chatList').waitFor();
}

/** A chat that holds just these messages, and that no interviewer leads. Gives its id. */
export async function hasChat(person: Person, owner: string, messages: ServerMessage[], fields = {}): Promise<string> {
  const reply = await person.backend.post('chats', { owner, messages, ...fields });
  return String(Object(reply).id);
}

export async function newestChatOf(person: Person, owner: string): Promise<{ id: string; messages: ServerMessage[] }> {
  const [newest] = await person.backend.get(`chats?owner=${owner}`);
  return newest;
}

const HOUR = 60 * 60 * 1000;

/** Texts of differing lengths, five hours apart and every tenth a day later, that begin "Message 1." and so on. */
export function longConversation(length: number): ServerMessage[] {
  const start = Date.now() - length * 8 * HOUR;
  return Array.from({ length }, (_, index) => ({
    type: 'text',
    timestamp: start + (index * 5 + Math.floor(index / 10) * 24) * HOUR,
    data: { text: `Message ${index + 1}.${' Please rest, and drink enough.'.repeat(index % 4)}` },
  }));
}
