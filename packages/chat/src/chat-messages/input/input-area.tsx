/*
 * Frames the control for an answer, with an optional line of information above it and a
 * KeyboardSpacer beneath it. The colours belong to the outer view and the padding to the inner
 * one, so a bare area loses its margins but keeps its ground and its border.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface InputAreaProps {
  /**
   * An empty text draws no label, so it leaves no gap above the control either.
   */
  infoText?: string;
  /** The content brings its own margins. */
  isBare?: boolean;
  children: ReactNode;
}

/** The light ground below the conversation, which stays above the keyboard. */
export function InputArea({ infoText, isBare, children }: InputAreaProps) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={[styles.area, { borderColor }]}>
      <View style={!isBare && styles.content}>
        {infoText ? (
          <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
            {infoText}
          </Text>
        ) : null}
        {children}
      </View>
      <KeyboardSpacer />
    </View>
  );
}

/**
 * The gap between the information and the control is part of `content`, so a bare area goes
 * without it too.
 */
const styles = StyleSheet.create({
  area: { borderTopWidth: StyleSheet.hairlineWidth },
  content: { gap: Spacing.inGroup, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.betweenCards },
});
