import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { hasLightChat } from '#/zelkui/src/style/has-light-chat';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

export interface OptionButtonProps {
  title: string | undefined;
  onPress: () => void;
  /** "secondary" is bare text; "submit" is filled, and ends a multiple choice. */
  kind?: 'plain' | 'secondary' | 'submit';
  /** Given for an option of a multiple choice. */
  isSelected?: boolean;
  /** It stands on a popup's light ground, not on the chat's. */
  isInPopup?: boolean;
  isLight?: boolean;
  /** Where the text begins, in place of the middle. */
  isAtStart?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The pill with which every question is answered. */
export function OptionButton(props: OptionButtonProps) {
  const { title, kind = 'plain', isSelected, isLight, isAtStart, disabled, onPress, style, testID } = props;
  const theme = useTheme();
  const isOnLight = props.isInPopup || hasLightChat();
  const { ground, label, line } = looks(isSelected ? 'chosen' : kind, isOnLight);
  const box = {
    backgroundColor: colorFromTheme(theme, ground),
    borderColor: colorFromTheme(theme, line) ?? 'transparent',
  };

  return (
    <Touchable
      enableHapticFeedback
      accessibilityRole={isSelected === undefined ? 'button' : 'checkbox'}
      accessibilityState={isSelected === undefined ? { disabled } : { checked: isSelected }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, box, disabled && styles.disabled, style]}
      testID={testID}
    >
      <Markdown
        isLabel
        typo={isLight || kind === 'secondary' ? Typography.SystemRegular : Typography.SystemBold}
        color={label}
        textAlign={isAtStart ? 'left' : 'center'}
      >
        {title}
      </Markdown>
    </Touchable>
  );
}

function looks(kind: NonNullable<OptionButtonProps['kind']> | 'chosen', isOnLight: boolean) {
  const none = { ground: undefined, line: undefined };
  if (kind === 'secondary') return { ...none, label: isOnLight ? Color.ButtonBlueText : Color.TextOverChat };
  if (kind === 'chosen') return { ...none, ground: Color.TextGeneral, label: Color.BackgroundNotChat };
  if (kind === 'submit' && isOnLight) return { ...none, ground: Color.Blue45, label: Color.ButtonContainedText };
  const label = kind === 'submit' ? Color.ButtonBlueText : Color.TextGeneral;
  return { ground: Color.BackgroundNotChat, label, line: isOnLight ? Color.Gray40 : undefined };
}

/** The column in which an input area's buttons and lines stand. */
export function OptionColumn({ children, testID }: { children: ReactNode; testID?: string }) {
  return (
    <View style={styles.column} testID={testID}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.inGroup,
    borderRadius: 22,
    borderWidth: 1,
  },
  disabled: { opacity: 0.5 },
  column: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
});
