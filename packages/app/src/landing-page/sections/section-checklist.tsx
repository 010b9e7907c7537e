import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { Section } from '../read-section';
import { ItemImage } from './display-item';
import { CtaButton, DescriptionMarkdown, SectionGradientBackground } from './section-parts';

interface SectionChecklistProps {
  data: Section;
  ctaText: string;
  onCtaPressed: () => void;
}

/** What an offer holds, and the button that takes it. */
export function SectionChecklist({ data, ctaText, onCtaPressed }: SectionChecklistProps) {
  const checklistWithCta = (
    <>
      <Checklist items={data.texts} invert={data.displayAsCard} />
      {!!ctaText && <CtaButton testID="promotional.checklistWithCta.button" title={ctaText} onPress={onCtaPressed} />}
    </>
  );
  return (
    <SectionGradientBackground>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <Text typo={Typography.H1Mobile} color={Color.TextOverChat} accessibilityRole="header" style={styles.fill}>
            {data.title}
          </Text>
          <ItemImage uri={data.imageUrl} size={75} />
        </View>
        <Markdown typo={Typography.BodyMobile} color={Color.TextOverChat} linkColor={Color.TextOverChat}>
          {data.subtitle}
        </Markdown>
      </View>
      {data.displayAsCard ? <CardWrapper {...data}>{checklistWithCta}</CardWrapper> : checklistWithCta}
      {!!data.footnote && (
        <Markdown
          typo={Typography.InfoInfo}
          color={Color.TextOverChat}
          linkColor={Color.TextOverChat}
          textAlign="center"
        >
          {data.footnote}
        </Markdown>
      )}
    </SectionGradientBackground>
  );
}

function CardWrapper({
  cardTitle,
  cardSubtitle,
  children,
}: PropsWithChildren<Pick<Section, 'cardTitle' | 'cardSubtitle'>>) {
  const theme = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}>
      <View style={styles.cardHeading}>
        <Text typo={Typography.H2Mobile} align="center">
          {cardTitle}
        </Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary} align="center">
          {cardSubtitle}
        </Text>
      </View>
      {children}
    </View>
  );
}

/** `invert` is the look for a light ground. */
function Checklist({ items, invert }: { items: string[]; invert: boolean }) {
  if (items.length <= 1) return <DescriptionMarkdown textAlign="center">{items[0]}</DescriptionMarkdown>;
  return (
    <View style={styles.checklist}>
      {items.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: items have no id, and never move.
        <View key={index} style={styles.item}>
          <Icon name="checkMint" size={24} />
          <View style={styles.fill}>
            <Markdown typo={Typography.BodyMobile} color={invert ? Color.TextAdmin : Color.TextOverChat}>
              {text}
            </Markdown>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { gap: Spacing.inGroup },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenFields },
  card: { gap: Spacing.margin, padding: Spacing.margin, borderRadius: 20 },
  cardHeading: { gap: Spacing.tight },
  checklist: { gap: Spacing.betweenCards },
  item: { flexDirection: 'row', gap: Spacing.betweenCards },
});
