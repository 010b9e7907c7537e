import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { displayVisitTime } from '#/utils/src/dates/display-date';

export function trackVisitPress(target: keyof typeof ButtonPressTargets, properties: object = {}): void {
  const context = contextTypes.APPOINTMENT_SCHEDULER;
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets[target], { context, ...properties });
}

export function trackStartVisitPressed(isScheduled: boolean): void {
  trackVisitPress(isScheduled ? 'APPOINTMENT_INFO_START_SCHEDULED_VISIT' : 'APPOINTMENT_INFO_START_LIVE_VISIT');
}

/** A visit that is being moved stays where it is. */
export function askBeforeLeaving(booked: Date | undefined, leave: () => void): void {
  const content = Container.getInstance(Ids.Content);
  const words = booked
    ? {
        title: content.getString('scheduler.keep.popup.title'),
        body: content.getString('scheduler.keep.popup.body', undefined, {
          time: displayVisitTime(booked),
        }),
        cancelTitle: content.getString('scheduler.keep.popup.keep'),
        submitTitle: content.getString('visit.time.choose'),
      }
    : {
        title: content.getString('scheduler.back.popup.title', 'Close without scheduling?'),
        body: content.getString('scheduler.back.popup.body', 'You need to confirm a date and time to finish.'),
        cancelTitle: content.getString('scheduler.back.popup.cancel.button', 'Close without scheduling'),
        submitTitle: content.getString('scheduler.back.popup.submit.button', 'Return to scheduling'),
      };
  NavService.navigate(Routes.SmallPopupModal, { ...words, onCancel: leave, onSubmit() {}, onDismiss() {} });
}

export function askBeforeCancelling(cancelVisit: () => void): void {
  const content = Container.getInstance(Ids.Content);
  trackVisitPress('APPOINTMENT_INFO_CANCEL', { ctaText: 'cancel' });
  NavService.navigate(Routes.SmallPopupModal, {
    title: content.getString('scheduler.appointment.info.popup.title', 'Cancel this scheduled visit?'),
    cancelTitle: content.getString('scheduler.appointment.info.popup.submit.button', 'Cancel the visit'),
    onCancel() {
      trackVisitPress('APPOINTMENT_INFO_CANCEL_YES_CANCEL');
      cancelVisit();
    },
    submitTitle: content.getString('scheduler.appointment.info.popup.cancel.button', 'No, I’d like to keep it'),
    onSubmit: () => trackVisitPress('APPOINTMENT_INFO_CANCEL_KEEP_IT'),
    onDismiss() {},
  });
}

export function tellTimeIsTaken(pickAnother: () => void): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.SmallPopupModal, {
    title: content.getString('scheduler.appointment.not.available.popup.title', 'Oops!'),
    body: content.getString('scheduler.appointment.not.available.popup.body', 'This time is no longer available.'),
    submitTitle: content.getString('scheduler.appointment.not.available.popup.submit.button', 'Pick another time'),
    onSubmit: pickAnother,
    onDismiss: pickAnother,
  });
}

interface WaysOn {
  leave: () => void;
  chooseNewTime: () => void;
}

/** Nobody can start a visit whose time has passed. */
export function tellVisitIsOver({ leave, chooseNewTime }: WaysOn): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    analyticsScreenName: ScreenViewTargets.APPOINTMENT_TIME_IS_OVER_MODAL,
    title: content.getString('scheduler.appointment.info.out.of.time.title', 'Oops, this visit is over'),
    body: content.getString(
      'scheduler.appointment.info.out.of.time.body',
      'The scheduled time for this visit has passed.',
    ),
    bodyTextAlignment: 'center',
    primaryButtonTitle: content.getString('common.okay', 'Okay'),
    onPressPrimary(close) {
      close();
      leave();
    },
    secondaryButtonTitle: content.getString('visit.time.choose'),
    onPressSecondary(close) {
      close();
      chooseNewTime();
    },
  });
}

/** The member stays where they are, and nothing is lost. */
export function offerRetry(retry: () => void): void {
  const content = Container.getInstance(Ids.Content);
  alerts.alert(content.getString('common.error.occurred', 'Error occurred'), undefined, [
    { text: content.getString('common.cancel', 'Cancel'), style: 'cancel' },
    { text: content.getString('common.tryagain', 'Try again'), onPress: retry },
  ]);
}

/** Says in the server's words why the visit can't be started. */
export function tellVisitIsRefused(body: string | undefined, close: () => void): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.SmallPopupModal, {
    title: content.getString('scheduler.reset.popup.title', 'Error requesting live visit'),
    body,
    cancelTitle: content.getString('scheduler.reset.popup.cancel.button', 'OK'),
    onCancel: close,
  });
}
