import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CartTypes, DeliveryPreference, Flow, ProductTypes } from '#/utils/src/payments/payment-tracks';
import { exactPriceText, priceText } from '#/utils/src/payments/prices';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { getMedicationPrice } from '../api/payments-api';
import { ButtonComponent } from '../button-component';
import { PaymentFrame } from '../payment-frame';
import { describeRenewal } from '../prices/describe-renewal';
import { FootNote } from '../prices/foot-note';
import { LearnMore } from '../prices/learn-more';
import { PriceHeader, PriceRow } from '../prices/price-table';
import { TotalDue } from '../prices/total-due';
import { getVisitTitle } from '../visit-title';
import { priceTitle } from './billed-period';
import type { CartScreenModelDefaultImplementation } from './cart-model';
import { Coupon } from './coupon';

const log = createLogger('payments/src/checkout/cart-screen');

export interface CartParams {
  model: CartScreenModelDefaultImplementation;
  /** What is bought. */
  title: string;
  /** "monthly"; empty for what is paid once. */
  billedPeriod: string;
}

const CartView = observer(function CartView({ model, title, billedPeriod }: CartParams) {
  const content = Container.getInstance(Ids.Content);
  const { resolvedContent = {}, insuranceWithoutPayment } = model.checkout.purchase;
  const confirm = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CHECKOUT_CONTINUE);
    void model.handleConfirm();
  };
  return (
    <PaymentFrame
      isBusy={model.isLoading}
      onBack={model.handleCancel}
      button={<ButtonComponent onPress={confirm}>{content.getString('common.continue')}</ButtonComponent>}
    >
      <Text typo={Typography.H1Mobile} accessibilityRole="header">
        {resolvedContent.cartTitle || content.getString('payments.checkout.review_cart', 'Review your cart')}
      </Text>
      <Cart model={model} title={title} billedPeriod={billedPeriod} />
      {!insuranceWithoutPayment && <FootNote>{content.getLongString('payments.cart.footNote')}</FootNote>}
    </PaymentFrame>
  );
});

const Cart = observer(function Cart({ model, title, billedPeriod }: CartParams) {
  const content = Container.getInstance(Ids.Content);
  const takesCoupons = useLaunchdarklyBoolean('enable-checkout-coupon', true);
  const { chatType, visitSubType, deliveryPreference, purchase } = model.checkout;
  const { cartPreview, resolvedContent = {}, eligibilityPrice, insuranceWithoutPayment, totalDueSubtitle } = purchase;
  // The card is then charged after the visit, once the insurance has paid its share.
  const isInsured = !!purchase.insuranceStatus;
  const type = getCartType(model);
  const hasMedication = type === CartTypes.MEDICATION || type === CartTypes.MEMBERSHIP_MEDICATION;
  const isShipped = deliveryPreference === DeliveryPreference.shipping;
  const medicationPrice = useMedicationPrice(isShipped);
  const item = cartPreview.resolvedContent;
  const laterFootNote = resolvedContent.checkoutFootNote || resolvedContent.bottomCartText;

  return (
    <>
      <Markdown typo={Typography.InfoInfo}>{item.cartSubtitleDisclaimer}</Markdown>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {resolvedContent.cartSubtitle || content.getString('payments.checkout.my_cart', 'My cart')}
      </Text>
      <View>
        <PriceHeader>{priceTitle(billedPeriod)}</PriceHeader>
        {!insuranceWithoutPayment && type !== CartTypes.MEMBERSHIP_MEDICATION && (
          <PriceRow
            title={(isInsured && getVisitTitle(chatType, visitSubType)) || title}
            line={item.checkoutTitle}
            note={isInsured ? content.getString('payments.checkout.without_insurance', 'without insurance') : undefined}
            amount={
              isInsured
                ? eligibilityPrice && exactPriceText(eligibilityPrice.requestedCost)
                : item.pricePerIntervalText
                  ? `$${item.pricePerIntervalText}`
                  : priceText(cartPreview.amount)
            }
          >
            {isInsured && <LearnMore chatType={chatType} visitSubType={visitSubType} />}
          </PriceRow>
        )}
        {isInsured && <EstimatedCost model={model} />}
        {hasMedication && (
          <PriceRow
            title={content.getString('treatmentPlan.medication.title', 'Medication')}
            amount={isShipped ? medicationPrice : content.getString('renew.checkout.pay_pharmacy', 'Pay at pharmacy')}
          />
        )}
        {isShipped && (
          <PriceRow
            title={content.getString('treatmentPlan.summary.shipping', 'Shipping')}
            amount={content.getString('treatmentPlan.freePrice', 'FREE')}
          />
        )}
      </View>
      {!insuranceWithoutPayment && takesCoupons && <Coupon model={model} />}
      {isShipped && (
        <PriceRow
          line={content.getString('payments.checkout.total_due_if_prescribed', 'Total due if prescribed')}
          amount={medicationPrice}
        />
      )}
      {!isInsured && (
        <TotalDue
          total={model.total}
          prePayAmount={model.prePayAmount}
          subtitle={totalDueSubtitle}
          renewal={describeRenewal(cartPreview)}
          items={type === CartTypes.MEMBERSHIP_MEDICATION ? [cartPreview] : undefined}
        />
      )}
      {!insuranceWithoutPayment && (
        <FootNote>{isInsured ? resolvedContent.authorizedAndActualText : laterFootNote}</FootNote>
      )}
    </>
  );
});

