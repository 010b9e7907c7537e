import { planRenewed } from '../care-plan/renewals';
import type { Chat } from '../chats/chat';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { refillFor } from '../prescribing/prescription-for';
import { needsCare } from '../questionnaires/mood-results';
import type { Run } from '../questionnaires/run';
import { HELP } from '../safety/dangers';
import { join, send, speak } from './doctor-service';
import { advice, words } from './sendable';
import { pharmacyRequest } from './sendables/pharmacy-request';

/** The member has told how they are. Whoever isn't well, or has trouble with the medicine, is seen before a refill. */
export function decideRefill(chat: Chat, name: string, { answers }: Run): void {
  chat.refillDue = undefined;
  const isWell = !needsCare(answers) && answers.troubled !== true;
  const dose = isWell && refillFor(patientOnRecord(chat.ownerId, chat.memberId), name);
  if (dose) {
    const pharmacy = pharmacyOf(chat.ownerId);
    speak(chat, planRenewed(chat, [{ name, dose }], pharmacy));
    if (!pharmacy) send(chat, pharmacyRequest);
    return;
  }
  join(chat);
  const isInDanger = answers.harm !== 'never';
  speak(chat, [
    words('Before I refill anything, I’d like to talk with you about your answers.'),
    ...(isInDanger ? [advice(HELP)] : []),
  ]);
}
