/*
 * Tells the member what the interview led to, in an order that depends on the kind of care. The
 * lines come from the catalogue and are worded for the chat; a diagnosis card, a referral or a
 * remark on a fresh blood-pressure reading joins them where the care calls for it.
 */
import { careFor, cares } from '../../catalogue/cares';
import type { Chat } from '../../chats/chat';
import { type Said, say } from '../../chats/say';
import { told } from '../../chats/wording';
import { mostLikelyIn, REPEATED } from '../../conditions/found-conditions';
import { healthRecords } from '../../profile/health-records';
import { careOf } from '../care-of';
import { advice, type Sendable, words } from '../sendable';
import { comment } from './blood-pressure-form';
import { referralCard, urgentCare } from './referral-card';

/** Her first words on what the chat is about, with what the interview has found. */
export const finding: Sendable = {
  name: 'finding',
  label: 'What it most likely is, or who can help',
  say(chat) {
    // A chat without a care is treated as unclear.
    const care = careOf(chat) ?? 'unclear';
    const lines = (careFor(care).says ?? []).map((line) => told(chat, line));
    const [first, ...more] = lines;
    // A care without lines sends nothing at all, not even a card.
    if (!first) return [];
    if (care === 'known' || care === 'unsure')
      return [words(first), ...card(chat), ...more.map((line) => advice(line))];
    const says = lines.join('\n\n');
    // Borrows the opening line of a known finding, so that the card has an introduction before the
    // urgent advice.
    if (care === 'urgent') return [words(cares.known.says[0]), ...card(chat), advice(says)];
    if (care === 'outdated') return [...card(chat, 'Then'), words(says), referralCard(urgentCare, chat)];
    return [...(care === 'high_blood_pressure' ? onReading(chat) : []), advice(says)];
  },
};

function card(chat: Chat, subtitle = 'Most likely'): Said[] {
  // Without a likely condition the list is empty, and the card is still sent.
  const value = [mostLikelyIn(chat)].flatMap((id) => (id ? { id } : []));
  return [say({ type: 'doctor_diagnosis', source: REPEATED, data: { value, subtitle } })];
}

/** What was measured for the interview. */
function onReading(chat: Chat): Said[] {
  const [reading] = healthRecords.get(chat.memberId).measurements.slice(-1);
  const begunAt = chat.messages[0]?.timestamp ?? 0;
  // A reading from before the chat's first message is passed over. In a chat without messages the
  // start is 0, so an older one counts too.
  const isNew = reading && Date.parse(reading.effectiveDateTime) >= begunAt;
  return isNew ? [words(comment(chat, [reading]))] : [];
}
