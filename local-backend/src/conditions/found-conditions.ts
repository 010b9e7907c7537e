import type { ServerCondition } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import type { ConditionCode } from '../interviews/conditions';
import { lastVisitTimeOf } from '../visits/appointments';
import { hasProfile } from './profiles';

/** How long somebody's answers tell how they are. */
export const STAYS_TRUE_FOR = 3 * 24 * 60 * 60 * 1000;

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

/** Nothing is treated by what was found long ago. */
export function treatableIn(chat: Chat): ConditionCode | undefined {
  return isStillTrue(chat) ? mostLikelyIn(chat) : undefined;
}

/**
 * What was found counts for some days: from then on, from the time for which a visit was booked in these days, or from the end
 * of that visit.
 */
export function isStillTrue(chat: Chat, at = clock.now()): boolean {
  const { caseId, seenAt = 0 } = chat;
  const foundAt = findingIn(chat)?.timestamp ?? clock.now();
  const visitAt = lastVisitTimeOf(caseId, foundAt + STAYS_TRUE_FOR) ?? 0;
  const from = seenAt >= foundAt ? seenAt : Math.max(foundAt, visitAt);
  return at <= from + STAYS_TRUE_FOR;
}

/** Only the first visit after it lets what was found count for longer, and only while that still counts. */
export function noteSeen(chat: Chat): void {
  if (isStillTrue(chat) && !wasSeen(chat)) chat.seenAt = clock.now();
}

/** A visit has taken up what was found. */
export const wasSeen = (chat: Chat): boolean =>
  chat.seenAt !== undefined && chat.seenAt >= (findingIn(chat)?.timestamp ?? 0);

const FINDINGS = ['results', 'intake_results', 'doctor_diagnosis'];

/** The source of a card that only shows once more what was found. */
export const REPEATED = 'repeated_finding';

const findingIn = ({ messages }: Chat) =>
  messages.findLast(({ type, source }) => FINDINGS.includes(type) && source !== REPEATED);
