import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { Section, SectionItem } from '../read-section';
import { DescriptionMarkdown, SectionBody, SectionTitle } from './section-parts';

export function SectionFaqList({ data: { title, items } }: { data: Section }) {
  const theme = useTheme();
  const divided = { borderTopWidth: 1, borderColor: colorFromTheme(theme, Color.GeneralSubtle) };
  return (
    <SectionBody>
      <SectionTitle title={title} />
      <View>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: items have no id, may share a title, and never move.
          <View key={index} style={index > 0 && divided}>
            <FaqListItem {...item} />
          </View>
        ))}
      </View>
    </SectionBody>
  );
}

function FaqListItem({ title, description }: SectionItem) {
  const [expanded, setExpanded] = useState(false);
  return (
    <>
      <Touchable
        accessibilityRole="button"
        accessibilityState={{ expanded }}
        style={styles.row}
        onPress={() => setExpanded(!expanded)}
      >
        <Text typo={Typography.BodyMobileBold} style={styles.question}>
          {title}
        </Text>
        <Icon name={expanded ? 'minusToCollapse' : 'plusToExpand'} color={Color.TextSecondary} />
      </Touchable>
      {expanded && (
        <View style={styles.answer}>
          <DescriptionMarkdown useWebviewToOpenLinks>{description}</DescriptionMarkdown>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, paddingVertical: 15 },
  question: { flex: 1 },
  answer: { paddingBottom: 15 },
});
