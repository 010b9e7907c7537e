import { useState } from 'react';
import { BloodPressure } from '#/common-components/src/blood-pressure/blood-pressure';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

/** The form is done only once. Should the answer then fail, Continue sends it again without a second reading. */
export function BloodPressureQuestion({ question, isLoading, onAnswerSubmit }: QuestionProps) {
  const [isSaved, setSaved] = useState(false);
  if (isSaved) {
    const content = Container.getInstance(Ids.Content).getString('blood.pressure.submit.success');
    return (
      <QuestionFrame question={{ content }} footer={<SubmitButton disabled={isLoading} onPress={onAnswerSubmit} />} />
    );
  }
  const onDone = () => {
    setSaved(true);
    onAnswerSubmit();
  };
  const { case_id: caseId, member_id: memberId, _id: askedBy } = question;
  return <BloodPressure {...{ caseId, memberId, askedBy, onDone }} />;
}
