import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** A block under a small title. */
export function Section({ title, children }: { title: string | undefined; children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" typo={Typography.H5ListTitle} color={Color.Neutral_40} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { marginTop: 16 }, title: { fontSize: 13 } });
