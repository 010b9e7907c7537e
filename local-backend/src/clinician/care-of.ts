import { prescribedIn } from '../care-plan/care-plans';
import { type CareId, careByReason, careFor, careIfUnfound } from '../catalogue/cares';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { type Chat, isConversation } from '../chats/chat';
import { isStillTrue, mostLikelyIn } from '../conditions/found-conditions';
import { profiles } from '../conditions/profiles';
import { COVID_RESULT, mayFindOut, recall, type Sitting } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import { isDenied } from './medicine-in';

/**
 * The row of the table that says what she does about what a chat is about, in every edition: the interview that was led
 * there tells, or else what the chat was opened for. Nothing while the interview can still find out what it is. With a time
 * it is what she will do then.
 */
export function careOf(chat: Chat, at?: number): CareId | undefined {
  if (chat.renewal) return prescribedIn(chat).length ? 'refill' : 'refused_refill';
  const sitting = sittingOf(chat);
  if (sitting && !isConversation(chat) && !chat.hasResults && mayFindOut(sitting)) return undefined;
  const reasons = reasonsIn(chat, sitting);
  return reasons.map((reason) => careByReason[reason]).find(Boolean) ?? careOfIllness(chat, reasons, at);
}

function reasonsIn({ intents, subject }: Chat, sitting: Sitting | undefined): string[] {
  const chosen = reasonsForCare.filter(({ id }) => intents?.some((intent) => Number(intent.id) === id));
  const checksForCovid = sitting && recall(sitting).facts.has(COVID_RESULT);
  return [
    ...(checksForCovid ? ['corona'] : []),
    ...(sitting ? [sitting.script.name] : []),
    ...chosen.map(({ code }) => code),
    subject,
  ];
}

/** By which the app begins the same questions again. */
export function reasonIdOf({ intents, subject }: Chat): string | undefined {
  const id = intents?.[0]?.id ?? reasonsForCare.find(({ code }) => code === subject)?.id;
  return id === undefined ? undefined : String(id);
}

function careOfIllness(chat: Chat, reasons: string[], at?: number): CareId {
  const condition = mostLikelyIn(chat);
  if (!condition) return careIfUnfound(reasons[0] ?? '');
  if (!isStillTrue(chat, at)) return 'outdated';
  const { isUrgent, course } = profiles[condition];
  if (isUrgent) return 'urgent';
  return course ? 'known' : 'unsure';
}

/**
 * Whether she can do no more for this patient than say who can: then nobody pays, now or later. Chats that no interview has
 * led, and that can still find out what it is, are visits like any other.
 */
export function onlyRefers(chat: Chat, at?: number): boolean {
  const care = chat.interview && careOf(chat, at);
  if (!care) return false;
  return careFor(care).onlyRefers ?? (care === 'known' && isDenied(chat));
}
