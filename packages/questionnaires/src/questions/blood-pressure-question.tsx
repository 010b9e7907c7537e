import { useState } from 'react';
import { BloodPressure } from '#/common-components/src/blood-pressure/blood-pressure';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { fieldsOf } from '#/utils/src/fields-of';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

interface BloodPressureQuestionProps extends QuestionProps {
  onValueChanged: (typed: object) => void;
}

/**
 * The selection holds the first reading until it is saved. Whoever comes back after that, or whose answer failed, goes on
 * without a second one, also where they had begun it.
 */
export function BloodPressureQuestion({ question, selectedAnswers, isLoading, ...props }: BloodPressureQuestionProps) {
  const { onValueChanged: onTyped, onAnswerSubmit } = props;
  const [given] = selectedAnswers;
  const [reading, setReading] = useState<'first' | 'saved' | 'another'>(given && !given.content ? 'saved' : 'first');
  if (reading === 'saved') {
    const content = Container.getInstance(Ids.Content);
    const footer = (
      <>
        <SubmitButton disabled={isLoading} onPress={onAnswerSubmit} />
        <ContinueButton invert title={content.getString('common.add', '')} onPress={() => setReading('another')} />
      </>
    );
    const saved = {
      pre_messages: [content.getString('blood.pressure.and.pulse.title', '')],
      content: content.getString('blood.pressure.submit.success'),
    };
    return <QuestionFrame question={saved} footer={footer} />;
  }
  const onDone = () => {
    setReading('saved');
    onAnswerSubmit();
  };
  const { case_id: caseId, member_id: memberId, _id: askedBy } = question;
  const draft = reading === 'first' && { typed: fieldsOf(given?.content), onTyped };
  return <BloodPressure {...{ caseId, memberId, askedBy, onDone, ...draft }} />;
}
