import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { colorOverChat } from '../../utils/color-over-chat';

const SIZE = 110;

/** More than these open in a popup. */
export const MOST_ICONS_IN_A_ROW = 3;

interface IconWithTextProps {
  name: string | undefined;
  iconURL: string | undefined;
  /** Absent where a press answers at once. */
  isChosen?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  testID: string;
}

/** An answer as a picture with its caption. */
export function IconWithText({ name, iconURL, isChosen, ...touch }: IconWithTextProps) {
  const color = colorOverChat();
  const ring = { outlineWidth: 3, outlineStyle: 'solid', outlineColor: colorFromTheme(useTheme(), color) } as const;
  return (
    <Touchable
      accessibilityRole={isChosen === undefined ? 'button' : 'checkbox'}
      accessibilityState={isChosen === undefined ? undefined : { checked: isChosen }}
      style={styles.icon}
      {...touch}
    >
      <SymptomIcon uri={iconURL} size={SIZE} selected={isChosen} style={isChosen && ring} />
      <Text typo={Typography.SystemMedium} color={color} align="center">
        {name}
      </Text>
    </Touchable>
  );
}

export function IconRow({ children }: PropsWithChildren) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create({
  icon: { width: SIZE, gap: Spacing.inGroup },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: Spacing.betweenCards,
    paddingVertical: Spacing.inGroup,
  },
});
