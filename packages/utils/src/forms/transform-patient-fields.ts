import { createLogger } from '#/utils/src/logging/create-logger';
import type { PatientRecord } from '#/wire/src/users';
import { parseDate } from '../dates/parse-date';
import { decrypt } from '../field-cipher/field-cipher';

const logger = createLogger('utils/src/forms/transform-patient-fields');

/** A patient's record as forms show it. */
export function transformPatientFields(record: PatientRecord) {
  const read = (text: string | undefined) => text && readField(text, record.user_id);
  const phone = read(record.patient_phone);
  return {
    firstName: read(record.patient_firstname),
    lastName: read(record.patient_lastname),
    dob: parseDate(record.dob),
    email: read(record.patient_email),
    phone,
    phoneIsValid: !!phone,
    street: read(record.patient_PersonMailingStreet),
    state: read(record.patient_PersonMailingStateCode),
    zipCode: read(record.patient_PersonMailingPostalCode),
    city: read(record.patient_PersonMailingCity),
    has_photo_id: record.has_photo_id,
    has_selfie: record.has_selfie,
  };
}

/** One damaged field must not keep the member from the others. */
function readField(text: string, id: string): string | undefined {
  try {
    return decrypt(text, id);
  } catch (error) {
    logger.error('A field of the patient record is unreadable', error);
    return undefined;
  }
}
