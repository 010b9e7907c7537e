import { carePlans, type PickUpPlace, type Prescription } from '../care-plan/care-plans';
import { accountById } from '../people/accounts';

/** A family has one pharmacy. What nobody has picked up yet moves there. */
export function sendToPharmacy(ownerId: string, place: PickUpPlace): void {
  const family = accountById(ownerId)?.members.map(({ id }) => id) ?? [];
  for (const prescription of waitingFor(family)) prescription.pharmacy = place;
}

/** A sentence on what has moved there. Nothing where everything is picked up. */
export function tellOfWaiting(memberIds: string[]): string[] {
  const names = new Set(waitingFor(memberIds).map(({ name }) => name));
  return names.size ? [`Waiting for you there: ${[...names].join(', ')}.`] : [];
}

function waitingFor(memberIds: string[]): Prescription[] {
  return carePlans.current
    .filter(({ memberId }) => memberIds.includes(memberId))
    .flatMap(({ prescriptions }) => prescriptions.filter(({ isReplaced, isPickedUp }) => !isReplaced && !isPickedUp));
}
