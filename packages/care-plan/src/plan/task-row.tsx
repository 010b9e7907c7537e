import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { useAccessibilityAutoFocus } from '#/zelkui/src/accessibility/use-accessibility-auto-focus';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { PlanTask } from './build-care-plan';
import type { CarePlanModel } from './care-plan-model';
import { DashedBox, Divider, PlanCard, PlanCardContent, PlanLink } from './plan-card';
import { TRANSITION } from './task-completions';

/** Of the notice that takes the card's place. */
const NOTICE_HEIGHT = 130;

/** A task of the present plan. Marked as done, it gives way to a notice for as long as that can be taken back. */
export const TaskRow = observer(function TaskRow({ task, model }: { task: PlanTask; model: CarePlanModel }) {
  const phase = model.completions.phaseOf(task.id);
  const firstPhase = useRef(phase).current;
  const frame = useHeightTransition(phase === 'undoable');
  if (phase === 'archived') return null;
  return (
    <Animated.View {...frame}>
      {phase === 'open' ? (
        <TaskCard task={task} model={model} />
      ) : (
        <UndoNotice task={task} takesFocus={firstPhase === 'open'} onUndo={() => model.completions.undo(task.id)} />
      )}
    </Animated.View>
  );
});

/** Lets the rows below follow when card and notice change places. At rest the content decides. */
function useHeightTransition(isNotice: boolean) {
  const height = useSharedValue<number | 'auto'>('auto');
  const cardHeight = useRef(0);
  const wasNotice = useRef(isNotice);
  const isStill = useReducedMotion();
  useLayoutEffect(() => {
    if (wasNotice.current === isNotice) return;
    wasNotice.current = isNotice;
    if (isStill || !cardHeight.current) return;
    const [from, to] = isNotice ? [cardHeight.current, NOTICE_HEIGHT] : [NOTICE_HEIGHT, cardHeight.current];
    height.value = from;
    height.value = withTiming(to, { duration: TRANSITION, easing: Easing.linear }, () => {
      height.value = 'auto';
    });
  }, [isNotice, isStill, height]);
  return {
    style: [styles.row, useAnimatedStyle(() => ({ height: height.value }))],
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => {
      if (!isNotice) cardHeight.current = Math.max(cardHeight.current, nativeEvent.layout.height);
    },
  };
}

/** Without a model the task is only shown, as in the archive. */
export const TaskCard = observer(function TaskCard({ task, model }: { task: PlanTask; model?: CarePlanModel }) {
  const { subject, comments, tags } = task;
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const showDetails = () => {
    void analytics.trackButtonPress(ButtonPressTargets.PC_TASK_DETAILS);
    const details = { type: InfoItemType.TASK, title: subject, description: comments };
    NavService.navigate(Routes.CarePlanItemInfoScreen, details);
  };
  const done = content.getString('carePlan.task.dismiss') ?? '';
  return (
    <PlanCard>
      <PlanCardContent
        title={subject}
        tags={tags}
        link={comments ? { text: content.getString('carePlan.view_details'), onPress: showDetails } : undefined}
      />
      {model && (
        <>
          <Divider />
          <PlanLink
            testID="bottom_button"
            text={done}
            accessibilityLabel={`${subject} ${done}`}
            disabled={model.status !== 'active'}
            onPress={() => {
              void analytics.trackButtonPress(ButtonPressTargets.PC_TASK_COMPLETE);
              model.complete(task);
            }}
          />
        </>
      )}
    </PlanCard>
  );
});

function UndoNotice({ task, takesFocus, onUndo }: { task: PlanTask; takesFocus: boolean; onUndo: () => void }) {
  const content = Container.getInstance(Ids.Content);
  const undo = content.getString('carePlan.task.undo') ?? '';
  const focused = useAccessibilityAutoFocus(takesFocus);
  return (
    <Animated.View entering={FadeIn.duration(TRANSITION)}>
      <DashedBox>
        <View ref={focused} accessible>
          <Text typo={Typography.WebInfo} align="center">
            {content.getString('carePlan.task.completed_and_archived')}
          </Text>
        </View>
        <PlanLink text={undo} accessibilityLabel={`${undo} ${task.subject}`} onPress={onUndo} />
      </DashedBox>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { overflow: 'visible' } });
