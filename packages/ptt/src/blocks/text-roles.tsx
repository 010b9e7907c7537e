import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Markdown, type MarkdownProps } from '#/zelkui/src/markdown/markdown';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

// Titles come from the service, and an empty one is no header for a screen reader.

export function MainTitle(props: TextProps) {
  const role = props.children ? 'heading' : undefined;
  return <Text typo={Typography.GeneralHeading} role={role} style={styles.title} {...props} />;
}

export const SubTitle = (props: TextProps) => <Text typo={Typography.SystemBold} style={styles.title} {...props} />;

export const SymptomName = (props: TextProps) => <Text typo={Typography.SystemBold} {...props} />;

export const RegularText = (props: TextProps) => <Text typo={Typography.SystemRegular} {...props} />;

export const SmallText = (props: TextProps) => (
  <Text typo={Typography.SystemLabel} color={Color.TextAdmin} {...props} />
);

export const RegularMarkdown = (props: MarkdownProps) => <Markdown typo={Typography.SystemRegular} {...props} />;

const styles = StyleSheet.create({ title: { marginBottom: 15 } });
