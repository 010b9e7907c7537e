/*
 * Sets a titled group of rows under a thin line, the common frame for the sections of the profile
 * tab.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

export function Section({ title, children }: { title: string | undefined; children: ReactNode }) {
  return (
    <View>
      <Text accessibilityRole="header" typo={Typography.WebLabelCaps} color={Color.TextSecondary} style={styles.title}>
        {title}
      </Text>
      <Rule />
      {children}
    </View>
  );
}

/**
 * Exported on its own, so the same line can be drawn without a heading.
 */
export const Rule = () => <View backgroundColor={Color.GeneralSubtle} height={1} />;

/**
 * The capitals are a matter of style; the text itself keeps its spelling, and can be looked up by
 * it.
 */
const styles = StyleSheet.create({ title: { marginBottom: Spacing.inGroup, textTransform: 'uppercase' } });
