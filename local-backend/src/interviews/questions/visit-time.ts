import type { ServerOption } from '#/wire/src/messages/question';
import { type Said, say } from '../../chats/say';
import type { Answer, Fact, Interview, Question } from '../script';
import { factValue, text } from '../script';
import { answer } from './choices';

/** Given to an interview that prepares a video visit. */
export const PREPARES_VISIT = 'prepares_visit';

/** Known where a clinician can only say who else helps. Nobody is seen by video for that. */
export const ONLY_REFERS = 'only_refers';

/** Below the results, or in their place. Who prepares a video visit chooses between the two afterwards. */
const CLINICIAN_CHOSEN: Fact[] = ['results:clinician', 'not_now:now'];

/** Whoever has said so isn't asked how to go on. */
export function wantsClinicianNow(facts: ReadonlySet<Fact>): boolean {
  const isAskedHow = facts.has(PREPARES_VISIT) && !facts.has(ONLY_REFERS);
  return facts.has('visit_time:now') || (!isAskedHow && CLINICIAN_CHOSEN.some((fact) => facts.has(fact)));
}

const ASKS = 'Would you like to write with a clinician now, or to see one by video later?';
const NOW = 'Write with a clinician now';
const LATER = 'Choose a time for a video visit';
/** A time was chosen in the scheduler. */
export const BOOKED: Answer = answer(null, LATER);

/**
 * The value is "now" or "scheduled". The scheduler opens over the chat, and answers once the member has checked in: until
 * then, the question leads to their booked visit.
 */
export function visitTime(): Question {
  return {
    ask(interview) {
      const price = factValue(interview.facts, 'price');
      return [...(price ? [text(price, interview)] : []), text(ASKS, interview), question(interview)];
    },
    read({ data }) {
      if (data?.value === null) return ['scheduled'];
      return data?.value === 'now' ? ['now'] : undefined;
    },
    samples: () => [answer('now', NOW), BOOKED],
  };
}

function question({ facts }: Interview): Said {
  const caseId = factValue(facts, 'case');
  const scheduler = {
    subtype: 'open-scheduler',
    caseId,
    sfCaseId: `sf-${caseId}`,
    patientState: factValue(facts, 'state'),
    visitReasons: ['acute'],
    medicalChatIntentId: factValue(facts, 'intent'),
  };
  const options: ServerOption[] = [
    { value: 'now', display: NOW },
    { display: LATER, valueHandler: { type: 'value-override-wizard', data: scheduler } },
  ];
  return say({ type: 'question', subtype: 'button', data: { options } });
}
