import { lowerFirst, ORDERS } from '../../care-plan/orders';
import { cares } from '../../catalogue/cares';
import { medications } from '../../conditions/catalogue/medications';
import { foundConditions } from '../../conditions/found-conditions';
import { hasProfile, profiles } from '../../conditions/profiles';
import { type ConditionCode, conditionNames } from '../../interviews/conditions';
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
  antibiotic: {
    question: 'Does it take an antibiotic?',
    answer(asked) {
      const { chat, condition } = asked;
      if (condition && (profiles[condition].isUrgent || takesAntibiotic(condition))) return medicineFor(asked);
      if (!condition || MAYBE_BACTERIA.includes(condition)) {
        return ['That has to be decided in person, because only some infections need one.', IN_PERSON];
      }
      const found = foundConditions(chat).map(({ id }) => id);
      const other = found.filter(hasProfile).find(takesAntibiotic);
      return [
        'No. Antibiotics don’t help against that.',
        ...(other
          ? [`Only a test can rule out ${lowerFirst(conditionNames[other])}, which does need one.`, IN_PERSON]
          : []),
      ];
    },
  },
} satisfies Record<string, Topic>;

const [, IN_PERSON] = cares.unclear.says;

const MAYBE_BACTERIA: ConditionCode[] = ['gastritis', 'lyme_disease', 'middle_ear_infection'];

function takesAntibiotic(condition: ConditionCode): boolean {
  const code = ORDERS[condition]?.medication;
  return code !== undefined && medications[code].medsFields.category === 'Antibiotic';
}

export function medicineFor({ chat, condition }: Asked): string[] | Sendable {
  if (!condition) return [WHO_CHOOSES];
  if (profiles[condition].isUrgent) return [...cares.urgent.says];
  if (!takesMedicine(condition)) return ['Most people need no medicine against that.'];
  const medicine = medicineIn(chat);
  return medicine === 'ask' ? medicineCheck : (medicine?.texts ?? [WHO_CHOOSES]);
}
