import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import type { Appointment } from '#/wire/src/visits';
import { IntakeFollowUpBanner } from './intake-follow-up-banner';

interface BookedFollowUpsProps {
  followUps: Appointment[];
  tab: 'care_plan_tab' | 'home_tab';
  /** A visit may have been moved or cancelled. */
  onChange: () => void;
}

/** Follow-up visits that no chat tells of yet. Each leads to its front desk. */
export function BookedFollowUps({ followUps, tab, onChange }: BookedFollowUpsProps) {
  const open = (appointmentId: string) =>
    NavService.navigate(Routes.ScheduleAppointmentV2, {
      appointmentId,
      referrer: tab,
      onDone: onChange,
      onCancel: onChange,
    });
  return followUps.map((appointment) => (
    <IntakeFollowUpBanner
      key={appointment?.id}
      appointment={appointment}
      onPress={open}
      overrideScreenName={tab === 'care_plan_tab' ? 'care_plan' : undefined}
    />
  ));
}
