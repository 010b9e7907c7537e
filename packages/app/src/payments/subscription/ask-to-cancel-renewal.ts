import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { Subscription } from '#/wire/src/payments';
import { describeRenewal, onToggleSubscriptionRenewal } from '../renewal';

/** A renewal is cancelled on a web page of the company's. Where none is set up, the app does it itself. */
export function askToCancelRenewal(subscription: Subscription, onCancelled: () => void): void {
  const content = Container.getInstance(Ids.Content);
  const { revisedCancelUrl = '' } = Container.getInstance(Ids.Vezodadev);
  const dialog = 'payments.subscription_manage.auto_renew_dialog';
  const uri = content.getString(`${dialog}.revised_cancel.url`, revisedCancelUrl);
  if (!uri) {
    onToggleSubscriptionRenewal(subscription, onCancelled);
    return;
  }
  NavService.navigate(Routes.PopupModal, {
    title: content.getString(`${dialog}.cancel.title`),
    body: describeRenewal(`${dialog}.revised_cancel.content`, subscription),
    useTextForBody: true,
    showClose: true,
    enableBackdropPress: false,
    submitTestID: 'subscription.cancel.submit',
    primaryButtonTitle: content.getString('common.submit', 'Submit'),
    onPressPrimary: (close) => {
      close();
      NavService.navigate(Routes.WebviewModal, { uri });
    },
    secondaryButtonTitle: content.getString('common.nevermind', 'Nevermind'),
    onPressSecondary: (close) => close(),
  });
}
