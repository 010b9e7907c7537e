import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** For a change to what the member pays that was not made. */
export function showErrorPopupModal(): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('common.error.server.title', 'Something went wrong...'),
    body: content.getLongString(
      'payments.subscription_manage.could_not_complete_operation',
      'We could not complete this operation at the moment. Please try again later.',
    ),
    showClose: true,
    enableBackdropPress: false,
    primaryButtonTitle: content.getString('common.ok', 'Ok'),
    onPressPrimary: (close) => close(),
  });
}
