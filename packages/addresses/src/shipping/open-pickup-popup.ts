import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { DeliveryPreference } from '#/utils/src/payments/payment-tracks';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Typography } from '#/zelkui/src/typography';

/**
 * Says what a pharmacy means for the price, and goes on to the choice of one. The popup stays below it, so that a member
 * who backs out can still have the medication shipped.
 */
export function openPickupPopup(onDone: (preference: DeliveryPreference) => void): void {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const trackPress = (ctaText: string) =>
    void analytics.trackModalEvent(EventTemplateNames.MODAL_CTA_CLICKED, { ctaText });

  const condition = content.getString(
    'shipping.address.modal_body',
    'If eligible for medication and you decide to pick up outside of Redu Rivore',
  );
  const noGuarantee = content.getString('shipping.address.modal_we_cannot_guarantee', '**we cannot guarantee**');
  const price = content.getString('shipping.address.modal_bullet_first', '• Price of medication and free delivery');
  const coverage = content.getString(
    'shipping.address.modal_bullet_second',
    '• Medication coverage by your insurance plan (your medication may be delayed as a result)',
  );
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('shipping.address.continue_with_pharmacy', 'Continue with pharmacy pick up?'),
    body: `\n${condition},\n${noGuarantee}:`,
    secondaryBody: `\n${price}\n${coverage}\n`,
    primaryButtonTitle: content.getString('shipping.address.modal_confirm', 'Continue to pick up'),
    secondaryButtonTitle: content.getString('shipping.address.modal_cancel', 'Nevermind, ship it to me'),
    titleTypo: Typography.SystemBoldTitle,
    showClose: true,
    enableBackdropPress: true,
    bodyTextAlignment: 'center',
    primaryButtonBackgroundColor: Color.TextGeneral,
    buttonType: ButtonType.Bold,
    bodyTextColorOverride: Color.TextGeneral,
    isSecondaryButtonStickyCTA: true,
    analyticsScreenName: ScreenViewTargets.RX_DELIVERY_PREFERENCE,
    onOpen: () => void analytics.trackModalEvent(EventTemplateNames.MODAL_VIEWED),
    onPressPrimary: (close) => {
      trackPress(ButtonCtaText.CONTINUE_TO_PICKUP);
      NavService.navigate(Routes.PharmacyPicker, {
        onDone() {
          close();
          onDone(DeliveryPreference.pharmacy);
        },
      });
    },
    onPressSecondary: (close) => {
      trackPress(ButtonCtaText.NEVERMIND_SHIP_TO_ME);
      close();
    },
    onCancel: () => void analytics.trackModalEvent(EventTemplateNames.MODAL_DISMISSED),
  });
}
