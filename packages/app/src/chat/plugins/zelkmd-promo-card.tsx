import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '#/chat/src/constants';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { getContentfulParamsFromOffer } from '#/utils/src/payments/offer';
import type { OfferItem } from '#/wire/src/payments';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { getDescriptionItems, getPaymentField } from '../../utils/contentful/get-payment-field';
import { cardInChat } from './card-in-chat';

const UPSELL = 'postzelkmd.subscription_upsell';

/** Offers a subscription to the doctor service. */
export function ZelkMdPromoCard({ data }: BubbleProps<typeof UICanvasTypes.ZelkMD_PROMO_CARD>) {
  const backgroundColor = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  const params = getContentfulParamsFromOffer(data);
  const [title, promoText, termsLinkText, termsLongText] = (
    ['title', 'promoText', 'termsLinkText', 'termsLongText'] as const
  ).map((field) => getPaymentField(params, data.resolvedContent, field));

  return (
    <View testID="zelkmd_promo_card" style={[cardInChat, { backgroundColor }]}>
      {promoText ? (
        <View style={styles.ribbon}>
          <Icon name="ribbon" style={StyleSheet.absoluteFill} />
          <Text typo={Typography.RibbonText} color={Color.BrandPrimary} numberOfLines={1}>
            {promoText}
          </Text>
        </View>
      ) : null}
      <View style={styles.body}>
        <View style={styles.top}>
          <Text typo={Typography.GeneralHeading} role="heading" style={styles.text}>
            {title}
          </Text>
          <Icon name="prescriberInfo" size={72} />
        </View>
        {getDescriptionItems(params, data.resolvedContent).map((item) => (
          <View key={item} style={styles.line}>
            <Text aria-hidden>•</Text>
            <Text style={styles.text}>{item}</Text>
          </View>
        ))}
        <View style={styles.terms}>
          <Text typo={Typography.SystemInfo}>
            {Container.getInstance(Ids.Content).getString(`${UPSELL}.this_not_insurance`)}
          </Text>
          <Touchable
            testID="zelkmd_promo_card.learn_more"
            accessibilityRole="link"
            style={styles.link}
            onPress={() => NavService.navigate(Routes.ZelkMdPromoTos, { title, termsLongText })}
          >
            <Text typo={Typography.SystemInfo} style={styles.underlined}>
              {termsLinkText}
            </Text>
          </Touchable>
        </View>
      </View>
      <Price offer={data} />
    </View>
  );
}

function Price({ offer }: { offer: OfferItem }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.BrandSecondary);
  const color = Color.BackgroundNotChat;
  const params = getContentfulParamsFromOffer(offer);
  const { prePayPrice } = params;
  const read = (key: KeyAfter<`${typeof UPSELL}.`>, variables = params) =>
    Container.getInstance(Ids.Content).getString(`${UPSELL}.${key}`, '', variables);
  const field = (name: 'symbolText' | 'pricePerIntervalText' | 'intervalText') =>
    getPaymentField(params, offer.resolvedContent, name);

  return (
    <View style={[styles.price, { backgroundColor }]}>
      <View style={styles.amounts}>
        {prePayPrice === undefined && (
          <>
            <Text color={color} typo={Typography.GeneralHeading}>
              {field('symbolText') + field('pricePerIntervalText')}
            </Text>
            <Text color={color}>{field('intervalText')}</Text>
          </>
        )}
        {prePayPrice === '0' && (
          <Text color={color} typo={Typography.SystemBold}>
            {read('first_one_free')}
          </Text>
        )}
        {prePayPrice !== undefined && prePayPrice !== '0' && (
          <>
            <Text color={color}>{read('first_months')}</Text>
            <Text color={color} style={styles.struck}>
              {read('original_price')}
            </Text>
            <Text color={color} typo={Typography.SystemBold}>
              {read('discount_price', { ...params, price: prePayPrice })}
            </Text>
          </>
        )}
      </View>
      <View style={styles.faint}>
        <Markdown color={color} typo={Typography.SystemInfo} textAlign="center">
          {read(prePayPrice === undefined ? 'pay_now' : 'price')}
        </Markdown>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: -Spacing.inGroup,
    start: -Spacing.tight,
    zIndex: 1,
    width: 140,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: Spacing.betweenCards,
  },
  body: { gap: Spacing.tight, paddingHorizontal: Spacing.inCard, paddingTop: Spacing.inCard },
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: Spacing.inGroup, marginBottom: Spacing.inGroup },
  text: { flex: 1 },
  line: { flexDirection: 'row', gap: Spacing.inGroup },
  terms: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 4 },
  link: { minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
  price: { gap: Spacing.tight, padding: Spacing.inCard, borderBottomStartRadius: 12, borderBottomEndRadius: 12 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'center', columnGap: 6 },
  struck: { textDecorationLine: 'line-through' },
  faint: { opacity: 0.8 },
});
