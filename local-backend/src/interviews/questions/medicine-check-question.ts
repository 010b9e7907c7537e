import { say } from '../../chats/say';
import { medicineQuestion } from '../../prescribing/medicine-check';
import { type Interview, type Question, text } from '../script';
import { yesNo } from './choices';

/** The question before a medicine, to somebody who `takes` this already. The value is "yes" or "no". */
export function medicineCheckQuestion(takes: (interview: Interview) => string[] = () => []): Question {
  return {
    ...yesNo(''),
    ask: (interview) => [
      text(medicineQuestion(interview.patient, takes(interview)), interview),
      say({ type: 'question', subtype: 'yes-no', data: {} }),
    ],
  };
}
