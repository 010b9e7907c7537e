import { useState } from 'react';
import { BloodPressure } from '#/common-components/src/blood-pressure/blood-pressure';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

/** Whoever comes back to it, or whose answer failed, goes on without a second reading. */
export function BloodPressureQuestion({ question, selectedAnswers, isLoading, onAnswerSubmit }: QuestionProps) {
  const [isSaved, setSaved] = useState(selectedAnswers.length > 0);
  if (isSaved) {
    const content = Container.getInstance(Ids.Content);
    const footer = (
      <>
        <SubmitButton disabled={isLoading} onPress={onAnswerSubmit} />
        <ContinueButton invert title={content.getString('common.edit', '')} onPress={() => setSaved(false)} />
      </>
    );
    const saved = {
      pre_messages: [content.getString('blood.pressure.and.pulse.title', '')],
      content: content.getString('blood.pressure.submit.success'),
    };
    return <QuestionFrame question={saved} footer={footer} />;
  }
  const onDone = () => {
    setSaved(true);
    onAnswerSubmit();
  };
  const { case_id: caseId, member_id: memberId, _id: askedBy } = question;
  return <BloodPressure {...{ caseId, memberId, askedBy, onDone }} />;
}
