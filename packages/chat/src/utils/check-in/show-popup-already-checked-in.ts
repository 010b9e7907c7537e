import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** The body with which the server refuses a check-in. */
export interface CheckInRefusal {
  title?: { value?: string };
  body?: { value?: string };
}

export function showPopupAlreadyCheckedIn(refusal: CheckInRefusal | undefined): void {
  NavService.navigate(Routes.PopupModal, {
    title: refusal?.title?.value || 'Error occurred',
    body: refusal?.body?.value || 'Please try again',
    bodyTextAlignment: 'center',
    primaryButtonTitle: Container.getInstance(Ids.Content).getString('common.okay'),
    onPressPrimary: (close) => close(),
    submitTestID: 'scheduling_not_available_popup',
    showClose: false,
    enableBackdropPress: false,
  });
}
