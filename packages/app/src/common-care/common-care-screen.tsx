import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import { openSymptomPicker } from '#/common-components/src/health-chat/open-symptom-picker';
import { Screen } from '#/common-components/src/screen/screen';
import { SymptomSearchOption } from '#/common-components/src/search/search-options';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CommonSymptom } from '#/wire/src/home';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { selectCommonSymptom } from './select-common-symptom';

const log = createLogger('app/src/common-care/common-care-screen');

function CommonCare({ askAQuestionFlow }: { askAQuestionFlow?: boolean }) {
  const content = Container.getInstance(Ids.Content);
  const [symptoms, setSymptoms] = useState<CommonSymptom[]>([]);
  const [hasFailed, setFailed] = useState(false);

  // Without the list the search below it still leads to care.
  const load = useCallback(() => {
    setFailed(false);
    api
      .getCommonSymptoms()
      .then((listed) => setSymptoms(listed.filter((symptom) => symptom?.code)))
      .catch((error) => {
        log.error('The common symptoms were not loaded', error);
        setFailed(true);
      });
  }, []);
  useEffect(load, [load]);

  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          centerTitle={content.getString('common.care.title')}
          rightIconName="closeX"
          rightIconTestID="homeTab.commonCareScreen.closeIcon.touchable"
          accessibilityLabelRightBtn={content.getString('common.close')}
          onRightIconPress={askAQuestionFlow ? () => NavService.navigate(Routes.HomeTab) : onBackPress}
        />
      )}
    >
      <ScrollView contentContainerStyle={styles.list}>
        {hasFailed && <FailedState onRetry={load} />}
        {symptoms.map((symptom, index) => (
          <View key={symptom.code} testID={`common_care_${index}`}>
            <SymptomSearchOption
              withChevron
              code={symptom.code}
              iconURL={symptom.iconURL}
              name={content.getString(runtimeKey(symptom.name))}
              subtitle={content.getString(runtimeKey(symptom.subtitle))}
              index={index}
              onSelect={() => selectCommonSymptom(symptom)}
            />
          </View>
        ))}
        <Touchable
          testID="search.bubble"
          accessibilityRole="button"
          style={styles.search}
          onPress={() => openSymptomPicker(true)}
        >
          <SpeechBubble
            isWarning
            isSameSender
            text={content.getString('common.care.bubble')}
            typo={Typography.ItemTitle}
            strongColor={Color.CtaOverLightBubble}
          />
        </Touchable>
      </ScrollView>
    </Screen>
  );
}

/** The complaints that have a ready road to care, and the search for all others. */
export const CommonCareScreen = mapNavigationToProps(Routes.CommonCare, ['askAQuestionFlow'])(CommonCare);

const styles = StyleSheet.create({
  list: { paddingTop: Spacing.inGroup },
  search: { maxWidth: '90%', paddingStart: Spacing.margin, paddingVertical: Spacing.underHeader },
});
