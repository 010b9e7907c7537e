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
import type { CarePlanHomeModelDefaultImplementation } from './care-plan-model';
import { CarePlanItem, CarePlanItemContent, DashedBox, Divider, PlanLink } from './plan-card';
import { TRANSITION } from './task-completions';

/** Of the notice that takes the card's place. */
const NOTICE_HEIGHT = 130;

/** A task of the present plan. Marked as done, it gives way to a notice for as long as that can be taken back. */
export const TaskItemAnimated = observer(function TaskItemAnimated({
  task,
  model,
}: {
  task: PlanTask;
  model: CarePlanHomeModelDefaultImplementation;
}) {
  const phase = model.completions.phaseOf(task.id);
  const firstPhase = useRef(phase).current;
  const frame = useHeightTransition(phase === 'undoable');
  if (phase === 'archived') return null;
  return (
    <Animated.View {...frame}>
      {phase === 'open' ? (
        <TaskItemActive task={task} model={model} />
      ) : (
        <TaskItemDismissed
          taskSubject={task.subject}
          takesFocus={firstPhase === 'open'}
          onUndoPress={() => model.completions.undoDismissal(task.id)}
        />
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
export const TaskItemActive = observer(function TaskItemActive({
  task,
  model,
}: {
  task: PlanTask;
  model?: CarePlanHomeModelDefaultImplementation;
}) {
  const { subject, comments, tags } = task;
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const showDetails = () => {
    void analytics.trackButtonPress(ButtonPressTargets.PC_TASK_DETAILS);
    const details = { type: InfoItemType.TASK, title: subject, description: comments };
    NavService.navigate(Routes.CarePlanItemInfoScreen, details);
  };
  const done = content.getString('carePlan.task.dismiss', '');
  return (
    <CarePlanItem>
      <CarePlanItemContent
        leftHeaderText={subject}
        tags={tags}
        rightHeaderButtonText={comments ? content.getString('carePlan.view_details') : undefined}
        onPressRightHeader={showDetails}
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
    </CarePlanItem>
  );
});

function TaskItemDismissed({
  taskSubject,
  takesFocus,
  onUndoPress,
}: {
  taskSubject: string;
  takesFocus: boolean;
  onUndoPress: () => void;
}) {
  const content = Container.getInstance(Ids.Content);
  const undo = content.getString('carePlan.task.undo', '');
  const focused = useAccessibilityAutoFocus(takesFocus);
  return (
    <Animated.View entering={FadeIn.duration(TRANSITION)}>
      <DashedBox>
        <View ref={focused} accessible>
          <Text typo={Typography.WebInfo} align="center">
            {content.getString('carePlan.task.completed_and_archived')}
          </Text>
        </View>
        <PlanLink text={undo} accessibilityLabel={`${undo} ${taskSubject}`} onPress={onUndoPress} />
      </DashedBox>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { overflow: 'visible' } });
