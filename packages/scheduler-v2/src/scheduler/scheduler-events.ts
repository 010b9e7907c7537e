import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { VisitExtension } from '#/wire/src/visits';
import { hasAssignedProvider } from '../appointments/appointment-rules';
import { SlotType } from '../appointments/constants';
import { findExtensions } from '../appointments/extensions';
import { summarizeAppointmentAvailability } from '../appointments/summarize-appointment-availability';
import { isOnDemand, practitionerOf } from '../slots/slot-calendar';
import type { ScheduleAppointmentModelV2 } from './schedule-appointment-model';

export function trackAvailabilityRequested(model: ScheduleAppointmentModelV2): void {
  const { selectedDay, selectedDaySlots = [], scheduledItems, slots } = model.times;
  const countSlots = selectedDaySlots.reduce((sum, group) => sum + group.slots.length, 0);
  void analytics().trackSchedulerAvailabilityRequested({
    ...offer(model),
    sf_patient_id: model.patient?.id,
    patient_state: model.facts.patientState,
    selected_timeframe: selectedDay?.date,
    num_of_providers: selectedDaySlots.length,
    num_of_viewable_appts: countSlots,
    num_of_total_appts: countSlots,
    total_viewable_days: scheduledItems.length,
    num_overall_appt_viewable: slots.length,
    num_overall_appt_available: slots.filter(({ status }) => status === 'free').length,
    provider_slots_available: selectedDaySlots.flatMap(({ schedule, slots: free }) =>
      schedule ? { provider_name: nameOf(schedule), num_of_viewable_appts: free.length } : [],
    ),
  });
}

export function trackAvailabilityLoaded(model: ScheduleAppointmentModelV2): void {
  void analytics().trackSchedulerAvailabilityLoaded({
    ...offer(model),
    ...summarizeAppointmentAvailability(model.times.scheduledItems),
    number_of_days_available: model.times.scheduledItems.length,
  });
}

export function trackSchedulePress({ facts, times: { selectedSlot } }: ScheduleAppointmentModelV2): void {
  void analytics().trackButtonPress(ButtonPressTargets.SCHEDULE_CHAT, {
    sf_case_id: facts.sfCaseId,
    is_scheduled: !isOnDemand(selectedSlot?.slot),
    extra_parameter_name: 'provider_name',
    extra_parameter_value: nameOf(selectedSlot?.schedule) ?? '',
    second_extra_parameter_name: 'appointment_time_selected',
    second_extra_parameter_value: selectedSlot?.slot.start,
    selected_intent_id: 'SELECTED_INTENT_ID',
  });
}

function offer({ facts, times: { selectedDaySlots, language }, appointment }: ScheduleAppointmentModelV2) {
  const isFollowUp = findExtensions(appointment, VisitExtension.MEDICAL_CHAT_INTENT).length > 0;
  return {
    sf_case_id: facts.sfCaseId,
    dedicated_pcp_available: selectedDaySlots?.some(({ schedule }) => hasAssignedProvider(schedule)) ?? false,
    locale: language,
    slot_type: isFollowUp ? SlotType.followUp : SlotType.initial,
  };
}

const nameOf = (schedule: Parameters<typeof practitionerOf>[0]) => practitionerOf(schedule)?.name?.[0]?.text;

const analytics = () => Container.getInstance(Ids.Analytics);
