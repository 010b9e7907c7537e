import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { colorOverChat } from '../../utils/color-over-chat';

export const HintType = { UndoButton: 0, HoldSymptomForInfo: 1, HoldMultiSymptomForInfo: 2 } as const;
export type HintType = (typeof HintType)[keyof typeof HintType];

export const ANIMATED_VIEW_TEST_ID = 'hint.indicator.animated.view';

const FADE_DURATION = 500;
const UNDO__BUTTON_DISPLAY_DELAY = 300;
const HOLD_FOR_INFO_DISPLAY_DELAY = 1000;

const KEYS = {
  [HintType.UndoButton]: 'hintIndicator.undoButton',
  [HintType.HoldSymptomForInfo]: 'hintIndicator.holdSymptomForInfo',
  [HintType.HoldMultiSymptomForInfo]: 'hintIndicator.holdMultiSymptomForInfo',
} as const;

/** A line on the chat's ground that fades in a moment after it is asked for. */
export function HintIndicator({ hintType, displayHint }: { hintType: HintType; displayHint: boolean | undefined }) {
  return displayHint ? <Hint hintType={hintType} /> : null;
}

function Hint({ hintType }: { hintType: HintType }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const delay = hintType === HintType.UndoButton ? UNDO__BUTTON_DISPLAY_DELAY : HOLD_FOR_INFO_DISPLAY_DELAY;
    const fade = Animated.timing(opacity, {
      toValue: 1,
      delay,
      duration: FADE_DURATION,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start();
    return fade.stop;
  }, [hintType, opacity]);

  return (
    <Animated.View style={{ opacity, flexShrink: 1 }} testID={ANIMATED_VIEW_TEST_ID}>
      <Text typo={Typography.SystemMedium} color={colorOverChat()} align="center" numberOfLines={3}>
        {Container.getInstance(Ids.Content).getString(KEYS[hintType])}
      </Text>
    </Animated.View>
  );
}
