import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { carePlanOfCase, carePlans, type KeptCarePlan, type Ordered } from './care-plans';

/** The plan of the chat's case, a new one when nobody has written any yet. */
export function startPlan({ ownerId, memberId, caseId, subject }: Chat): KeptCarePlan {
  const known = carePlanOfCase(caseId);
  if (known) return known;
  const plan: KeptCarePlan = {
    id: newId('care-plan'),
    ownerId,
    memberId,
    caseId,
    complaint: subject.replaceAll('_', '-'),
    status: 'active',
    notes: [],
    prescriptions: [],
    labs: [],
    imagings: [],
    referrals: [],
    tasks: [],
  };
  carePlans.current.push(plan);
  return plan;
}

/** Whoever sees the patient signs what is ordered. */
export function signedIn({ doctor }: Chat, kind: string): Ordered {
  return { id: newId(kind), at: clock.now(), by: doctor?.title };
}
