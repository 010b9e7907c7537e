import { type RouteProp, useRoute } from '@react-navigation/core';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { QuestionnaireParams } from '../questionnaire-params';
import { useStores } from '../store/stores-context';
import { QuestionView } from './question-view';
import { QuestionnaireHeader } from './questionnaire-header';
import { keyOf, useQuestionTransition } from './use-question-transition';

/** Shows a questionnaire one question at a time, as the server hands them out. */
export const QuestionnaireScreen = observer(function QuestionnaireScreen() {
  const { params } = useRoute<RouteProp<{ questionnaire: QuestionnaireParams }>>();
  const { questionnaireScreenStore: store } = useStores();
  const { shown: isSlow, activity } = useActivity();
  const { displayed, isMoving, style } = useQuestionTransition(store.currentQuestion);
  const { isLoading } = store;

  useLayoutEffect(() => {
    void store.initialize(params);
    return () => store.endRun(params);
  }, [store, params]);

  useEffect(() => {
    if (!isLoading) return;
    activity.showActivity();
    return activity.hideActivity;
  }, [isLoading, activity]);

  const cancel = () => store.cancelQuestionnaire();
  useHardwareBack(() => {
    cancel();
    return true;
  });

  return (
    <Screen invert renderHeader={() => <QuestionnaireHeader progress={store.completion} onClose={cancel} />}>
      <View pointerEvents={isMoving ? 'none' : 'auto'} style={styles.previousRow}>
        {store.canGoBack && <PreviousButton onPress={() => store.undoAnswer()} />}
      </View>
      {store.hasNotStarted && <FailedState onRetry={() => store.initialize(params)} />}
      {displayed && (
        // The second half of a double tap must not answer the question that is coming in.
        <View testID="questionnaire.question" pointerEvents={isMoving ? 'none' : 'auto'} style={styles.area}>
          <Animated.View style={[styles.area, style]}>
            <QuestionView key={keyOf(displayed)} question={displayed} questionnaireId={params.questionnaire_type} />
          </Animated.View>
        </View>
      )}
      {isSlow && <Activity />}
    </Screen>
  );
});

function PreviousButton({ onPress }: { onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.previous}>
      <Icon name="small_chevron" size={20} color={Color.TextSecondary} orientation="left" flipRTL />
      <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
        {Container.getInstance(Ids.Content).getString('questionnaires.previous', 'Previous')}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  previousRow: { minHeight: 52, flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: Spacing.margin },
  previous: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.tight },
});
