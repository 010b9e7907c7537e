import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import type { ResultsCallToAction } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Svg } from '#/zelkui/src/svg/svg';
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
      description={data.longDescription}
      ctaData={ctaData}
      renderHeader={({ onBackPress }) => <ResultHeader data={data} onBackPress={onBackPress} />}
    >
      <Risk data={data} hideRisk={hideRisk} />
    </AssessmentPage>
  );
}

export const AssessmentResultScreen = mapNavigationToProps(Routes.AssessmentResult, ['data', 'ctaData', 'hideRisk'])(
  AssessmentResult,
);

function ResultHeader({
  data: { title, headerImage },
  onBackPress,
}: {
  data: ActionCardData;
  onBackPress: () => void;
}) {
  const ground = colorFromTheme(useTheme(), Color.BackgroundIrr);
  const bar = { invert: true, showBack: true, centerTitle: title ?? '', onLeftIconPress: onBackPress };
  if (!headerImage) return <Header {...bar} backgroundColor={ground} />;
  const { url, width, height } = headerImage;
  return (
    <View style={width > 0 && height > 0 && { aspectRatio: width / height }}>
      <Svg source={{ uri: url }} style={StyleSheet.absoluteFill} />
      <Header {...bar} backgroundColor="transparent" titleLines={2} />
    </View>
  );
}
