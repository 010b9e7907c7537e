import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES } from '#/services/src/routes';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonComponent } from '../../button-component';
import { trackInsuranceScreen } from '../insurance-analytics';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';
import { StepLayout } from './step-layout';

/** The insurance on file, to go on with or to replace. */
export const InsuranceReviewStep = observer(function InsuranceReviewStep({ model }: InsuranceStepProps) {
  const content = Container.getInstance(Ids.Content);
  const payer = model.storedPayer;
  useEffect(() => void model.loadPayers(), [model]);
  useEffect(() => {
    if (payer) trackInsuranceScreen(PRE_VISIT_PREP_ROUTES.INSURANCE_REVIEW_INFORMATION, payer.value);
  }, [payer]);

  return (
    <StepLayout
      title={content.getString('payments.insurance_review.header')}
      info={content.getString('payments.insurance_review.info')}
      hasFailed={model.isError}
      buttons={
        <>
          <ButtonComponent invert height={48} onPress={() => model.prevStep()}>
            {content.getString('common.edit', 'Edit')}
          </ButtonComponent>
          <ButtonComponent height={48} onPress={() => void model.fetchInsuranceData()}>
            {content.getString('common.continue', 'Continue')}
          </ButtonComponent>
        </>
      }
    >
      <Card>
        <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
          {content.getString('payments.insurance_review.insurance_and_member', 'Insurance and member ID')}
        </Text>
        <Text typo={Typography.BodyMobileBold}>
          {`${payer?.display ?? ''} - ${model.insuranceData.memberId ?? ''}`}
        </Text>
      </Card>
    </StepLayout>
  );
});
