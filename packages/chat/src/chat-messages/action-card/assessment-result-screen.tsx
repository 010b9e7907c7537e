import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import type { ResultsCallToAction } from '#/wire/src/chat';
import type { ActionCardData } from './action-card-data';
import { AssessmentPage } from './assessment-page';
import { Risk } from './risk';

export interface AssessmentResultParams {
  data: ActionCardData;
  ctaData?: ResultsCallToAction;
  hideRisk?: boolean;
}

function AssessmentResult({ data, ctaData, hideRisk }: AssessmentResultParams) {
  return (
    <AssessmentPage
      testID="corona.followup.result_screen"
      title={data.title}
      headerImage={data.headerImage}
      description={data.longDescription}
      ctaData={ctaData}
    >
      <Risk data={data} hideRisk={hideRisk} />
    </AssessmentPage>
  );
}

export const AssessmentResultScreen = mapNavigationToProps(Routes.AssessmentResult, ['data', 'ctaData', 'hideRisk'])(
  AssessmentResult,
);
