import { type Appointment, AppointmentStatus, VisitExtension } from '#/wire/src/visits';
import { getSlot } from '../appointments/appointment-rules';
import { findExtensions, readExtension } from '../appointments/extensions';
import { isOnDemand } from '../slots/slot-calendar';

/** The clinic lets some members in from the queue without a press. */
export class AutomaticJoin {
  /** The states of the visit in which it was tried. */
  private readonly tried = new Set<string>();

  /** True once for each state of the visit: a check-in that was refused is not repeated until something has changed. */
  claim(appointment: Appointment | undefined): boolean {
    const state = appointment && stateToJoinIn(appointment);
    if (!state || this.tried.has(state)) return false;
    this.tried.add(state);
    return true;
  }
}

function stateToJoinIn(appointment: Appointment): string | undefined {
  const [autoJoin] = findExtensions(appointment, VisitExtension.ENABLE_AUTO_JOIN);
  const readiness = readExtension(appointment, VisitExtension.PSR_STATUS);
  const isQueued = appointment.status === AppointmentStatus.Booked && isOnDemand(getSlot(appointment));
  return isQueued && autoJoin?.valueBoolean && readiness ? `${appointment.id} ${readiness}` : undefined;
}
