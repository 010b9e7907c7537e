import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

export const Progress = { NOT_STARTED: 0, WAITING_FOR_TEST: 1, TEST_COMPLETED: 2, TREATEMENT_FINISHED: 3 } as const;
export type Progress = (typeof Progress)[keyof typeof Progress];

const { NOT_STARTED, WAITING_FOR_TEST, TEST_COMPLETED, TREATEMENT_FINISHED } = Progress;

const summaries: Record<Progress, [title: TextKey, body: TextKey]> = {
  [NOT_STARTED]: ['ipc.care_plan_tab.your_care_plan', 'ipc.care_plan.progress.tests_ready_negative'],
  [WAITING_FOR_TEST]: ['ipc.care_plan.get_tests', 'ipc.care_plan.progress.test_visit_instructions'],
  [TEST_COMPLETED]: ['ipc.care_plan.progress.review_results', 'ipc.care_plan.progress.tests_ready_positive'],
  [TREATEMENT_FINISHED]: ['ipc.care_plan.progress.review_results', 'ipc.care_plan.progress.tests_ready_positive'],
};

/** How many of the steps are checked. */
const checked: Record<Progress, number> = {
  [NOT_STARTED]: 1,
  [WAITING_FOR_TEST]: 1,
  [TEST_COMPLETED]: 2,
  [TREATEMENT_FINISHED]: 3,
};

const FIRST_CHECK = 300;
const CHECK = 400;

/** Where the ordered tests stand. The checks appear one after the other. */
export function PlanStatus({ initial }: { initial: Progress }) {
  const [progress, setProgress] = useState(initial);
  const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);
  const [title, body] = summaries[progress];
  const steps: TextKey[] = [
    'ipc.care_plan.progress.order_submitted',
    progress === WAITING_FOR_TEST
      ? 'ipc.care_plan.progress.waiting_for_results'
      : 'ipc.care_plan.progress.get_quest_test',
    'ipc.care_plan.progress.confirm_diagnosis',
  ];
  return (
    <>
      <View style={styles.group}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {text(title)}
        </Text>
        <Text typo={Typography.BodyMobile}>{text(body)}</Text>
      </View>
      <Card title={text('ipc.care_plan.progress.next_steps')}>
        {steps.map((key, index) => (
          <Step key={key} text={text(key)} index={index} isChecked={index < checked[progress]} />
        ))}
      </Card>
      {progress === TEST_COMPLETED && (
        <ZelkButton
          testID="post_chat_button"
          title={text('ipc.care_plan.chat_with_doctor')}
          onPress={() => setProgress(TREATEMENT_FINISHED)}
        />
      )}
    </>
  );
}

function Step({ text, index, isChecked }: { text: string | undefined; index: number; isChecked: boolean }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.step}>
      <View style={[styles.circle, { backgroundColor }]}>
        {isChecked && (
          <Animated.View entering={ZoomIn.delay(FIRST_CHECK + index * 2 * CHECK).duration(CHECK)}>
            <Icon name="checkCircle" accessibilityLabel={content.getString('common.done', 'Done')} />
          </Animated.View>
        )}
      </View>
      <Text typo={Typography.BodyMobile} style={styles.grows}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: Spacing.inGroup },
  step: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 44 },
  circle: { width: 24, height: 24, borderRadius: 12 },
  grows: { flex: 1 },
});
