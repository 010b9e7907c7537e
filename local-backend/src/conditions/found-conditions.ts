import type { ServerCondition } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';

/** What the newest results of a chat name, the likeliest first. */
export function foundConditions(chat: Chat | undefined): ServerCondition[] {
  const found = chat?.messages.findLast(({ type }) => type === 'results' || type === 'intake_results')?.data?.value;
  const conditions: ServerCondition[] = Array.isArray(found) ? found : [];
  return conditions
    .filter(({ change }) => change !== 'removed')
    .sort((one, other) => (other.prob ?? 0) - (one.prob ?? 0));
}
