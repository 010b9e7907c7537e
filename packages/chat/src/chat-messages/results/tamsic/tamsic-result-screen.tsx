import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ContentContext } from '#/services/src/contracts/content';
import { Routes } from '#/services/src/routes';
import type { ResultsCallToAction } from '#/wire/src/chat';
import type { Wording } from '#/wire/src/messages/question';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { AssessmentPage } from '../../action-card/assessment-page';
import { resolveAppString } from '../../question/question-options';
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

function TamsicResult({ title, longDescription, ctaData, contentContext }: TamsicResultParams) {
  const ground = colorFromTheme(useTheme(), Color.BackgroundIrr);
  const show = (text: Wording | undefined) => Object(text).displayValue || resolveAppString(text, contentContext);
  return (
    <AssessmentPage
      testID="corona.result_screen"
      description={show(longDescription)}
      ctaData={ctaData}
      renderHeader={({ onBackPress }) => (
        <Header invert showBack backgroundColor={ground} centerTitle={show(title)} onLeftIconPress={onBackPress} />
      )}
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
