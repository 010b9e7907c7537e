import { type QuestionData, type QuestionSubtypes, SYMPTOM_CARDS } from '#/wire/src/messages/question';
import type { SymptomCode } from '../../catalogue/findings';
import { say } from '../../chats/say';
import { type Answer, type Question, text, type Wording, word } from '../script';

const NONE = 'None of these';

/** Any number of up to three symptoms, as pictures. */
export function symptomCards(prompt: Wording, codes: SymptomCode[]): Question {
  return cards(prompt, codes, 'multi-choice', () => ({ lastButton: { none: NONE, done: 'Done' } }));
}

/** One symptom of many, in a popup that also leads to a search. What was found there has the value "other". */
export function oneCard(prompt: Wording, codes: SymptomCode[]): Question {
  return cards(prompt, codes, 'single-choice', (title) => ({
    labels: { popupTitle: { type: 'text', value: title } },
    buttonLabel: 'Done',
    footerButtonLabel: 'Show the pictures',
    sdkSecondaryButton: { display: 'Something else', action: 'other_intent_symptoms' },
    resolvedFooterSecondaryButton: { label: NONE, action: 'no_symptoms' },
  }));
}

function cards(
  prompt: Wording,
  codes: SymptomCode[],
  subtype: QuestionSubtypes,
  look: (title: string) => QuestionData,
): Question {
  const options = codes.map((value) => ({ value }));
  const answer = (value: string[]): Answer => ({ type: 'answer', representation: SYMPTOM_CARDS, data: { value } });
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({
        type: 'question',
        subtype,
        representation: SYMPTOM_CARDS,
        data: { options, noAnswerTitle: NONE, ...look(word(prompt, interview)) },
      }),
    ],
    read: ({ data }) =>
      Array.isArray(data?.value) ? data.value.map((value) => (codes.includes(value) ? value : 'other')) : undefined,
    samples: () => [answer([]), ...codes.map((code) => answer([code]))],
  };
}
