import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Markdown, type MarkdownProps } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** A section within the page's margins. */
export function SectionBody({ children }: PropsWithChildren) {
  return <View style={styles.body}>{children}</View>;
}

export function SectionGradientBackground({ children }: PropsWithChildren) {
  const theme = useTheme();
  const dark = colorFromTheme(theme, Color.DarkBlue);
  return (
    <View style={{ backgroundColor: dark }}>
      <Gradient from={colorFromTheme(theme, Color.ZelkBlue)} to={dark} direction="across" />
      <SectionBody>{children}</SectionBody>
    </View>
  );
}

export function SectionTitle({ title, color }: { title: string; color?: ColorName }) {
  if (!title) return null;
  return (
    <Text typo={Typography.H2Mobile} color={color} align="center" accessibilityRole="header">
      {title}
    </Text>
  );
}

export function DescriptionMarkdown(props: MarkdownProps) {
  return (
    <Markdown color={Color.TextAdmin} typo={Typography.DescriptionText} linkColor={Color.ButtonBlueText} {...props} />
  );
}

export function CtaButton({ title, onPress, testID }: { title: string; onPress: () => void; testID?: string }) {
  const theme = useTheme();
  return (
    <Button
      testID={testID}
      title={title}
      accessibilityLabel={`${title} button`}
      typoOverride={Typography.PaymentsCadence}
      colorOverride={Color.TextGeneral}
      style={[styles.button, { backgroundColor: colorFromTheme(theme, Color.Green90) }]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.underHeader, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.betweenSections },
  button: { alignSelf: 'stretch', minHeight: 48 },
});
