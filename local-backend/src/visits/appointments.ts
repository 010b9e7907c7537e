import { type Appointment, type Extension, type Slot, VisitExtension } from '#/wire/src/visits';
import { chats } from '../chats/chat';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { clinicians, toPractitioner } from './clinicians';
import { extension, extensionUrl, mergeExtensions, readExtension } from './extensions';

const HALF_HOUR = 30 * 60 * 1000;

/** Whose visit it is. */
interface Visitor {
  ownerId: string;
  memberId: string;
}

export interface KeptAppointment extends Visitor {
  clinicianId: string;
  record: Appointment;
}

/** The visits booked in the seeded chats, and what is booked later. */
export const appointments = seeded<KeptAppointment[]>(() =>
  chats.current.flatMap((chat) => {
    if (!chat.visitAt) return [];
    const start = new Date(chat.visitAt * 1000);
    const slot: Slot = {
      resourceType: 'Slot',
      id: '1',
      start: start.toISOString(),
      end: new Date(start.getTime() + HALF_HOUR).toISOString(),
      status: 'busy',
      schedule: { reference: `Schedule/${clinicians[0].id}` },
      appointmentType: { coding: [{ code: 'ROUTINE' }] },
      extension: [
        extension(VisitExtension.PATIENT_STATE, 'MA'),
        extension(VisitExtension.VISIT_REASON, chat.subject === 'primary_care' ? 'primary' : 'acute'),
      ],
    };
    const extensions = [
      extension(VisitExtension.MEDICAL_CASE_ID, chat.caseId),
      extension(VisitExtension.SF_CASE_ID, `sf-${chat.caseId}`),
      extension(VisitExtension.MEDICAL_CHAT_INTENT, JSON.stringify([{ id_v2: chat.subject, label: chat.title }])),
      extension(VisitExtension.PRE_VISIT_CHECK_STATUS, 'Completed'),
      extension(VisitExtension.CASE_STATUS, 'New'),
    ];
    return [createAppointment(chat, slot, extensions, `appointment-${chat.id}`)];
  }),
);

/** The appointment that the slot becomes: its times and its kind, and the clinician of its calendar. */
export function createAppointment(
  { ownerId, memberId }: Visitor,
  slot: Slot,
  extensions: Extension[],
  id = newId('appointment'),
): KeptAppointment {
  const clinician = clinicians.find((known) => slot.schedule?.reference === `Schedule/${known.id}`) ?? clinicians[0];
  const record: Appointment = {
    resourceType: 'Appointment',
    id,
    status: 'booked',
    created: new Date(clock.now()).toISOString(),
    start: slot.start,
    end: slot.end,
    appointmentType: slot.appointmentType,
    participant: [
      {
        actor: { identifier: { system: extensionUrl(VisitExtension.PATIENT_ID), value: memberId } },
        status: 'accepted',
      },
      { actor: { reference: `#${clinician.id}` }, status: 'accepted' },
    ],
    extension: mergeExtensions([], extensions),
    // Readers take the first slot: it has to stand first.
    contained: [{ ...slot, id: '1', status: 'busy' }, toPractitioner(clinician)],
    slot: [{ reference: '#1' }],
  };
  return { ownerId, memberId, clinicianId: clinician.id, record };
}

export function appointmentOf(ownerId: string, id: string | undefined): KeptAppointment {
  const kept = appointments.current.find(({ ownerId: owner, record }) => owner === ownerId && record.id === id);
  return kept ?? refuse(404, 'appointment_not_found');
}

export interface AppointmentFilter {
  caseIds: string[];
  sfCaseIds: string[];
  statuses: string[];
  followUp: boolean;
}

/** A follow-up is an appointment that no medical chat stands behind. */
export function findAppointments(memberId: string, filter: AppointmentFilter): Appointment[] {
  const { caseIds, sfCaseIds, statuses, followUp } = filter;
  const wantsCase = caseIds.length + sfCaseIds.length > 0;
  return appointments.current
    .filter((kept) => kept.memberId === memberId)
    .map((kept) => kept.record)
    .filter((record) => !statuses.length || statuses.includes(record.status))
    .filter((record) => {
      const caseId = readExtension(record.extension, VisitExtension.MEDICAL_CASE_ID);
      const sfCaseId = readExtension(record.extension, VisitExtension.SF_CASE_ID);
      if (followUp) return caseId === undefined;
      return !wantsCase || caseIds.includes(caseId ?? '') || sfCaseIds.includes(sfCaseId ?? '');
    });
}
