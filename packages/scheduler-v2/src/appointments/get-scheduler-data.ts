/*
 * Asks the client API for the free slots of a time window and returns its bundle unchanged. The
 * window, the patient and the filters are worked out first, and a performance transaction spans
 * the request. A failure is logged, reported and tracked, then thrown on, so the caller has to
 * handle it.
 */
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { Bundle, Schedule, Slot } from '#/wire/src/visits';
import { DEFAULT_SCHEDULER_SLOTS_FETCH_PERIOD_HOURS } from './constants';

const log = createLogger('scheduler-v2/src/appointments/get-scheduler-data');

const LEAD_MINUTES = 30;

/**
 * The first four narrow the search. An empty workTypeId is sent as undefined, so it does not
 * filter.
 */
interface SlotSearch {
  visitReasons?: string[];
  patientState?: string;
  workTypeId?: string;
  memberId?: string;
  /** These three are only for the event of a failure. */
  sfCaseId?: string;
  locale?: string;
  referrer?: string;
}

/** The free slots from half an hour on, with the calendars that they belong to. */
export async function getSchedulerData(search: SlotSearch): Promise<Bundle<Slot | Schedule>> {
  const { visitReasons, patientState, workTypeId, memberId, sfCaseId, locale, referrer } = search;
  const patientId = memberProvider.getPatientId(memberId);
  // The window is rounded up to the end of its last day: 336 hours from 10:00 on the 1st reach to
  // the end of the 15th.
  const hours = ld.readFlag('scheduler-slots-fetch-period-hours', DEFAULT_SCHEDULER_SLOTS_FETCH_PERIOD_HOURS);
  const performance = Container.getInstance(Ids.PerformanceAnalytics);
  const transaction = performance.startTransactionV2('scheduler.getSlots');
  transaction.tags['scheduler.period_hours'] = String(hours);
  try {
    const { data } = await getClientV1Api().getIntakeSlots(
      visitReasons,
      patientState,
      dayjs(serviceNow()).add(LEAD_MINUTES, 'minute').toISOString(),
      dayjs(serviceNow()).add(hours, 'hour').endOf('day').toISOString(),
      patientId,
      workTypeId || undefined,
    );
    // Thrown inside the try, so a reply of another kind is reported just like a failed request.
    if (data?.resourceType !== 'Bundle') throw new Error('The reply holds no slots');
    return data;
  } catch (error) {
    log.error('failed to getSchedulerData', error);
    performance.captureException(error);
    // Not awaited: the error reaches the caller without waiting for the tracking.
    void Container.getInstance(Ids.Analytics).trackSchedulerAvailabilityFailed({
      sf_case_id: sfCaseId,
      sf_patient_id: patientId,
      locale,
      referrer,
    });
    throw error;
  } finally {
    transaction.finish();
  }
}
