import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface DisplayBoxProps {
  title: string | undefined;
  icon: IconName;
}

/** A section of a plan's screen. */
export function DisplayBox({ title, icon, children }: PropsWithChildren<DisplayBoxProps>) {
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <Icon name={icon} size={24} />
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

interface PlanCardProps {
  /** A strip above the content. */
  label?: { text: string; backgroundColor: ColorName };
}

export function PlanCard({ label, children }: PropsWithChildren<PlanCardProps>) {
  const theme = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colorFromTheme(theme, Color.SurfaceDim) }]}>
      {label && (
        <View style={[styles.label, { backgroundColor: colorFromTheme(theme, label.backgroundColor) }]}>
          <Text typo={Typography.BodyMobileBold}>{label.text}</Text>
        </View>
      )}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: Spacing.betweenCards },
  header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  card: { borderRadius: 8, overflow: 'hidden' },
  label: { minHeight: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: Spacing.inCard },
  content: { gap: Spacing.inGroup, padding: Spacing.inCard },
});
