import type { ServerCondition } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import type { ConditionCode } from '../interviews/conditions';
import { hasProfile } from './profiles';

/** What the newest results of a chat name, the likeliest first. */
export function foundConditions(chat: Chat | undefined): ServerCondition[] {
  const found = chat?.messages.findLast(({ type }) => type === 'results' || type === 'intake_results')?.data?.value;
  const conditions: ServerCondition[] = Array.isArray(found) ? found : [];
  return conditions
    .filter(({ change }) => change !== 'removed')
    .sort((one, other) => (other.prob ?? 0) - (one.prob ?? 0));
}

/** What a clinician has named, or else what is likelier than all other conditions together. */
export function mostLikelyIn(chat: Chat): ConditionCode | undefined {
  const told = chat.messages.findLast(({ type }) => type === 'doctor_diagnosis')?.data?.value;
  const named: ServerCondition[] = Array.isArray(told)
    ? told
    : foundConditions(chat).filter(({ prob = 0 }) => prob > 0.5);
  return named.map(({ id }) => id).find(hasProfile);
}
