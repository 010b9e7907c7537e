import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES } from '#/services/src/routes';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { trackInsuranceScreen } from '../insurance-analytics';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';
import { StepLayout } from './step-layout';

/** The insurance on file, to go on with or to replace. */
export const InsuranceReviewStep = observer(function InsuranceReviewStep({ model }: InsuranceStepProps) {
  const content = Container.getInstance(Ids.Content);
  useEffect(() => {
    trackInsuranceScreen(PRE_VISIT_PREP_ROUTES.INSURANCE_REVIEW_INFORMATION);
    void model.loadPayers();
  }, [model]);

  return (
    <StepLayout
      title={content.getString('payments.insurance_review.header')}
      info={content.getString('payments.insurance_review.info')}
      hasFailed={model.isError}
      buttons={
        <>
          <ZelkButton
            title={content.getString('common.continue', 'Continue')}
            onPress={() => void model.fetchInsuranceData()}
          />
          <ZelkButton
            variant={ButtonVariant.Outlined}
            title={content.getString('common.edit', 'Edit')}
            onPress={() => model.prevStep()}
          />
        </>
      }
    >
      <Card>
        <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
          {content.getString('payments.insurance_review.insurance_and_member', 'Insurance and member ID')}
        </Text>
        <Text typo={Typography.BodyMobileBold}>
          {`${model.storedPayer?.display ?? ''} - ${model.insuranceData.memberId ?? ''}`}
        </Text>
      </Card>
    </StepLayout>
  );
});
