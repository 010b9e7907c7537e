import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { TextLink } from '#/common-components/src/search/text-link';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { getContentfulParamsFromOffer } from '#/utils/src/payments/offer';
import type { OfferItem } from '#/wire/src/payments';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { getDescriptionItems, getPaymentField } from '../../utils/contentful/get-payment-field';
import { PromotionRibbon } from './promotion-ribbon';

interface OfferItemCardProps {
  item: OfferItem;
  selected: boolean;
  onPress: () => void;
}

/** One thing that can be bought, with its price. */
export function OfferItemCard({ item, selected, onPress }: OfferItemCardProps) {
  const theme = useTheme();
  const params = getContentfulParamsFromOffer(item);
  const read = (field: Parameters<typeof getPaymentField>[2]) => getPaymentField(params, item.resolvedContent, field);
  const title = read('title');
  const price = read('symbolText') + read('pricePerIntervalText');
  const promoText = read('promoText');
  const termsLinkText = read('termsLinkText');
  const frame = {
    backgroundColor: colorFromTheme(theme, Color.SurfaceDim),
    borderColor: selected ? colorFromTheme(theme, Color.GeneralAction) : 'transparent',
  };

  return (
    <View style={[styles.card, frame]}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: selected }}
        activeOpacity={1}
        style={styles.choice}
        onPress={onPress}
      >
        <Text typo={Typography.H3Mobile}>{title}</Text>
        <View style={styles.price}>
          <Text typo={Typography.PaymentsPrice}>{price}</Text>
          {item.interval && <Text typo={Typography.BodyMobile}>{read('intervalText')}</Text>}
        </View>
        <Text typo={Typography.InfoInfo}>{read('minTimeSubscriptionText')}</Text>
        {getDescriptionItems(params, item.resolvedContent).map((text) => (
          <View key={text} style={styles.line}>
            <Icon name="checkmarkGreen" size={16} />
            <Text typo={Typography.InfoInfo} style={styles.text}>
              {text}
            </Text>
          </View>
        ))}
      </Touchable>
      {!!termsLinkText && (
        <View style={styles.terms}>
          <Text typo={Typography.InfoInfo}>{read('notInsuranceText')}</Text>
          <TextLink
            title={termsLinkText}
            // The pages beside the one in view are paler, and have to be read as well.
            colorOverride={Color.TextGeneral}
            onPress={() => NavService.navigate(Routes.ZelkMdPromoTos, { title, termsLongText: read('termsLongText') })}
          />
        </View>
      )}
      {!!promoText && <PromotionRibbon promoText={promoText} />}
    </View>
  );
}

export const CARD_WIDTH = 265;

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, minHeight: 360, padding: Spacing.inCard, borderWidth: 2, borderRadius: 10 },
  choice: { flexGrow: 1, gap: Spacing.inGroup },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: Spacing.inGroup },
  line: { flexDirection: 'row', gap: Spacing.inGroup },
  text: { flex: 1 },
  terms: { alignItems: 'flex-start' },
});
