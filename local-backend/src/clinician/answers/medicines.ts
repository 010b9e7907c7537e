/*
 * Tells what can be taken, by the condition and by what medicineIn finds for the chat.
 */
import { cares } from '../../catalogue/cares';
import { profiles } from '../../conditions/profiles';
import { WHO_CHOOSES } from '../lines';
import { medicineIn, takesMedicine } from '../medicine-in';
import type { Sendable } from '../sendable';
import { medicineCheck } from '../sendables/medicine-check';
import type { Asked, Topic } from './topic';

export const medicineTopics = {
  medicine: {
    question: { adult: 'What can I take?', child: 'What can {{name}} take?' },
    answer: medicineFor,
  },
} satisfies Record<string, Topic>;

export function medicineFor({ chat, condition }: Asked): string[] | Sendable {
  // The order matters: profiles can only be read with a condition, and an urgent one gets the
  // urgent advice before any medicine is looked up.
  if (!condition) return [WHO_CHOOSES];
  if (profiles[condition].isUrgent) return [...cares.urgent.says];
  if (!takesMedicine(condition)) return ['Most people need no medicine against that.'];
  const medicine = medicineIn(chat);
  // 'ask' sends the question first.
  return medicine === 'ask' ? medicineCheck : (medicine?.texts ?? [WHO_CHOOSES]);
}