/** What an insured visit will probably come to. Where nobody can say yet, the icon explains why. */
const EstimatedCost = observer(function EstimatedCost({ model }: Pick<CartParams, 'model'>) {
  const content = Container.getInstance(Ids.Content);
  const [isExplained, setExplained] = useState(false);
  const { estimatedAmount, checkout } = model;
  const title = content.getString('payments.checkout.estimated_cost', 'Estimated cost');
  const amount = typeof estimatedAmount === 'number' ? exactPriceText(estimatedAmount) : estimatedAmount;
  const price = typeof estimatedAmount === 'string' ? `$${amount}` : amount;
  if (!checkout.purchase.insuranceWithoutPayment) {
    const note = content.getString('payments.checkout.with_insurance', 'with insurance');
    return <PriceRow title={title} note={note} amount={price} />;
  }
  return (
    <>
      <PriceRow title={title} amount={price}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={title}
          aria-expanded={isExplained}
          hitSlop={12}
          onPress={() => setExplained(!isExplained)}
        >
          <Icon name="info" size={20} color={Color.TextGeneral} />
        </Touchable>
      </PriceRow>
      {isExplained && (
        <Text typo={Typography.InfoInfo}>
          {checkout.purchase.cartPreview.resolvedContent.costInfoPaymentWithoutInsurance}
        </Text>
      )}
    </>
  );
});

function getCartType({ checkout: { purchase, flowName } }: CartScreenModelDefaultImplementation): CartTypes {
  const hasMedication = flowName === Flow.mh;
  if (purchase.productType === ProductTypes.one_time) return hasMedication ? CartTypes.MEDICATION : CartTypes.GENERIC;
  return hasMedication ? CartTypes.MEMBERSHIP_MEDICATION : CartTypes.MEMBERSHIP;
}

/** Of the usual medication; nothing until it is known. */
function useMedicationPrice(isShipped: boolean): string | undefined {
  const [price, setPrice] = useState<string>();
  useEffect(() => {
    if (!isShipped) return;
    let isShown = true;
    getMedicationPrice().then(
      ({ price: { amount } }) => isShown && setPrice(priceText(amount)),
      (error) => log.warn('The price of the medication is unknown', error),
    );
    return () => {
      isShown = false;
    };
  }, [isShipped]);
  return price;
}

/** The screen of "payments_cart". */
export const CartScreen = mapNavigationToProps(Routes.PaymentsCart, ['model', 'title', 'billedPeriod'])(CartView);
