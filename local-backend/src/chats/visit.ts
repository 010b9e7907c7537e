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

/** Of the case, but for what holds `meanwhile`. */
export interface ClinicianVisit {
  phase: Phase;
  meanwhile: Meanwhile;
  /** The app asks the generic footer routes, whose input area can hold a survey. */
  hasOverlay?: boolean;
  /** The member doesn't wait for the time that is booked. */
  replacesBooked?: boolean;
  /** By question. */
  survey?: Record<string, unknown>;
}

/** Ends with the phase. */
export interface Meanwhile {
  /** Somebody plays the clinician from the panel, so she says nothing by herself. */
  isPlayed?: true;
  /** Something is planned on the clock. */
  isBusy?: true;
  /** The next footer opens the checkout, once: a member who leaves it is not led there again and again. */
  opensCheckout?: true;
  /** She has ended the visit by herself, and until then a message has her go on. */
  mayGoOnUntil?: number;
  /** The member was asked already how it was. */
  isRated?: true;
}

/** Of one visit. */
export interface Talk {
  /** The topics that she has answered. */
  answered: string[];
  /** She has not said hello yet. */
  hasToBegin?: true;
  /** Whether anybody is in danger: asked, and not answered, or answered with a Yes. */
  danger?: 'asked' | 'yes';
}
