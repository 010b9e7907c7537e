import { useEffect, useState } from 'react';
import { Animated, Dimensions, Easing, Platform } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import type { QuestionnaireQuestion } from '#/wire/src/questionnaires';

const HALF = 150;

export const keyOf = (question: QuestionnaireQuestion | undefined) => question?.question_id ?? question?._id;

/** The question on screen trails the current one: it fades out, and the next slides in from the side it lies on. */
export function useQuestionTransition(current: QuestionnaireQuestion | undefined) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [offset] = useState(() => new Animated.Value(0));
  const [displayed, setDisplayed] = useState(current);
  const [isSliding, setSliding] = useState(false);
  const isLeaving = Boolean(current && displayed) && keyOf(current) !== keyOf(displayed);
  if (!isLeaving && displayed !== current) setDisplayed(current);

  useEffect(() => {
    if (!isLeaving) return;
    animate(opacity, 0);
    const fading = setTimeout(() => {
      const isForward = (current?.step_index ?? 0) >= (displayed?.step_index ?? 0);
      offset.setValue(Dimensions.get('window').width * (isForward === layoutDirection.isRTL() ? -1 : 1));
      setDisplayed(current);
      setSliding(true);
    }, HALF);
    return () => {
      clearTimeout(fading);
      opacity.setValue(1);
    };
  }, [isLeaving, current, displayed, opacity, offset]);

  useEffect(() => {
    if (!isSliding) return;
    animate(offset, 0);
    const sliding = setTimeout(() => setSliding(false), HALF);
    return () => clearTimeout(sliding);
  }, [isSliding, offset]);

  return { displayed, isMoving: isLeaving || isSliding, style: { opacity, transform: [{ translateX: offset }] } };
}

function animate(value: Animated.Value, toValue: number): void {
  const useNativeDriver = Platform.OS !== 'web';
  Animated.timing(value, { toValue, duration: HALF, easing: Easing.linear, useNativeDriver }).start();
}
