import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '#/chat/src/constants';
import { colorOverChat } from '#/chat/src/utils/color-over-chat';
import { Spacing } from '#/theme/src/spacing';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** The chat goes on after this long at the latest, also when the animation never arrives. */
const LONGEST_WAIT = 2500;

type LottieWithTextProps = BubbleProps<typeof UICanvasTypes.LOTTIE_WITH_TEXT>;

/** Plays once, and holds the next message back meanwhile. In the chat's history only its text is left. */
export function LottieWithText({ source, displayText, resolve, skipAnimation }: LottieWithTextProps) {
  // Taking the animation away from a row that is on screen would make the chat jump.
  const [plays] = useState(!skipAnimation);
  useEffect(() => {
    const timer = resolve && setTimeout(resolve, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [resolve]);

  const own = Object.entries(LottieAnimations).find(([name]) => name === source)?.[1];
  return (
    <View style={styles.column}>
      {plays && (
        <Lottie source={own} sourceUrl={source} loop={false} onAnimationFinish={resolve} style={styles.animation} />
      )}
      <Text typo={Typography.SystemMedium} color={colorOverChat()} align="center">
        {displayText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', gap: Spacing.inGroup, paddingVertical: Spacing.inCard },
  animation: { width: 96, height: 96 },
});
