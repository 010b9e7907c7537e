import type { Chat } from '../chats/chat';

/** Where the doctor service stands with a case. Each phase has its own footer. */
export type Phase =
  | 'triage'
  | 'booked'
  | 'payment'
  | 'waiting_room'
  | 'leaving_message'
  | 'message_left'
  | 'with_clinician'
  | 'rating'
  | 'closed'
  | 'care_team';

export interface ClinicianVisit {
  phase: Phase;
  /** Somebody plays her from the panel, so she says nothing by herself. */
  isPlayed?: boolean;
  /** Something is planned on the clock. */
  isBusy?: boolean;
  /** The next footer opens the checkout, once: a member who leaves it is not led there again and again. */
  opensCheckout?: boolean;
  /** The member doesn't wait for the time that is booked. */
  replacesBooked?: boolean;
  /** The app asks the generic footer routes, whose input area can hold a survey. */
  hasOverlay?: boolean;
  /** She has ended it by herself, and until then a message has her go on. */
  mayGoOnUntil?: number;
  /** The member was asked already how it was. */
  isRated?: boolean;
  /** By question. */
  survey?: Record<string, unknown>;
}

/** The interview is over and the doctor service takes the case. Whoever wants a clinician now has said how to go on. */
export function takeCase(chat: Chat, wantsNow = false): void {
  chat.visitType = 'virtual_doctor';
  chat.status = 'pending';
  chat.stage = 'zelkmd_dialog';
  // The request of a renewal is on its way already. Only questions about it are left.
  const phase = chat.renewal === 'in_review' ? 'leaving_message' : 'triage';
  chat.clinicianVisit = { phase: wantsNow ? 'payment' : phase, opensCheckout: wantsNow };
}

/**
 * A seeded chat gets its phase from its status. A visit may be booked or cancelled at any time: that changes what is
 * offered, and no talk that is going on.
 */
export function visitOf(chat: Chat): ClinicianVisit {
  chat.clinicianVisit ??= { phase: firstPhase(chat) };
  const visit = chat.clinicianVisit;
  if (visit.phase === 'triage' || visit.phase === 'booked') visit.phase = chat.visitAt ? 'booked' : 'triage';
  return visit;
}

function firstPhase({ visitType, status, visitAt }: Chat): Phase {
  if (visitType === 'care_team') return 'care_team';
  if (status === 'closed') return 'closed';
  if (status === 'in_progress') return 'with_clinician';
  return visitAt ? 'booked' : 'waiting_room';
}
