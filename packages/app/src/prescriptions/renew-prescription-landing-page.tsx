import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { launchDisclaimer, PLEXA_DISCLAIMER } from '#/chat/src/utils/question/launch-disclaimer';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { getSearchSession } from '#/decorators/src/search-session';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { PaymentType } from '#/wire/src/payments';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Page } from '#/zelkui/src/page/page';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getUserPaymentType } from '../payments/get-user-payment-type';

interface LandingPageProps extends ComponentWithActivityProps {
  oneTimeOfferItemString?: string;
}

function LandingPage({ oneTimeOfferItemString, showActivity, hideActivity }: LandingPageProps) {
  const content = Container.getInstance(Ids.Content);
  const [paymentType, setPaymentType] = useState<PaymentType>(PaymentType.NONE);

  useEffect(() => {
    let isShown = true;
    showActivity();
    void getUserPaymentType()
      .then((type) => isShown && setPaymentType(type))
      // Whoever is not known to have paid reads the price; the checkout looks again before it charges anything.
      .catch(() => {})
      .finally(hideActivity);
    return () => {
      isShown = false;
    };
  }, [showActivity, hideActivity]);

  const paymentLine = {
    [PaymentType.SUBSCRIPTION]: content.getString('renew.landing.page.footer_members'),
    [PaymentType.EMPLOYER_CODE]: content.getString('renew.landing.page.footer_members'),
    [PaymentType.ONE_TIME]: content.getString('renew.landing.page.footer_paidonweb'),
    [PaymentType.NONE]: oneTimeOfferItemString,
  }[paymentType];

  return (
    <Screen
      invert
      showBack
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          showBack
          centerTitle={content.getString('tab.chat.option.title4')}
          onLeftIconPress={onBackPress}
        />
      )}
    >
      <Page>
        <Icon name="refillsSource" style={styles.picture} />
        <Text typo={Typography.H1Mobile} accessibilityRole="header">
          {content.getString('renew.landing.page.main.text')}
        </Text>
        <View style={styles.paragraphs}>
          <Text typo={Typography.BodyMobile}>{content.getString('renew.landing.page.instructions_1')}</Text>
          <Text typo={Typography.BodyMobile}>{content.getString('renew.landing.page.instructions_2')}</Text>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {content.getString('renew.landing.page.instructions_3')}
          </Text>
        </View>
        <Button
          type={ButtonType.Primary}
          title={content.getString('renew.landing.page.start.button.text')}
          onPress={() => startRenewal(paymentType)}
        />
        <View style={styles.footer}>
          {!!paymentLine && (
            <Text typo={Typography.InfoInfo} align="center">
              {paymentLine}
            </Text>
          )}
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary} align="center">
            {content.getString('renew.landing.page.footer_agelimt')}
          </Text>
        </View>
      </Page>
    </Screen>
  );
}

/** Explains the renewal of a prescription, and starts its chat. */
export const RenewPrescriptionLandingPage = mapNavigationToProps(Routes.RenewPrescriptionLandingPage, [
  'oneTimeOfferItemString',
])(withActivity(LandingPage));

const startRenewal = oneRunAtATime(async (payment_type: PaymentType) => {
  try {
    await launchDisclaimer(PLEXA_DISCLAIMER);
  } catch {
    // Whoever declines the notice stays on the page.
    return;
  }
  const target = ButtonPressTargets.RENEW_RX_LANDING_PAGE_LETS_START;
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, { payment_type });
  NavService.navigate(Routes.AppChat, {
    analyticsScreenName: ScreenViewTargets.RENEW_RX_LANDING_PAGE,
    initChatData: { type: 'renew_rx', subject: 'renew_rx', search_session_id: getSearchSession()?.id },
  });
});

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  paragraphs: { gap: Spacing.betweenCards },
  footer: { gap: Spacing.inGroup },
});
