import { type SearchItem, titleOf } from '#/common-components/src/search/search-item';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { SearchQuestionData } from '#/wire/src/messages/complaint';
import type { AnswerRecord } from '../../chat-infra/messages/answer-record';

type SymptomAnswer = Extract<AnswerRecord, { type: 'symptom' }>;

export function symptomAnswer(symptom: SearchItem, question: SearchQuestionData | undefined): SymptomAnswer {
  return {
    ...searchAnswer(symptom, question),
    type: 'symptom',
    data: codeOf(symptom),
    userSelection: symptomName(symptom),
  };
}

/** As the content names it, or else as the search did. */
export function symptomName({ code = '', name }: SearchItem): string {
  return Container.getInstance(Ids.Content).getField({
    type: 'symptom',
    code,
    name: 'name',
    defaultValue: titleOf(name),
  });
}

/** `fields` are laid over the answer's data. */
export function drugAnswer(drug: SearchItem, question: SearchQuestionData | undefined, fields?: object): AnswerRecord {
  const display = titleOf(drug.name);
  const data = { ...codeOf(drug), display, ...fields };
  return { ...searchAnswer(drug, question), type: NetworkMessageTypes.ANSWER, data, display };
}

function searchAnswer({ name, iconURL }: SearchItem, question: SearchQuestionData | undefined) {
  const contentful = { noSymptomAnswer: question?.noSymptomAnswer, name: titleOf(name), iconURL };
  return { userInitiated: true, hideFooter: true, contentful };
}

function codeOf({ code }: SearchItem): Record<string, boolean> {
  return code ? { [code]: true } : {};
}
