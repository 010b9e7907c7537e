import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

/** One item of the plan, raised above its ground. */
export function CarePlanItem({ children }: { children: ReactNode }) {
  const theme = useTheme();
  const look = useMemo(
    () => ({
      backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
      boxShadow: `0 2px 8px ${colorFromTheme(theme, Color.IrrItemShadow, 0.14)}`,
    }),
    [theme],
  );
  return <View style={[styles.card, look]}>{children}</View>;
}

interface CarePlanItemContentProps {
  leftHeaderText: string;
  description?: string;
  tags?: string[];
  /** The link beside the title. */
  rightHeaderButtonText?: string;
  onPressRightHeader?: () => void;
}

export function CarePlanItemContent({
  leftHeaderText,
  description,
  tags = [],
  rightHeaderButtonText,
  onPressRightHeader,
}: CarePlanItemContentProps) {
  return (
    <View testID="lab_test_message" style={styles.content}>
      <View style={styles.row}>
        <Text typo={Typography.WebH5} accessibilityRole="header" style={styles.title}>
          {leftHeaderText}
        </Text>
        {!!rightHeaderButtonText && (
          <View style={styles.beside}>
            <PlanLink
              testID="right_header_button"
              text={rightHeaderButtonText}
              accessibilityLabel={`${rightHeaderButtonText} ${leftHeaderText}`}
              disabled={!onPressRightHeader}
              onPress={onPressRightHeader}
            />
          </View>
        )}
      </View>
      {!!description && <Text typo={Typography.WebBody}>{description}</Text>}
      {tags.length > 0 && <Tags tags={tags} />}
    </View>
  );
}

interface PlanLinkProps {
  text: string;
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
  onPress?: () => void;
}

export function PlanLink({ text, disabled = false, ...touchable }: PlanLinkProps) {
  return (
    <Touchable accessible accessibilityRole="link" disabled={disabled} style={styles.link} {...touchable}>
      <Text typo={Typography.WebLabel} color={disabled ? Color.TextSecondary : Color.ButtonBlueText} align="center">
        {text}
      </Text>
    </Touchable>
  );
}

function Tags({ tags }: { tags: string[] }) {
  return (
    <View accessible style={[styles.row, styles.tags]}>
      <Text typo={Typography.WebLabel}>
        {Container.getInstance(Ids.Content).getString('carePlan.tags.titlePrefix')}
      </Text>
      {tags.map((tag) => (
        <ItemTag key={tag} tag={tag} />
      ))}
    </View>
  );
}

function ItemTag({ tag }: { tag: string }) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralBorder);
  return (
    <View testID="tag_touchable" style={[styles.tag, { borderColor }]}>
      <Text typo={Typography.WebLabel}>{tag}</Text>
    </View>
  );
}

export function Divider({ color = Color.GeneralSubtle }: { color?: ColorName }) {
  return <View style={{ height: 1, backgroundColor: colorFromTheme(useTheme(), color) }} />;
}

/** Holds a short notice in the place of a card. */
export function DashedBox({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.dashed, { borderColor: colorFromTheme(useTheme(), Color.TextGeneral) }]}>{children}</View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: Spacing.margin, marginBottom: Spacing.betweenCards, borderRadius: 8 },
  content: { gap: Spacing.inGroup, padding: Spacing.inCard },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  title: { flex: 1 },
  // The link may reach into the card's padding, so that it makes no row higher.
  beside: { marginVertical: -10 },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Spacing.tight },
  tags: { flexWrap: 'wrap' },
  tag: { borderWidth: 1, borderRadius: 10, paddingHorizontal: Spacing.inGroup },
  dashed: {
    minHeight: 100,
    justifyContent: 'center',
    alignItems: 'center',
    marginHorizontal: Spacing.margin,
    marginBottom: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
  },
});
