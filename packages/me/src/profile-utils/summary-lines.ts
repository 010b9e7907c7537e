import type { FamilyInstance, ProfileQuestion } from '#/wire/src/profile';
import { stringAnswer } from './string-answer';

/** What an entry's row says of it: when it was, then its other answers. */
export function summaryLines(
  { items = [] }: FamilyInstance,
  answerOf: (question: ProfileQuestion) => unknown,
): string[] {
  const textOf = (question: ProfileQuestion) => stringAnswer(question, answerOf(question));
  const dates = items.filter(({ editType }) => editType === 'date' || editType === 'year');
  const period = dates.slice(0, dates[0]?.valueType === 'text' ? 1 : 2).map(textOf);
  const others = items.filter((item) => !dates.includes(item)).map(textOf);
  return [period.filter(Boolean).join(' - '), ...others].filter((line): line is string => !!line);
}
