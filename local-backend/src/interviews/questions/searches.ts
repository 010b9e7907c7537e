import { InputSubtypes, type ServerMessage } from '#/wire/src/chat';
import type { SearchQuestionData } from '#/wire/src/messages/complaint';
import { drugs, OTHER_DRUG } from '../../catalogue/drugs';
import { conditions, type MedicalTerm } from '../../catalogue/medical-terms';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { say } from '../../chats/say';
import { type Answer, type Question, text, type Wording, word } from '../script';

// The value of each of these questions is the code of what was found, or "none" where the search may be cancelled.

const symptoms = reasonsForCare.filter(({ type }) => type === 'symptom');

/** A search field under the chat. */
export function symptomSearch(prompt: Wording): Question {
  const data: SearchQuestionData = { do_not_create_new_chat: true };
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({ type: 'input', subtype: InputSubtypes.SYMPTOMS, member_id: interview.patient.id, data }),
    ],
    // Unless the app calls it a further complaint, this search finds conditions too.
    read: (answer) => codeIn(answer, reasonsForCare),
    samples: () => symptoms.map(symptomAnswer),
  };
}

/** Opens the symptom search by itself. */
export function furtherComplaint(prompt: Wording): Question {
  return {
    ask(interview) {
      return [text(prompt, interview), say({ type: 'complaint', member_id: interview.patient.id, data: {} })];
    },
    read: (answer) => (answer.data && Object.keys(answer.data).length === 0 ? ['none'] : codeIn(answer, symptoms)),
    samples: () => [{ type: 'symptom', data: {}, userInitiated: true }, ...symptoms.map(symptomAnswer)],
  };
}

/** Any medication, also one that needs no prescription. */
export function medicationSearch(prompt: Wording): Question {
  return drugSearch(prompt, InputSubtypes.GENERAL_MEDICATION);
}

export function prescribableSearch(prompt: Wording): Question {
  return drugSearch(prompt, InputSubtypes.PRESCRIBABLE);
}

/** Opens the search for conditions by itself. One that the member types, and the list lacks, is "other". */
export function conditionSelection(prompt: Wording, hint: Wording, onCancel: string): Question {
  const answer = (shortCode: string | null, text: string): Answer => ({
    type: 'selectionAnswer',
    data: { shortCode, text },
  });
  return {
    ask(interview) {
      const selection = say({
        type: 'selection',
        subtype: 'conditions',
        searchBarHint: { resolved: { value: word(hint, interview) } },
        onCancelText: { resolved: { value: onCancel } },
      });
      return [text(prompt, interview), selection];
    },
    read({ data }) {
      if (typeof data?.text !== 'string') return undefined;
      if (data.shortCode === null) return ['none'];
      return [conditions.find(({ code }) => code === data.shortCode)?.code ?? 'other'];
    },
    samples: () => [...conditions.map(({ code, name }) => answer(code, name)), answer(null, onCancel)],
  };
}

const findable: MedicalTerm[] = [...drugs, OTHER_DRUG];

function drugSearch(prompt: Wording, subtype: InputSubtypes): Question {
  return {
    ask: (interview) => [text(prompt, interview), say({ type: 'input', subtype, data: {} })],
    read: (answer) => codeIn(answer, findable),
    samples: () =>
      findable.map(({ code, name }) => ({ type: 'answer', data: { [code]: true, display: name }, display: name })),
  };
}

function symptomAnswer({ code, name }: MedicalTerm): Answer {
  return { type: 'symptom', data: { [code]: true }, userInitiated: true, userSelection: name };
}

function codeIn({ data }: ServerMessage, terms: MedicalTerm[]): string[] | undefined {
  const found = terms.find(({ code }) => data?.[code] === true);
  return found && [found.code];
}
