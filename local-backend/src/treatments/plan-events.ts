/*
 * Maps the name of an event to a label and a function that changes a kept plan in place, without
 * waiting for the clock. Approval, shipping and renewal go through the same functions as the timed
 * course, and so through their checks; other events just set a field or end the plan.
 */
import { clock } from '../core/clock';
import { decide, reject } from './clinician-review';
import type { KeptPlan } from './kept-plans';
import { endPlan } from './kept-plans';
import { moveShipment, renewPlan } from './parcels';

interface PlanEvent {
  label: string;
  happen(kept: KeptPlan): void;
}

/** What becomes of a plan by itself in time, and what its clinician may still want to know. */
export const planEvents: Record<string, PlanEvent> = {
  approve: { label: 'The clinician approves it', happen: decide },
  reject: { label: 'The clinician rejects it', happen: (kept) => reject(kept) },
  confirm: {
    label: 'The clinician asks whether anything has changed',
    happen: ({ plan }) => {
      plan.action_required = { type: 'medical_confirmation_required' };
    },
  },
  reassess: {
    label: 'The yearly questions are due',
    // While this stands, `payDue` charges nothing and `acceptPlan` refuses with 409, whereas a
    // wanted confirmation is cleared by accepting.
    happen: ({ plan }) => {
      plan.action_required = { type: 'reassessment_required' };
    },
  },
  ship: { label: 'The order ships', happen: (kept) => moveShipment(kept, 'shipped') },
  deliver: { label: 'The order arrives', happen: (kept) => moveShipment(kept, 'delivered') },
  renew: {
    label: 'The next order is due',
    happen(kept) {
      // Delivery comes first: with an order still on hand, `startPeriod` would send that one in
      // place of taking a payment. The new `periodEnd` then disarms the callbacks planned for the
      // old one.
      moveShipment(kept, 'delivered');
      if (kept.subscription) kept.subscription.periodEnd = clock.now();
      renewPlan(kept);
    },
  },
  expire: { label: 'The plan expires', happen: (kept) => endPlan(kept, 'expired') },
  pickup: {
    label: 'It is picked up at a pharmacy, not mailed',
    happen: ({ plan }) => {
      plan.mail_order = false;
    },
  },
};
