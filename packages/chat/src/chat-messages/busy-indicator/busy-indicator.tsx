import { StyleSheet } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { ChatBubble } from '#/common-components/src/chat-bubble/chat-bubble';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';

export const busyIndicatorLottie: MessageType = { canvas: { [UICanvasTypes.BUSY_INDICATOR_LOTTIE]: BusyIndicator } };

const DELAYS = [0, 160, 320];

const breathing: CSSAnimationProperties = {
  animationName: { from: { opacity: 0.4 }, '30%': { opacity: 1 }, '60%': { opacity: 0.4 }, to: { opacity: 0.4 } },
  animationDuration: 1200,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
};

/** The interviewer is about to say something. */
export function BusyIndicator() {
  const backgroundColor = colorFromTheme(useTheme(), Color.ChatZelkText);
  const isMoving = !useReducedMotion();
  return (
    <ChatBubble
      accessible
      role="progressbar"
      aria-label={Container.getInstance(Ids.Content).getString('common.loading')}
      testID="chat.busy_indicator"
      style={styles.bubble}
    >
      {DELAYS.map((animationDelay) => (
        <Animated.View
          key={animationDelay}
          style={[styles.dot, { backgroundColor }, isMoving && { ...breathing, animationDelay }]}
        />
      ))}
    </ChatBubble>
  );
}

const styles = StyleSheet.create({
  bubble: { flexDirection: 'row', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, marginVertical: 7, opacity: 0.4 },
});
