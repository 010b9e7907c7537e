import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { formatCheckIn, formatVisitTime } from '../appointments/visit-times';
import type { ScheduleAppointmentModelV2 } from '../scheduler/schedule-appointment-model';
import { languagesOf, practitionerOf } from '../slots/slot-calendar';
import { AppointmentDetails } from './appointment-details';
import { ConfirmationFrame } from './confirmation-frame';

const SCREEN = ScreenViewTargets.SCHEDULED_APPOINTMENT_CONFIRMATION_SCREEN;

/** Before a time with a clinician is booked. */
export const ConfirmScheduledAppointment = observer(function ConfirmScheduledAppointment({
  model,
}: {
  model: ScheduleAppointmentModelV2;
}) {
  const { chatId } = model;
  const { selectedSlot } = model.times;
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackScreenView(SCREEN, { overrideScreenName: SCREEN, chatId });
  }, [chatId]);
  const practitioner = practitionerOf(selectedSlot?.schedule);
  const start = selectedSlot?.slot.start;
  const confirm = () => {
    const button_name = ButtonPressTargets.CONFIRM_APPOINTMENT;
    void Container.getInstance(Ids.Analytics).trackButtonPress(button_name, { button_name, screen_name: SCREEN });
    void model.handleOnSchedulePress();
  };
  return (
    <ConfirmationFrame
      confirmTitle={Container.getInstance(Ids.Content).getString(
        'scheduler.v2.appointment.confirmation.scheduled.confirm_cta',
        'Confirm appointment',
      )}
      onPressConfirm={confirm}
      onPressBack={() => model.handleBackPress()}
    >
      <AppointmentDetails
        dateTimeTitle={formatVisitTime(start)}
        dateTimeWarning={formatCheckIn(start)}
        practitionerName={practitioner?.name?.[0]?.text}
        practitionerUrl={practitioner?.photo?.[0]?.url}
        languages={languagesOf(selectedSlot?.schedule)}
      />
    </ConfirmationFrame>
  );
});
