import { NetworkMessageTypes } from '#/wire/src/chat';
import type { AnswerRecord } from '../../chat-infra/messages/answer-record';
import { ChatStrings } from '../../utils/chat-strings';
import type { Override } from '../../utils/question/value-override-wizards';
import { FooterButtonsActionType } from './footers/option-rules';
import type { QuestionFields } from './question-converter';
import { type QuestionOption, resolveAppString } from './question-options';

/** What a wizard gave takes the place of the option's own value. An answer without a value shows no bubble. */
export function singleAnswer(chosen: QuestionOption, all: QuestionOption[], override?: Override): AnswerRecord {
  const { value } = override ?? chosen;
  const isReadable = typeof value === 'string' || typeof value === 'number';
  const shown = chosen.valueHandler?.showValueMessage && isReadable ? value : chosen.display;
  return {
    type: override?.signedUrl ? NetworkMessageTypes.PHOTO : NetworkMessageTypes.ANSWER,
    context: chosen.contentContext,
    data: {
      value,
      value_false: all.filter((option) => option !== chosen),
      display: value === undefined || value === null ? false : shown,
      ...override,
    },
  };
}

/** The chosen options go in the question's order, not in that of the taps. */
export function multipleAnswer(
  chosen: QuestionOption[],
  action: FooterButtonsActionType | undefined,
  { data, lastButton }: Pick<QuestionFields, 'data' | 'lastButton'>,
): AnswerRecord {
  const type = NetworkMessageTypes.ANSWER;
  if (chosen.length > 0) {
    const display = chosen.map((option) => resolveAppString(option.display, option.contentContext)).join(',\n');
    return { type, context: chosen[0]?.contentContext, data: { value: chosen.map(({ value }) => value), display } };
  }
  const title = action === FooterButtonsActionType.NONE ? data.noAnswerTitle : data.skipAnswerTitle;
  const display = title || lastButton?.none || ChatStrings.NONE_OF_THE_ABOVE;
  return { type, data: { value: action ? [action] : [], display } };
}
