import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { amountOf, priceText } from '#/utils/src/payments/prices';
import type { CartItem } from '#/wire/src/payments';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { Amount } from './price-table';

interface TotalDueProps {
  /** Whole cents, like the other amount. */
  total: number;
  /** What is due in place of the total, which is then struck through. */
  prePayAmount?: number;
  subtitle?: string;
  /** When and for how much the purchase renews. */
  renewal?: string;
  /** Of a membership with medication: each is named with its own price. */
  items?: CartItem[];
}

/** The amount that the card will be charged. */
export function TotalDue({ total, prePayAmount, subtitle, renewal, items = [] }: TotalDueProps) {
  const content = Container.getInstance(Ids.Content);
  const isFree = total === 0 || prePayAmount === 0;
  const due = isFree ? 0 : (prePayAmount ?? total);
  return (
    <View backgroundColor={Color.FocusBkg} style={styles.box}>
      {items.map((item) => (
        <View key={item.id} style={styles.line}>
          <Text typo={Typography.BodyMobile} style={styles.name}>
            {item.resolvedContent.title}
          </Text>
          <Amount>{priceOf(item, isFree)}</Amount>
        </View>
      ))}
      <View style={styles.line}>
        <Text typo={Typography.BodyMobile} style={styles.name}>
          {content.getString('payments.checkout.total_due_now', 'Total due now')}
        </Text>
        <View style={styles.amounts}>
          {prePayAmount !== undefined && (
            <Text typo={Typography.BodyMobile} color={Color.TextGeneralSecondary} style={styles.struck}>
              {priceText(total)}
            </Text>
          )}
          <Amount>{priceText(due)}</Amount>
        </View>
      </View>
      {[...new Set([subtitle, renewal, ...items.map(({ resolvedContent }) => resolvedContent.totalSubtitle)])].map(
        (text) =>
          !!text && (
            <Text key={text} typo={Typography.InfoInfo}>
              {text}
            </Text>
          ),
      )}
    </View>
  );
}

function priceOf({ resolvedContent, prePayPrice, price, amount: billed }: CartItem, isFree: boolean): string {
  const { interval } = prePayPrice?.recurring ?? price?.recurring ?? {};
  const perInterval = amountOf(billed / (price?.recurring?.intervalCount || 1));
  const amount = isFree ? '0' : resolvedContent.pricePerIntervalText || perInterval;
  const period = interval && Container.getInstance(Ids.Content).getString(`interval.${interval}`);
  return `$${amount}${period ? `/${period}` : ''}`;
}

const styles = StyleSheet.create({
  box: { gap: Spacing.inGroup, padding: Spacing.inCard, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.betweenCards },
  name: { flexShrink: 1 },
  amounts: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  struck: { textDecorationLine: 'line-through' },
});
