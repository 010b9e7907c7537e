import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';

interface CardProps {
  title?: string;
  /** Makes the whole card one button, so it must hold no other control. */
  onPress?: () => void;
  /** The name of a card that can be pressed; its texts when absent. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** Groups what belongs to one thing, such as a visit or a prescription. Cards are never nested. */
export function Card({ title, onPress, accessibilityLabel, style, testID, children }: CardProps) {
  const theme = useTheme();
  const box = { testID, style: [styles.card, { backgroundColor: colorFromTheme(theme, Color.SurfaceDim) }, style] };
  const content = (
    <>
      {!!title && (
        <Text typo={Typography.BodyMobileBold} accessibilityRole={onPress ? undefined : 'header'}>
          {title}
        </Text>
      )}
      {children}
    </>
  );
  if (!onPress) return <View {...box}>{content}</View>;
  return (
    <Touchable {...box} accessibilityRole="button" accessibilityLabel={accessibilityLabel} onPress={() => onPress()}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({ card: { gap: Spacing.inGroup, padding: Spacing.inCard, borderRadius: 8 } });
