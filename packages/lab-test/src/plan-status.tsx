import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AnimatedProgressSection,
  FIRST_MARK,
  MARK,
} from '#/common-components/src/animated-progress/animated-progress-section';
import { NavService } from '#/navigation/src/nav-service';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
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

/** How many of the marks appear, checks and lines. */
const reached: Record<Progress, number> = {
  [NOT_STARTED]: 1,
  [WAITING_FOR_TEST]: 2,
  [TEST_COMPLETED]: 4,
  [TREATEMENT_FINISHED]: 5,
};

/** Where the ordered tests stand. */
export function CarePlanStatus({ initial = TREATEMENT_FINISHED }: { initial?: Progress }) {
  const [progress, setProgress] = useState<Progress>(initial);
  const [title, body] = summaries[progress];
  return (
    <>
      <View style={styles.group}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {text(title)}
        </Text>
        <Text typo={Typography.BodyMobile}>{text(body)}</Text>
      </View>
      <StatusSummary progress={progress} onContinuePress={() => setProgress(TEST_COMPLETED)} />
    </>
  );
}

interface StatusSummaryProps {
  progress: Progress;
  onContinuePress: () => void;
}

/** The marks appear one after the other. Then the step that is due stands out. */
function StatusSummary({ progress, onContinuePress }: StatusSummaryProps) {
  const [due, setDue] = useState<Progress>();
  const highlight = useEvent(() => setDue(progress));
  const marks = useRef(reached[progress]).current;
  useEffect(() => {
    const timer = setTimeout(highlight, FIRST_MARK + marks * MARK);
    return () => clearTimeout(timer);
  }, [marks]);
  const steps: TextKey[] = [
    'ipc.care_plan.progress.order_submitted',
    progress === WAITING_FOR_TEST
      ? 'ipc.care_plan.progress.waiting_for_results'
      : 'ipc.care_plan.progress.get_quest_test',
    'ipc.care_plan.progress.confirm_diagnosis',
  ];
  const link = links[progress];
  return (
    <Card title={text('ipc.care_plan.progress.next_steps')}>
      <View>
        {steps.map((key, index) => (
          <View key={key} style={styles.step}>
            <AnimatedProgressSection index={index} reached={marks} isLast={index === steps.length - 1} />
            <View style={styles.texts}>
              <Text typo={Typography.BodyMobile} color={index === due ? Color.TextGeneral : Color.TextSecondary}>
                {text(key)}
              </Text>
              {index === progress && link && (
                <ZelkButton
                  variant={ButtonVariant.BlueText}
                  title={text(link.text)}
                  onPress={link.onPress}
                  style={styles.link}
                />
              )}
            </View>
          </View>
        ))}
      </View>
      {progress === TEST_COMPLETED && (
        <ZelkButton
          testID="post_chat_button"
          title={text('ipc.care_plan.chat_with_doctor')}
          onPress={onContinuePress}
        />
      )}
    </Card>
  );
}

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);

/** For the step that is due. */
const links: Partial<Record<Progress, { text: TextKey; onPress: () => void }>> = {
  [WAITING_FOR_TEST]: {
    text: 'ipc.care_plan.progress.view_locations',
    onPress: () => NavService.navigate(Routes.LabOverview, { startPage: 'Search' }),
  },
  [TEST_COMPLETED]: {
    text: 'ipc.care_plan.progress.view_pdf',
    onPress: () => NavService.navigate(Routes.CarePlanTab, { shouldRefreshData: true }),
  },
};

const styles = StyleSheet.create({
  group: { gap: Spacing.inGroup },
  step: { flexDirection: 'row', gap: Spacing.betweenCards },
  texts: { flex: 1, alignItems: 'flex-start', minHeight: 44 },
  link: { minHeight: 44 },
});
