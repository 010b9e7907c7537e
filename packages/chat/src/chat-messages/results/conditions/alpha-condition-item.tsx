/*
 * Draws one condition as a raised card that handles its own press, by passing the condition and
 * the surrounding chat data to `navigateToCondition`.
 */
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Typography } from '#/zelkui/src/typography';
import { navigateToCondition, type ResultsAround } from '../open-condition-pages';
import { ChevronIcon, ItemTitle, RaisedCard, rowStyles } from '../style';

interface AlphaConditionItemProps
  extends Pick<ResultsAround, 'chatId' | 'plm' | 'onPressZelkMdPromo' | 'zelkmdPromoData'> {
  /**
   * Taken from the function's own signature, so the card accepts exactly what the navigation can
   * open.
   */
  itemData: Parameters<typeof navigateToCondition>[0];
  itemIndex?: number;
}

/** A condition that stands by itself in the chat, and opens its own pages. */
export function AlphaConditionItem({ itemData, itemIndex = 0, ...around }: AlphaConditionItemProps) {
  // `around` is everything but the condition and its index, and is handed on whole. A new prop
  // would therefore reach `navigateToCondition` too, unless it is taken out first.
  return (
    <RaisedCard
      testID={`alphaResultItem-${itemIndex}`}
      style={[rowStyles.row, styles.card]}
      onPress={() => navigateToCondition(itemData, around)}
    >
      <ItemTitle typo={Typography.SystemBold} style={rowStyles.middle}>
        {itemData.name}
      </ItemTitle>
      <ChevronIcon />
    </RaisedCard>
  );
}

const styles = StyleSheet.create({ card: { minHeight: 75, paddingHorizontal: Spacing.inCard } });
