/*
 * Sorts a chat into one of five matters. A renewal settles it at once; otherwise the interview's
 * script name, the codes of the chosen reasons and the chat's subject are pooled and matched
 * against lists of names. What matches none of them is an illness.
 */
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import type { Chat } from '../../chats/chat';
import { sittingOf } from '../../chats/interview-chat';
import { medicalQuestion } from '../../interviews/medical-question';
import { mentalHealth } from '../../interviews/mental-health';
import { requests } from '../../interviews/requests';

export type Matter = 'illness' | 'mood' | 'refill' | 'referral' | 'request';

const MOOD = [mentalHealth.name, 'mental_health', 'anxiety', 'depression'];
const REQUESTS = [medicalQuestion.name, ...requests.map(({ name }) => name)];

/** What a chat is about, in every edition: the interview that was led there tells, or else what it was opened for. */
export function matterOf(chat: Chat): Matter {
  const { renewal, intents, subject } = chat;
  if (renewal) return 'refill';
  // Compared as numbers, so an intent id of '7' finds the reason 7.
  const chosen = reasonsForCare.filter(({ id }) => intents?.some((intent) => Number(intent.id) === id));
  const about = [sittingOf(chat)?.script.name, ...chosen.map(({ code }) => code), subject];
  const isAbout = (names: string[]) => about.some((name) => name && names.includes(name));
  // The order decides between several: with 'anxiety' and 'referral' both pooled, the chat is
  // 'mood'.
  if (isAbout(MOOD)) return 'mood';
  if (isAbout(['referral'])) return 'referral';
  return isAbout(REQUESTS) ? 'request' : 'illness';
}
