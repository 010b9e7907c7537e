import type { Chat } from '../chats/chat';
import type { ClinicianVisit, Meanwhile, Phase } from '../chats/visit';
import { clock } from '../core/clock';

const OVER: Phase[] = ['rating', 'closed'];

/**
 * The one way into a phase, but that `visitOf` tells `triage` and `booked` apart. What was planned in the former one no longer
 * happens, unless the new one goes on with its `meanwhile`.
 */
export function enter(chat: Chat, phase: Phase, meanwhile: Meanwhile = {}): void {
  const openStatus = phase === 'with_clinician' ? 'in_progress' : 'pending';
  chat.visitType = 'virtual_doctor';
  chat.stage = 'zelkmd_dialog';
  chat.status = OVER.includes(phase) ? 'closed' : openStatus;
  chat.clinicianVisit = { ...chat.clinicianVisit, phase, meanwhile };
}

/** One thing at a time: several quick messages get one answer. */
export function later(chat: Chat, milliseconds: number, happen: () => void): void {
  const { meanwhile } = visitOf(chat);
  if (meanwhile.isBusy) return;
  meanwhile.isBusy = true;
  clock.after(milliseconds, () => {
    meanwhile.isBusy = undefined;
    if (visitOf(chat).meanwhile === meanwhile) happen();
  });
}

/** The interview is over and the doctor service takes the case. Whoever wants a clinician now has said how to go on. */
export function takeCase(chat: Chat, wantsNow = false): void {
  if (wantsNow) enter(chat, 'payment', { opensCheckout: true });
  // The request of a renewal is on its way already. Only questions about it are left.
  else enter(chat, chat.renewal === 'in_review' ? 'leaving_message' : 'triage');
}

/**
 * A prepared chat gets its phase from its status. A visit may be booked or cancelled at any time: that changes what is
 * offered, and no talk that is going on.
 */
export function visitOf(chat: Chat): ClinicianVisit {
  const visit = chat.clinicianVisit ?? { phase: firstPhase(chat), meanwhile: {} };
  if (visit.phase === 'triage' || visit.phase === 'booked') visit.phase = chat.visitAt ? 'booked' : 'triage';
  chat.clinicianVisit = visit;
  return visit;
}

function firstPhase({ visitType, status, visitAt }: Chat): Phase {
  if (visitType === 'care_team') return 'care_team';
  if (status === 'closed') return 'closed';
  if (status === 'in_progress') return 'with_clinician';
  return visitAt ? 'booked' : 'waiting_room';
}
