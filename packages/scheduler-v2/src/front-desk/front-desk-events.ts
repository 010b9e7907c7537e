import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import type { Appointment } from '#/wire/src/visits';
import { getSlot } from '../appointments/appointment-rules';
import { AppointmentType, CTA, getAppointmentType, type RegistrationScreenVersion } from './screen-config';

const SCREEN = 'waiting_room_front_desk';

const targets: Partial<Record<CTA, string>> = {
  [CTA.Reschedule]: ButtonPressTargets.RESCHEDULE,
  [CTA.Join]: ButtonPressTargets.JOIN_VISIT,
  [CTA.ContactCareTeam]: ButtonPressTargets.CONTACT_CARE_TEAM,
  [CTA.OpenIntake]: ButtonPressTargets.START_PRE_CHECKIN,
  [CTA.Cancel]: ButtonPressTargets.CANCEL_APPOINTMENT,
};

export function trackRegistrationScreenViewed(
  screen_version: RegistrationScreenVersion,
  appointment: Appointment,
  referrer: string | undefined,
): void {
  void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.APPOINTMENT_SCHEDULER, {
    overrideScreenName: SCREEN,
    screen_version,
    referrer: referrer || 'missing referrer',
    extra_parameter_name: 'estimated_wait_time',
    ...kindOf(appointment),
  });
}

export interface RegistrationTap {
  screenVersion: RegistrationScreenVersion;
  appointment: Appointment;
  cta: CTA;
  sfCaseId?: string;
}

export function trackRegistrationButtonTapped({ screenVersion, appointment, cta, sfCaseId }: RegistrationTap): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(targets[cta] ?? '', {
    overrideScreenName: SCREEN,
    screen_version: screenVersion,
    extra_parameter_name: 'selected_intent_id',
    extra_parameter_value: 'missing intent id',
    ...kindOf(appointment),
    sf_case_id: sfCaseId,
  });
}

function kindOf(appointment: Appointment) {
  return {
    second_extra_parameter_name: 'is_scheduled',
    second_extra_parameter_value: getAppointmentType(getSlot(appointment)) === AppointmentType.Scheduled ? 'yes' : 'no',
  };
}
