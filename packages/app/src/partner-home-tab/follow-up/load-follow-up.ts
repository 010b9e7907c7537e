/*
 * Fetches a member's care plan and taken-care-of appointments side by side, has the follow-up
 * rules choose one record and judge its state, and only then looks up the intent for it. A failed
 * request or lookup ends in the same `undefined` as having no follow-up, so callers can tell them
 * apart only by the log.
 */
import { infantAndToddlerIntent } from '#/common-components/src/intent-search/intent-chats';
import { findIntentById } from '#/common-components/src/intent-search/intent-sources';
import type { Intent } from '#/common-components/src/intent-search/known-intents';
import { getClientV1Api, getClientV2Api } from '#/salesforce-service/src/api-objects';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { AppointmentStatus } from '#/wire/src/visits';
import {
  determineWidgetState,
  FOLLOW_UP_OVERDUE_LIMIT_DAYS_MIN,
  findDisplayRecord,
  WidgetState,
} from './follow-up-rules';

const log = createLogger('app/src/partner-home-tab/follow-up/load-follow-up');
const TAKEN_CARE_OF = [AppointmentStatus.Booked, AppointmentStatus.CheckedIn, AppointmentStatus.Fulfilled];

export interface FollowUp {
  canSchedule: boolean;
  dueDate: Date;
  /** Absent when the search doesn't know the follow-up's reason. */
  intent: Intent | undefined;
}

/** The follow-up to remind the patient of; nothing when there is none, or when it can't be told. */
export async function loadFollowUp(patientId: string | undefined): Promise<FollowUp | undefined> {
  // Read before the first await, so a switch of the active member during the requests doesn't
  // change which intent lookup runs.
  const { isActiveMemberEarlyChild } = memberProvider;
  try {
    const [plan, appointments] = await Promise.all([
      getClientV2Api().getPatientCarePlansV2(patientId),
      getClientV1Api().getIntakeAppointments([], [], TAKEN_CARE_OF, undefined, patientId),
    ]);
    // Both rules get this one instant, so the record can't be chosen for one moment and its state
    // judged for another.
    const now = new Date(serviceNow());
    const record = findDisplayRecord(plan.data, appointments.data.entry, now);
    if (!record) return undefined;
    const { dueDate, intentId } = record;
    const state = determineWidgetState(dueDate, now);
    if (state === WidgetState.Hidden) return undefined;

    // For an early child the record's own `intentId` is left unused. An empty result gives an
    // undefined intent, and the follow-up is still returned.
    const [intent] = await (isActiveMemberEarlyChild ? infantAndToddlerIntent() : findIntentById([intentId]));
    const canSchedule = state === WidgetState.ScheduleAvailable;
    // The intent names the member's condition, so it stays out of the log.
    log.debug(
      canSchedule
        ? 'Follow-up widget: schedule for follow-up is available'
        : `Follow-up widget: it's more than ${FOLLOW_UP_OVERDUE_LIMIT_DAYS_MIN} days before the due date: follow-up date: "${dayjs(dueDate).format('YYYY-MM-DD')}"`,
    );
    return { canSchedule, dueDate, intent };
  } catch (error) {
    log.error('Follow-up widget: error during fetching follow-up: ', error);
    return undefined;
  }
}
