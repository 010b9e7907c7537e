import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';

export function FootNote({ children }: { children?: string }) {
  if (!children) return null;
  return (
    <View style={styles.note}>
      <Markdown typo={Typography.DescriptionText}>{children}</Markdown>
    </View>
  );
}

const styles = StyleSheet.create({ note: { marginVertical: Spacing.inGroup } });
