import { makeObservable, observableRef, runInAction } from 'mobx';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { type Appointment, AppointmentStatus } from '#/wire/src/visits';
import { findLastAppointment, isFollowUp } from '../appointments/appointment-rules';
import { resourcesOf } from '../appointments/appointment-service';
import { APPOINTMENT_ACTIVE_STATUSES, APPOINTMENT_FINAL_STATUSES } from '../appointments/constants';

const log = createLogger('scheduler-v2/src/waiting-room/waiting-room-model');

const STATUSES = [
  ...APPOINTMENT_ACTIVE_STATUSES,
  ...APPOINTMENT_FINAL_STATUSES,
  AppointmentStatus.Cancelled,
  AppointmentStatus.Missed,
];

/** The newest visit of a chat's case, read again and again while the member waits. */
export class WaitingRoomModel {
  appointment: Appointment | undefined = undefined;
  private readonly loads = new NewestRun();
  private timer: ReturnType<typeof setInterval> | undefined;

  /** `memberId` is the chat's patient. */
  constructor(
    readonly caseId: string | undefined,
    private readonly memberId: string | undefined,
  ) {
    makeObservable(this, { appointment: observableRef });
  }

  /** A failure, or an answer without a visit, changes nothing. */
  async load(): Promise<void> {
    if (!this.caseId) return;
    const isNewest = this.loads.start();
    try {
      const found = await resourcesOf(
        getClientV1Api().getIntakeAppointments(
          [this.caseId],
          [],
          STATUSES,
          [],
          memberProvider.getPatientId(this.memberId),
        ),
      );
      // The care team may have booked a follow-up meanwhile. Nobody waits for that one yet.
      const newest = findLastAppointment(found.filter((visit) => !isFollowUp(visit))) ?? findLastAppointment(found);
      if (newest && isNewest()) runInAction(() => (this.appointment = newest));
    } catch (error) {
      log.error('failed to getActiveAppointments', error);
    }
  }

  startPolling(period: number): void {
    this.stopPolling();
    void this.load();
    this.timer = setInterval(() => void this.load(), period);
  }

  stopPolling(): void {
    clearInterval(this.timer);
    this.loads.drop();
  }
}
