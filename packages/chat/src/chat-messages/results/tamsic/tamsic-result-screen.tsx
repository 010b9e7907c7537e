import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ContentContext } from '#/services/src/contracts/content';
import { Routes } from '#/services/src/routes';
import type { ResultsCallToAction } from '#/wire/src/chat';
import type { Wording } from '#/wire/src/messages/question';
import { AssessmentPage } from '../../action-card/assessment-page';
import { displayText } from '../display-text';
import { TamsicLabsMapBanner } from './tamsic-labs-map-banner';

export interface TamsicResultParams {
  title?: Wording;
  longDescription?: Wording;
  /** Every level of risk has the same screen: the texts tell it. */
  risk?: unknown;
  ctaData?: ResultsCallToAction;
  fromIRR?: boolean;
  contentContext?: ContentContext;
}

function TamsicResult({ title, longDescription, ctaData, fromIRR, contentContext }: TamsicResultParams) {
  return (
    <AssessmentPage
      testID="corona.result_screen"
      title={displayText(title, contentContext)}
      description={displayText(longDescription, contentContext)}
      ctaData={ctaData}
      fromIRR={fromIRR}
    >
      <TamsicLabsMapBanner narrowBanner />
    </AssessmentPage>
  );
}

export const TamsicResultScreen = mapNavigationToProps(Routes.CovidResult, [
  'title',
  'longDescription',
  'ctaData',
  'fromIRR',
  'contentContext',
])(TamsicResult);
