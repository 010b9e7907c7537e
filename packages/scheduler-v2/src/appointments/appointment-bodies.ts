import {
  type AppointmentChanges,
  AppointmentStatus,
  type Extension,
  type Slot,
  type TranslatorLanguage,
  VisitExtension,
} from '#/wire/src/visits';
import { extensionUrl } from './extensions';

export interface CaseIds {
  /** In the care team's own system. */
  sfCaseId?: string;
  medicalCaseId?: string;
}

export interface CallSettings {
  nativeVideoSupported?: boolean;
  translatorLanguage?: Pick<TranslatorLanguage, 'id' | 'language_name'>;
}

export interface BookingData extends CaseIds, CallSettings {
  /** The patient, unless it is the active member. */
  memberId?: string;
  /** Whole, as it came among the free slots. */
  slot?: Slot;
  workTypeId?: string;
  /** The chosen intents as JSON. */
  medicalChatIntent?: string;
  medicalChatIntentId?: string;
  status?: AppointmentStatus;
}

export function bookingBody(data: BookingData, patientId: string | undefined): AppointmentChanges {
  return withSlot(data.status ?? AppointmentStatus.Booked, data.slot, patientId, [
    ...caseIds(data),
    ...visitSettings(data),
    ...onlyGiven(intent(data), intentId(data)),
  ]);
}

/** What is not sent stays as the former appointment had it. */
export function reschedulingBody(data: BookingData, patientId: string | undefined): AppointmentChanges {
  return withSlot(AppointmentStatus.Booked, data.slot, patientId, [
    ...visitSettings(data),
    ...onlyGiven(intent(data), ...caseIds(data), intentId(data)),
  ]);
}

export function cancelByIdBody(ids: CaseIds): AppointmentChanges {
  return { resourceType: 'Appointment', status: AppointmentStatus.Cancelled, extension: caseIds(ids) };
}

export function cancellingBody(ids: CaseIds): AppointmentChanges {
  return { ...cancelByIdBody(ids), extension: onlyGiven(...caseIds(ids)) };
}

export function callSettingsBody(settings: CallSettings): AppointmentChanges {
  return { resourceType: 'Appointment', extension: [...translator(settings), nativeVideo(settings)] };
}

function withSlot(
  status: AppointmentStatus,
  slot: Slot | undefined,
  patientId: string | undefined,
  extension: Extension[],
): AppointmentChanges {
  return {
    resourceType: 'Appointment',
    status,
    participant: [{ actor: { identifier: { system: extensionUrl(VisitExtension.PATIENT_ID), value: patientId } } }],
    extension,
    contained: slot && [{ ...slot, id: '1' }],
    slot: [{ reference: '#1' }],
  };
}

const text = (path: VisitExtension, valueString: string | undefined): Extension => ({
  url: extensionUrl(path),
  valueString,
});

const onlyGiven = (...entries: Extension[]) => entries.filter(({ valueString }) => valueString);

const caseIds = ({ sfCaseId, medicalCaseId }: CaseIds) => [
  text(VisitExtension.SF_CASE_ID, sfCaseId),
  text(VisitExtension.MEDICAL_CASE_ID, medicalCaseId),
];

const visitSettings = (data: BookingData) => [
  nativeVideo(data),
  ...translator(data),
  text(VisitExtension.WORK_TYPE_ID, data.workTypeId),
];

const nativeVideo = ({ nativeVideoSupported }: CallSettings): Extension => ({
  url: extensionUrl(VisitExtension.NATIVE_VIDEO_SUPPORTED),
  valueBoolean: nativeVideoSupported,
});

/** Empty texts take a former translator away. */
const translator = ({ translatorLanguage }: CallSettings) => [
  text(VisitExtension.TRANSLATION_LANGUAGE, translatorLanguage?.id ?? ''),
  text(VisitExtension.TRANSLATION_LANGUAGE_NAME, translatorLanguage?.language_name ?? ''),
];

const intent = (data: BookingData) => text(VisitExtension.MEDICAL_CHAT_INTENT, data.medicalChatIntent);

const intentId = (data: BookingData) => text(VisitExtension.MEDICAL_CHAT_INTENT_ID, data.medicalChatIntentId);
