import type { RenewalChoice } from '#/wire/src/prescriptions';
import { type Chat, chats } from '../chats/chat';
import { sittingOf } from '../chats/interview-chat';
import { sayLive } from '../chats/publish';
import { write } from '../clinician/doctor-service';
import { CLINICIAN } from '../clinician/lines';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { recall } from '../interviews/interviewer';
import { isOnRecord, renewedIn } from '../interviews/renewal';
import { refundReview } from '../payments/visit-payment';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { prescriptionFor } from '../prescribing/prescription-for';
import { carePlanCard } from './care-plan-card';
import { carePlans, type Prescription } from './care-plans';
import { startPlan } from './start-plan';

const READS_FOR = 20_000;

/** The clinician reads what the member has asked to renew. Before that there is nothing to pick up. */
export function reviewRenewal(chat: Chat): void {
  const chosen = chat.messages.findLast(({ data }) => 'prescription_ids' in Object(data?.value));
  if (chosen) clock.after(READS_FOR, () => chats.current.includes(chat) && renew(chat, Object(chosen.data?.value)));
}

/** What she can't judge by the record, a new dose above all, she talks over first. */
function renew(chat: Chat, { prescription_ids: ids, pharmacy }: RenewalChoice): void {
  const sitting = sittingOf(chat);
  if (!sitting) return;
  const { facts } = recall(sitting);
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  if (facts.has('pregnant')) patient.isPregnant = facts.has('pregnant:yes');
  chat.doctor = CLINICIAN;
  const at = clock.now();
  const asked = renewedIn(facts).filter(({ _id }) => ids.includes(_id));
  const renewed = asked.flatMap(({ _id: code, rx_name: name }) => {
    const dose = isOnRecord(facts, code) ? prescriptionFor(patient, name) : undefined;
    return dose ? { id: newId('prescription'), at, code, name, ...dose, pharmacy: readPharmacy(pharmacy) } : [];
  });
  if (renewed.length) planRenewed(chat, renewed);
  const others = asked.map(({ rx_name }) => rx_name).filter((rx) => !renewed.some(({ name }) => name === rx));
  if (others.length) {
    write(
      chat,
      `Before I can renew ${others.join(', ')}, we need to talk. Please press “Chat now” when you have time.`,
    );
    const refund = renewed.length ? undefined : refundReview(chat);
    if (refund) write(chat, refund);
  }
}

/** What is renewed takes the place of what the patient had before. */
export function planRenewed(chat: Chat, renewed: Prescription[]): void {
  const names = renewed.map(({ name }) => name);
  for (const { memberId, prescriptions } of carePlans.current) {
    const former = prescriptions.filter(({ name }) => memberId === chat.memberId && names.includes(name));
    for (const prescription of former) prescription.isReplaced = true;
  }
  const plan = startPlan(chat);
  plan.prescriptions.push(...renewed);
  chat.carePlanStatus = plan.status;
  const place = renewed[0]?.pharmacy?.name;
  write(chat, `I’ve renewed ${names.join(', ')}.${place ? ` You can pick it up at ${place}.` : ''}`);
  sayLive(chat, [carePlanCard]);
}

/** "name, address, zip, city, state", where the name and the address may hold commas of their own. */
function readPharmacy(pharmacy: string) {
  const [name = '', ...place] = pharmacy.split(', ');
  const [zipCode = '', city = '', state = ''] = place.splice(-3);
  return { name, line1: place.join(', '), zipCode, city, state };
}
