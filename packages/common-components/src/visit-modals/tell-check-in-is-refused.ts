import { isAxiosError } from 'axios';
import { getStatus } from '#/http-client/src/get-status';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';

/** The body with which the server refuses a check-in. */
interface CheckInRefusal {
  title?: { value?: string };
  body?: { value?: string };
}

/** False for any other failure, which may be worth another try. */
export function isCheckInRefused(error: unknown): boolean {
  const status = getStatus(error);
  return status === 400 || status === 409;
}

/** Shows the server's reason for refusing a check-in. False for any other failure. */
export function tellCheckInIsRefused(error: unknown): boolean {
  if (!isCheckInRefused(error)) return false;
  showPopupAlreadyCheckedIn(isAxiosError<CheckInRefusal>(error) ? error.response?.data : undefined);
  return true;
}

export function showPopupAlreadyCheckedIn(refusal?: CheckInRefusal): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: refusal?.title?.value || content.getString('common.error.occurred', 'Error occurred'),
    body: refusal?.body?.value || content.getString('check_in.failed.again'),
    bodyTextAlignment: 'center',
    primaryButtonBackgroundColor: Color.TextGeneral,
    primaryButtonTitle: content.getString('common.okay'),
    onPressPrimary: (close) => close(),
    submitTestID: 'scheduling_not_available_popup',
    showClose: false,
    enableBackdropPress: false,
  });
}
