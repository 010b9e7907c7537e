import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { QuestionnaireOption } from '#/wire/src/questionnaires';
import { QuestionFrame, SubmitButton } from '../question-frame';
import type { QuestionProps } from '../question-props';
import { InfoBox, OptionList } from './option-list';

interface MultiChoiceProps extends QuestionProps {
  shouldShowInfoBox: boolean;
  onOptionSelect: (option: QuestionnaireOption) => void;
}

export function MultiChoiceQuestion(props: MultiChoiceProps) {
  const { question, selectedAnswers, isLoading } = props;
  const { options = [], none_option, info } = question;
  const next = (
    <SubmitButton
      title={Container.getInstance(Ids.Content).getString('common.next')}
      disabled={isLoading || selectedAnswers.length === 0}
      onPress={props.onAnswerSubmit}
    />
  );
  return (
    <QuestionFrame {...props} footer={next}>
      <OptionList
        multiSelect
        options={none_option ? [...options, none_option] : options}
        selectedAnswers={selectedAnswers}
        onOptionSelect={props.onOptionSelect}
      />
      {props.shouldShowInfoBox && !isLoading && <InfoBox text={info?.content} />}
    </QuestionFrame>
  );
}
