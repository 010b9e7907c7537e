import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { getDollarFromCent } from '#/utils/src/payments/prices';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

/** Paid in the app, or at the laboratory. */
const offer = [
  { _id: 'Zelk_payment_id', contentKey: 'ipc.product_checkout_zelk_payment_option', priceCents: 4900 },
  { _id: 'string 2', contentKey: 'ipc.product_checkout_payment_option', priceCents: 0 },
] as const;

type PaymentOption = (typeof offer)[number];

/** The ways to pay for a lab test. */
export function OfferScreen() {
  const content = Container.getInstance(Ids.Content);
  const [selected, setSelected] = useState<PaymentOption>(offer[0]);
  const goOn = () => NavService.navigate(Routes.IpcTreatmentScreen, { payAtProvider: selected !== offer[0] });
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={content.getString('ipc.payment_options')} onLeftIconPress={onBackPress} />
      )}
      renderFooter={() => (
        <ScreenFooter>
          <ZelkButton testID="continue" title={content.getString('common.continue')} onPress={goOn} />
        </ScreenFooter>
      )}
    >
      <ScrollView
        horizontal
        tabIndex={0}
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        snapToInterval={CARD_WIDTH + Spacing.margin}
        decelerationRate="fast"
        contentContainerStyle={styles.cards}
      >
        {offer.map((option) => (
          <OptionCard
            key={option._id}
            option={option}
            isSelected={option === selected}
            onPress={() => setSelected(option)}
          />
        ))}
      </ScrollView>
    </Screen>
  );
}

interface OptionCardProps {
  option: PaymentOption;
  isSelected: boolean;
  onPress: () => void;
}

function OptionCard({ option: { contentKey, priceCents }, isSelected, onPress }: OptionCardProps) {
  const theme = useTheme();
  const variables = variablesOf(getDollarFromCent(priceCents));
  const read = (name: string) =>
    Container.getInstance(Ids.Content).getField({ type: 'productOfferItem', code: contentKey, name, variables });
  const [title, symbol, price] = ['title', 'symbolText', 'pricePerIntervalText'].map((name) =>
    String(read(name) ?? ''),
  );
  const items = read('descriptionItems');
  const look = {
    backgroundColor: colorFromTheme(theme, Color.SurfaceDim),
    borderColor: isSelected ? colorFromTheme(theme, Color.Blue45) : 'transparent',
  };
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      style={[styles.card, look]}
      onPress={onPress}
    >
      <Text typo={Typography.BodyMobileBold}>{title}</Text>
      <Text typo={Typography.H3Mobile}>{`${symbol}${price}`}</Text>
      <View style={styles.items}>
        {(Array.isArray(items) ? items : []).map((item: string) => (
          <Text key={item} typo={Typography.BodyMobile}>
            {item}
          </Text>
        ))}
      </View>
    </Touchable>
  );
}

/** For the card's texts, which come from operators. Each option is paid once a year. */
const variablesOf = (price: number) => ({
  price,
  currencySymbol: '$',
  interval: 'year',
  intervalCount: 1,
  pricePerInterval: price,
  original_price: price,
  currency_symbol: '$',
  months_count: 1,
  monthly_price: price,
});

const CARD_WIDTH = 265;

const styles = StyleSheet.create({
  cards: { alignItems: 'flex-start', gap: Spacing.margin, padding: Spacing.margin },
  card: {
    width: CARD_WIDTH,
    minHeight: 360,
    gap: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderWidth: 2,
    borderRadius: 8,
  },
  items: { gap: Spacing.inGroup },
});
