import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Pill, pillRows } from '#/common-components/src/generic-search/pill';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { TriageContent, TriageLabel } from './triage-content';

interface MyHealthSectionProps {
  content: TriageContent['myChatsSection'];
  labels: TriageLabel[];
  showPcButton: boolean;
  onPcButtonPress: () => void;
}

/** The member's own chats and care-plan problems, and the way into primary care. */
export function MyHealthSection({ content, labels, showPcButton, onPcButtonPress }: MyHealthSectionProps) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  const hasLabels = labels.length > 0;
  if (!hasLabels && !showPcButton) return null;
  return (
    <View style={[styles.myHealth, { borderColor }]}>
      <SectionTitle title={content.title} />
      {hasLabels && (
        <View style={[pillRows, styles.pills]}>
          {labels.map(({ text, onPress }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two chats may have one title, and the list never changes
            <Pill key={index} title={text} onPress={onPress} />
          ))}
        </View>
      )}
      {showPcButton && (
        <View style={hasLabels ? styles.underLabels : [styles.dashedBox, { borderColor }]}>
          <Button type={ButtonType.Secondary} title={content.getStartedButtonText} onPress={onPcButtonPress} />
        </View>
      )}
    </View>
  );
}

export function SectionTitle({ title }: { title: string | undefined }) {
  if (!title) return null;
  return (
    <Text
      accessibilityRole="header"
      typo={Typography.SystemLabelBold}
      color={Color.TextSecondary}
      numberOfLines={1}
      style={styles.title}
    >
      {title}
    </Text>
  );
}

/** Small print, whose links open in the app's web view. */
export function DisclaimerSection({ text, onClick }: { text: string | undefined; onClick?: () => void }) {
  if (!text?.trim()) return null;
  return (
    <Markdown
      typo={Typography.InfoInfo}
      color={Color.TextSecondary}
      linkColor={Color.TextGeneral}
      textAlign="center"
      useWebviewToOpenLinks
      additionalFuncOnLinksPress={onClick}
    >
      {text}
    </Markdown>
  );
}

const styles = StyleSheet.create({
  myHealth: {
    gap: Spacing.betweenFields,
    marginHorizontal: Spacing.margin,
    paddingVertical: Spacing.underHeader,
    borderTopWidth: 1,
  },
  pills: { justifyContent: 'center' },
  underLabels: { alignItems: 'flex-start' },
  dashedBox: { alignItems: 'center', padding: Spacing.margin, borderWidth: 1, borderStyle: 'dashed', borderRadius: 8 },
  title: { textTransform: 'uppercase' },
});
