import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { PaymentType } from '#/wire/src/payments';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { PrescriptionCheckoutModel } from './prescription-checkout-model';

/** What the clinician’s review costs, or who has paid for it. */
export const Review = observer(function Review({ model }: { model: PrescriptionCheckoutModel }) {
  const content = Container.getInstance(Ids.Content);
  const line = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  const { paymentType } = model;
  const isMember = paymentType === PaymentType.SUBSCRIPTION || paymentType === PaymentType.EMPLOYER_CODE;
  const coverage = isMember ? 'renew.checkout.paid_membership' : 'renew.checkout.paid';
  return (
    <View style={styles.section}>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {content.getString('renew.checkout.other_services_title')}
      </Text>
      <View style={[styles.box, line]}>
        <Text typo={Typography.BodyMobileBold} numberOfLines={2}>
          {content.getString('renew.checkout.review_title')}
        </Text>
        <View style={[styles.row, styles.underLine, line]}>
          <View style={styles.wide}>
            <Text typo={Typography.BodyMobile}>{content.getString('renew.checkout.review_label')}</Text>
            <Touchable accessibilityRole="link" style={styles.link} onPress={explainReview}>
              <Text typo={Typography.InfoInfo} color={Color.ButtonBlueText}>
                {content.getString('renew.checkout.view_details')}
              </Text>
            </Touchable>
          </View>
          {paymentType === 'failed' ? (
            <Touchable accessibilityRole="button" style={styles.link} onPress={() => model.loadPaymentType()}>
              <Text typo={Typography.InfoInfo} color={Color.ButtonBlueText}>
                {content.getString('common.tryagain')}
              </Text>
            </Touchable>
          ) : paymentType === PaymentType.NONE ? (
            <Text typo={Typography.BodyMobileBold}>{model.priceText}</Text>
          ) : (
            paymentType !== 'unknown' && (
              <View style={styles.covered}>
                <Icon name="checkedCircle" size={20} />
                <Text typo={Typography.InfoInfo} numberOfLines={2}>
                  {content.getString(coverage)}
                </Text>
              </View>
            )
          )}
        </View>
      </View>
      {model.totalText && (
        <View style={styles.row}>
          <Text typo={Typography.BodyMobileBold}>{content.getString('renew.checkout.total_title')}</Text>
          <Text typo={Typography.BodyMobileBold}>{model.totalText}</Text>
        </View>
      )}
      {(paymentType === PaymentType.NONE || paymentType === PaymentType.ONE_TIME) && (
        <View style={styles.refund}>
          <View style={styles.covered}>
            <Icon name="refundIcon" size={20} />
            <Text typo={Typography.BodyMobileBold}>{content.getString('renew.checkout.refund_title')}</Text>
          </View>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {content.getString('renew.checkout.refund_label')}
          </Text>
        </View>
      )}
    </View>
  );
});

function explainReview(): void {
  const content = Container.getInstance(Ids.Content);
  const texts = ['renew.checkout.review_consultation_text1', 'renew.checkout.review_consultation_text2'] as const;
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('renew.checkout.review_consultation_title'),
    body: texts.map((key) => content.getString(key)).join(''),
    showClose: true,
    enableBackdropPress: false,
    primaryButtonTitle: content.getString('renew.checkout.got_it'),
    onPressPrimary: (closeModal) => closeModal(),
  });
}

const styles = StyleSheet.create({
  section: { gap: Spacing.betweenCards },
  box: { gap: Spacing.inGroup, padding: Spacing.inCard, borderWidth: 1, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.betweenCards },
  underLine: { paddingTop: Spacing.inGroup, borderTopWidth: 1 },
  wide: { flex: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  covered: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  refund: { gap: Spacing.tight },
});
