/*
 * Describes referrals to other services and turns one into a message for a chat. A referral is
 * plain data, and the chat adds its case and member. The card leaves out the referral's words and
 * its more function: whoever sends it writes the words before it, and passes in what more gives.
 */
import type { ReferralAction, ReferralData } from '#/wire/src/messages/referral';
import type { Chat } from '../../chats/chat';
import { type Said, say } from '../../chats/say';
import type { Line } from '../../chats/wording';
import type { Sendable } from '../sendable';

export interface Referral extends Pick<Sendable, 'name' | 'isForAdults'> {
  /** What the clinician writes before it. */
  words: Line | string;
  title: string;
  description?: string;
  /**
   * A file name without its ending: "fever" becomes /assets/intents/fever.svg.
   */
  picture: string;
  button: string;
  action: ReferralAction;
  /** Whatever else the message holds. */
  more?: (chat: Chat) => More;
}

/**
 * Goes into the message's data, so it may replace any field that the card sets there.
 */
type More = Partial<ReferralData> & { expires_at?: number };

/** A medication for the mind is renewed once its questionnaire is answered. */
export const refillCheckIn: Referral = {
  name: 'referral-mental-health-refill',
  isForAdults: true,
  words: 'Before I renew your prescription, please tell me how it has been going.',
  title: 'Your refill',
  picture: 'prescription_refill',
  button: 'Start the check-in',
  action: { type: 'bh_refill' },
};

/** Leads to the questions on something new. */
export const urgentCare: Referral = {
  name: 'referral-urgent-care',
  words: 'A new problem gets a visit of its own, so that nothing is missed.',
  title: 'Urgent care',
  description: 'For what can’t wait. In an emergency, call 911.',
  picture: 'fever',
  button: 'Start urgent care',
  action: { type: 'urgent_care' },
};

export function referralCard(
  { name, title, description, picture, button, action }: Referral,
  { caseId, memberId }: Pick<Chat, 'caseId' | 'memberId'>,
  more?: More,
): Said {
  // The name also serves as the analytics target, with underscores: "referral-urgent-care" becomes
  // "referral_urgent_care". Renaming a referral changes both.
  return say({
    type: 'referral',
    case_id: caseId,
    member_id: memberId,
    data: {
      title,
      description,
      icon: `/assets/intents/${picture}.svg`,
      button: { code: button, action },
      analytics_target: name.replaceAll('-', '_'),
      ...more,
    },
  });
}
