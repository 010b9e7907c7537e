import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import {
  QuestionnaireMessageDisplayType,
  type QuestionnaireOption,
  QuestionnaireMessageSubType as Subtype,
} from '#/wire/src/questionnaires';
import { getDatePlaceholder } from '#/zelkui/src/zelk-date-time-picker/formatted-date';
import { textOf } from '../../store/selection';
import { QuestionFrame, SubmitButton } from '../question-frame';
import type { QuestionProps } from '../question-props';
import { DropdownButtonComponent } from './dropdown-button';
import { InfoBox, OptionList } from './option-list';

interface SingleChoiceProps extends QuestionProps {
  shouldShowInfoBox: boolean;
  shouldShowExtraInfo: boolean;
  onOptionSelect: (option: QuestionnaireOption) => void;
  onDropdownButtonPress: () => void;
}

const PICKER_PLACEHOLDERS = new Map<unknown, string>([
  [Subtype.DATE_PICKER, 'MM/DD/YYYY'],
  [Subtype.YEAR_PICKER, 'YYYY'],
]);

/** A plain option is sent at the touch. One with information, and whatever was picked, waits for Next. */
export function SingleChoiceQuestion(props: SingleChoiceProps) {
  const { question, selectedAnswers, isLoading } = props;
  const { subtype, display_type, placeholder } = question;
  const isDropdown = display_type === QuestionnaireMessageDisplayType.DROPDOWN || PICKER_PLACEHOLDERS.has(subtype);
  const awaitsNext = selectedAnswers.length > 0 && (props.shouldShowExtraInfo || isDropdown) && !isLoading;
  const next = Container.getInstance(Ids.Content).getString('common.next');
  return (
    <QuestionFrame {...props} footer={awaitsNext && <SubmitButton title={next} onPress={props.onAnswerSubmit} />}>
      {isDropdown ? (
        <DropdownButtonComponent
          label={question.content}
          placeholder={
            subtype === Subtype.SINGLE_CHOICE ? placeholder : getDatePlaceholder(PICKER_PLACEHOLDERS.get(subtype))
          }
          value={textOf(selectedAnswers)}
          onDropdownButtonPress={props.onDropdownButtonPress}
        />
      ) : (
        <OptionList
          options={question.options}
          selectedAnswers={selectedAnswers}
          onOptionSelect={props.onOptionSelect}
        />
      )}
      {props.shouldShowInfoBox && !isLoading && <InfoBox text={question.info?.content} />}
    </QuestionFrame>
  );
}
