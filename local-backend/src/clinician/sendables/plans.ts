/*
 * Sends the care plan and the treatment plan, the latter in three wordings that share one path.
 * That path takes the plan at hand or prescribes one, has a pending one decided, and ends in the
 * plan's widget, a refusal or the question before a medicine.
 */
import type { TreatmentPlanAction } from '#/wire/src/chat';
import { carePlanCard } from '../../care-plan/care-plan-card';
import { writeCarePlan } from '../../care-plan/write-care-plan';
import type { Chat } from '../../chats/chat';
import { type Said, say } from '../../chats/say';
import { type KeptPlan, medicationOf } from '../../treatments/kept-plans';
import { currentPlan, decidePlan, prescribe } from '../../treatments/treatment-plans';
import { put, type Sendable, words } from '../sendable';
import { medicineCheck } from './medicine-check';

export const plans: Sendable[] = [
  {
    name: 'care-plan',
    label: 'Care plan: an update',
    // The plan is written first, so that the card doesn't arrive ahead of what it tells of.
    say: (chat) => {
      writeCarePlan(chat);
      return [words('I’ve added what we agreed on to your care plan.'), carePlanCard];
    },
  },
  {
    name: 'treatment-plan',
    label: 'Treatment plan',
    say: (chat) => offer(chat, 'Here is the treatment that I suggest.', 'in_app_navigation'),
  },
  {
    name: 'treatment-plan-reassessment',
    label: 'Treatment plan: answers to update first',
    say: (chat) => offer(chat, 'It has been a year. Please update your answers before we renew it.', 'web_flow'),
  },
  {
    name: 'treatment-plan-unpaid',
    label: 'Treatment plan: its next order isn’t paid',
    say: (chat) =>
      offer(
        chat,
        'Your card was refused for the next order of your treatment. It waits until you choose another card.',
        'in_app_navigation',
      ),
  },
];

/**
 * Keyed by the plan's treatment type, whose entry is spread into the widget; a new type needs an
 * entry here.
 */
const TREATED = {
  ed: { symptom_name: 'Erectile dysfunction', symptom_code: 'erectile_dysfunction' },
  bc: { symptom_name: 'Birth control', symptom_code: 'birth_control' },
};

/**
 * Without a plan that the member has chosen, the clinician prescribes the usual one, or says that she can't. The question
 * before a medicine comes first, and the plan after its answer.
 */
function offer(chat: Chat, text: string, type: TreatmentPlanAction): Said[] {
  // A rejected plan doesn't count, so the clinician may prescribe anew in the same case.
  const isMeant = ({ plan }: KeptPlan) => plan.case_id === chat.caseId && plan.status !== 'rejected';
  const kept = currentPlan(isMeant) ?? prescribe(chat);
  // Only a pending plan is decided. One with another status passes as right, and a missing one is
  // caught below.
  const isRight = kept?.plan.status === 'pending' ? decidePlan(kept) : true;
  // The inner put marks messages that bring no source of their own with the medicine check's. The
  // outer put keeps a source that is there, so the answer goes to the check's hear, not to the
  // treatment plan.
  if (isRight === 'ask') return put(medicineCheck, chat);
  // Both a missing plan and one decided against end here, before medicationOf needs a plan.
  if (!kept || !isRight)
    return [words('There is no treatment that I can prescribe from here. A doctor in person can tell what helps.')];
  const { name, strength, unit, description } = medicationOf(kept);
  const widget = say({
    type: 'treatment_plan_widget',
    data: {
      ...TREATED[kept.plan.treatment_type],
      items: [{ text: `${name} ${strength} ${unit}` }, { text: description }],
      button: { action: { type, name: type === 'web_flow' ? 'ed_reassessment' : 'treatment_plan' }, code: 'open' },
      chief_case_id: chat.caseId,
    },
  });
  return [words(text), widget];
}
