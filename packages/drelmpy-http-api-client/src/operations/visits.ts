import { get, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { Appointment, Slot } from '#/wire/src/visits';
import { encrypted } from '../encrypted';
import { plainText } from '../plain-text';

/** Waiting for a clinician and the visits of a chat. The scheduler takes plain ids. */
export const visits = {
  /** A text to show; "-1" when there is no estimate, empty when none is to be shown. */
  getWaitTime: (chatId: string) => get(path`/api/v2/chats/${encrypted(chatId)}/get_wait_time`, plainText),

  checkForCompletedVisits: ({ chatIds, chiefCaseIds }: { chatIds?: string[]; chiefCaseIds?: string[] }) =>
    get<boolean>('/api/v2/chats/check/completed_visits', {
      params: { chat_ids: chatIds, chief_case_ids: chiefCaseIds },
    }),

  /** 409: no clinician serves the state. */
  updateLastVisitRegion: (chatId: string, selected_state: { display: string; value: string }) =>
    patch<void>(path`/api/v2/chats/${chatId}/last_visit/region`, { selected_state }),

  getAvailableTimeslots: (chatId: string) => get(path`/api/v2/appointment_scheduler/${chatId}/available_timeslots`),

  getAppointment: (chatId: string) =>
    get<{ appointment?: { /** Seconds. */ startTime: number } }>(
      path`/api/v2/appointment_scheduler/${chatId}/get_appointment`,
    ),

  /** Without a start time the booked visit is cancelled. */
  selectAppointment: (chatId: string, startTime?: number) =>
    post<void>(path`/api/v2/appointment_scheduler/${chatId}/select_appointment`, { startTime }),

  requestLiveVisit: (chatId: string, is_scheduled_visit: boolean) =>
    post<{ payment_required?: boolean }>(path`/api/v2/appointment_scheduler/${chatId}/request_live_visit`, {
      is_scheduled_visit,
    }),

  createIntakeAppointment: (case_id: string, slot: Slot) =>
    post<Appointment>('/api/v2/appointment_scheduler', { case_id, slot }),

  intakeAppointmentCheckIn: (appointmentId: string, case_id: string | undefined, native_video_supported = false) =>
    post<{ chat_id: string }>(path`/api/v2/appointment_scheduler/${appointmentId}/intake-check-in`, {
      case_id,
      native_video_supported,
    }),

  cancelIntakeAppointment: (appointmentId: string, case_id: string | undefined) =>
    patch<{ chat_id: string }>(path`/api/v2/appointment_scheduler/${appointmentId}/cancel`, { case_id }),
};
