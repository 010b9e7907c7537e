import { findLastAppointment, isPreparedIn } from '#/scheduler-v2/src/appointments/appointment-rules';
import { findExtensions, readExtension } from '#/scheduler-v2/src/appointments/extensions';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { fieldsOf } from '#/utils/src/fields-of';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ServerCase } from '#/wire/src/chat';
import { type Appointment, AppointmentStatus, ResourceType, VisitExtension } from '#/wire/src/visits';

const log = createLogger('app/src/chats-tab/visit-chat');

export type VisitChat = ReturnType<typeof mergeChatWithAppointments>;

/** A case, or a follow-up that no case stands behind: that one has nothing but its `appointmentId`. */
type Entry = Partial<ServerCase> & { appointmentId?: string };

/** A chat with its appointments out of the pool, and with the clinician and the title that they give it. */
export function mergeChatWithAppointments(entry: Entry, pool: Appointment[]) {
  const { chief_case_id, appointmentId } = entry;
  const appointments = pool.filter(
    (appointment) =>
      appointment.id === appointmentId ||
      isPreparedIn(entry, appointment) ||
      (chief_case_id && readExtension(appointment, VisitExtension.MEDICAL_CASE_ID) === chief_case_id),
  );
  const doctor = getDoctorInfo(appointments, entry);
  return {
    _id: entry.id,
    memberId: entry.member_id,
    appointments,
    type: entry.type,
    lastMessage: entry.current_visit?.last_readable_message,
    activeVisitId: entry.current_visit?.id,
    chatListItemData: entry.chat_list_item,
    current_doctor: doctor,
    unreadCount: entry.unread_messages,
    chatTitle: entry.title,
    chatTitleData: entry.titleData,
    chatSource: entry.chat_source,
    intentPickerSelection: entry.intent_picker_selection,
    iconURI: doctor.photo,
    title: entry.title || entry.contentful?.title || readIntentLabel(appointments[0]),
    chief_case_id,
    sf_case_id: entry.sf_case_id,
    zelkmdActive: entry.zelkmd_active,
    current_stage: entry.current_stage,
    zelkmdStatus: entry.zelkmd_status,
  };
}

/** "For Leo · Nina Patel", without the parts that are missing. */
export function inOneLine(...parts: Array<string | false | undefined>): string | undefined {
  return parts.filter(Boolean).join(' · ') || undefined;
}

interface DoctorInfo {
  name: string | null;
  photo: string | null;
}

/**
 * The clinician of the appointment that was made last. A cancelled one says so in place of the name, until the member sees
 * somebody without it. Whoever writes with a clinician without an appointment sees who it is, too.
 */
function getDoctorInfo(appointments: Appointment[], { current_doctor: current, zelkmd_status }: Entry): DoctorInfo {
  const last = findLastAppointment(appointments);
  const isCancelled = last?.status === AppointmentStatus.Cancelled;
  if (!last || (isCancelled && hasSeenClinician(zelkmd_status))) {
    return { name: current?.title ?? null, photo: current?.pic ?? null };
  }
  const doctor = extractDoctorInfo(last.contained);
  if (!isCancelled) return doctor;
  return { ...doctor, name: Container.getInstance(Ids.Content).getString('chat.tab.canceled.label', 'Canceled') };
}

/** A visit is under way, or has taken place. */
export function hasSeenClinician(status: ServerCase['zelkmd_status'] | undefined): boolean {
  return status === 'in_progress' || status === 'closed';
}

function extractDoctorInfo(contained: Appointment['contained']): DoctorInfo {
  const doctor = contained?.find((resource) => resource?.resourceType === ResourceType.Practitioner);
  return { name: doctor?.name?.[0]?.text || null, photo: doctor?.photo?.[0]?.url || null };
}

function readIntentLabel(appointment: Appointment | undefined): string | undefined {
  const intents = readExtension(appointment, VisitExtension.MEDICAL_CHAT_INTENT);
  if (!intents) return undefined;
  try {
    const { label } = fieldsOf(fieldsOf(JSON.parse(intents))[0]);
    return (typeof label === 'string' && label) || undefined;
  } catch {
    // The parser's error quotes the text, which is health data.
    log.warn('The intents of an appointment are not JSON', undefined, { appointmentId: appointment?.id });
    return undefined;
  }
}

export function appointmentHasDoctor({ contained }: Appointment): boolean {
  return extractDoctorInfo(contained).name !== null;
}

/** Whether the member has yet to finish a visit that has a summary. */
export function isFirstTimeUser(chats: VisitChat[]): boolean {
  return !chats
    .flatMap(({ appointments }) => appointments)
    .some((one) => one.status === AppointmentStatus.Fulfilled && findExtensions(one, VisitExtension.VISIT_SUMMARY)[0]);
}
