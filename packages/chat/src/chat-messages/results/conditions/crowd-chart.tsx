/*
 * Turns the likelihoods of the conditions into a picture of a hundred people, coloured by
 * condition, with a title and a caption. `splitCrowd` gives a head count for each condition,
 * running sums turn the counts into ranges of people, and `drawPeople` makes one path of each
 * range. Counts, colours and items are matched by index, so their order must stay the same
 * throughout.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ConditionItem } from '../result-card';
import { rowStyles, shareColor, toPercent, useRaisedCard } from '../style';
import { CROWD, splitCrowd } from './crowd';

/**
 * A hundred people in 5 rows make 20 columns, so the drawing is 20 × 16 = 320 wide and 5 × 22 =
 * 110 high. These are units of the view box, which scales to the width of the card.
 */
const ROWS = 5;
const CELL = { width: 16, height: 22 };
const WIDTH = (CROWD / ROWS) * CELL.width;
const HEIGHT = ROWS * CELL.height;

/** A hundred people who answered alike, each in the colour of the condition that they had. */
export const CrowdChart = memo(function CrowdChart({ items }: { items: ConditionItem[] }) {
  const theme = useTheme();
  const card = useRaisedCard();
  const counts = splitCrowd(items.map(({ prob }) => prob));
  // Sorts a copy, because `sort` works in place and the order of `items` decides the colours.
  // Among equal likelihoods the earlier item wins.
  const [likeliest] = [...items].sort((one, other) => (other.prob ?? 0) - (one.prob ?? 0));
  // No counts means that the likelihoods can't be shown as a crowd. This return has to stay below
  // the hooks.
  if (!counts || !likeliest) return null;

  const content = Container.getInstance(Ids.Content);
  const share = ({ name, prob }: ConditionItem) => ({ count: toPercent(prob), condition: name });
  // Conditions that round to zero percent are left out of the spoken description.
  const shares = items
    .filter(({ prob }) => toPercent(prob) > 0)
    .map((item) => content.getString('irr.crowd.share', undefined, share(item)))
    .join(', ');
  // One colour more than there are counts: the last, subtle one is for the people who had none of
  // the listed conditions.
  const colors = [...counts.map((_, rank) => shareColor(theme, rank)), colorFromTheme(theme, Color.GeneralSubtle)];
  // The number of people in the groups before this one. Counts of 40, 25 and 10 give 0, 40, 65 and
  // 75, so the second group covers people 40 to 64 and the others 75 to 99.
  const before = (group: number) => counts.slice(0, group).reduce((sum, count) => sum + count, 0);
  // The whole card is one image to a screen reader, which hears the label in place of the separate
  // texts. In right-to-left layouts the crowd is mirrored, so the first group starts at the right.
  return (
    <View
      testID="results.crowd_chart"
      accessible
      role="img"
      accessibilityLabel={content.getString('irr.crowd.description', undefined, { shares })}
      style={[card, rowStyles.padded, styles.card]}
    >
      <View style={[styles.crowd, layoutDirection.isRTL() && styles.mirrored]}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
          {colors.map((color, group) => (
            <Path
              key={items[group]?._id ?? 'others'}
              d={drawPeople(before(group), group < counts.length ? before(group + 1) : CROWD)}
              fill={color}
            />
          ))}
        </Svg>
      </View>
      <View style={styles.texts}>
        <Text typo={Typography.H3Mobile}>{content.getString('irr.crowd.title', undefined, share(likeliest))}</Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {content.getString('irr.crowd.caption')}
        </Text>
      </View>
    </View>
  );
});

/** Heads and shoulders, column by column, so that each group is as wide as its share. */
function drawPeople(from: number, to: number): string {
  // An empty range gives an empty path, as for a condition that nobody had. The counts never add
  // up to more than `CROWD`, so the length can't be negative.
  return Array.from({ length: to - from }, (_, index) => {
    // Person 43 stands in column 8, as 43 / 5 rounds down to 8, and in row 3: x is 8.5 × 16 = 136
    // and y is 3 × 22 = 66.
    const x = (Math.floor((from + index) / ROWS) + 0.5) * CELL.width;
    const y = ((from + index) % ROWS) * CELL.height;
    // The head's arc ends 0.01 beside its start, since SVG leaves out an arc whose two ends
    // coincide. The shoulders are 12 wide in a cell of 16 and end at y + 19 of 22, which keeps
    // neighbours apart.
    return `M${x} ${y + 2}a3.4 3.4 0 1 0 .01 0z M${x - 6} ${y + 18}v-2a6 6 0 0 1 12 0v2a1 1 0 0 1-1 1h-10a1 1 0 0 1-1-1z`;
  }).join('');
}

const styles = StyleSheet.create({
  card: { paddingVertical: Spacing.margin },
  crowd: { aspectRatio: WIDTH / HEIGHT },
  mirrored: { transform: [{ scaleX: -1 }] },
  texts: { gap: Spacing.tight },
});
