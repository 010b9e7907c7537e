import { displayDateWithText } from '#/utils/src/dates/display-date';
import { LanguageCode } from '#/utils/src/locale/locales';
import type { Doctor } from '#/wire/src/chat';

const HEALTH_CHAT_TYPES = ['anamnestic', 'post_anamnestic', 'primary_care', 'renew_rx', 'ask_a_question'];

/** Such a chat has a picture of what it is about. */
export function isSymptomChatType(type = ''): boolean {
  return HEALTH_CHAT_TYPES.includes(type) || type === 'management';
}

export function getIsSwipeable(type: string | undefined, canDeleteVisits: boolean): boolean {
  if (type === 'intake') return canDeleteVisits;
  return HEALTH_CHAT_TYPES.includes(type ?? '') || type === 'between_visits_intake';
}

/** A chat without a message has only just begun. The primary-care chat and the visit layout then show no date. */
export function getDateText(
  { type, timestamp }: { type?: string; timestamp?: number },
  hasVisitLayout: boolean,
  now: Date,
): string | undefined {
  if (!timestamp && (hasVisitLayout || type === 'primary_care')) return undefined;
  return displayDateWithText(timestamp ? new Date(timestamp) : now, LanguageCode.English, now);
}

/** "Nina Patel, MD", without the parts that are missing or that only repeat what stands before them. */
export function getDescription(doctor: Doctor | null | undefined): string | undefined {
  const append = (text: string | undefined, joint: string, part: string | undefined) =>
    [text, part !== text && part].filter(Boolean).join(joint);
  return append(append(doctor?.firstname, ' ', doctor?.lastname), ', ', doctor?.title) || undefined;
}
