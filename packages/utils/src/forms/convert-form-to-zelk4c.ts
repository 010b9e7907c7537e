import type { PatientRecordChanges } from '#/wire/src/users';
import { DOB_DATE_FORMAT } from '../dates/birth-dates';
import { dayjs } from '../dates/dayjs';
import { encrypt } from '../field-cipher/encrypt';
import type { PatientForm } from './patient-form';
import { trimTextSpaces } from './trim-text-spaces';

const ENCRYPTED_FIELDS = [
  ['email', 'patient_email'],
  ['phone', 'patient_phone'],
  ['firstName', 'patient_firstname'],
  ['lastName', 'patient_lastname'],
  ['guardianFirstName', 'guardian_firstname'],
  ['guardianLastName', 'guardian_lastname'],
  ['street', 'address1'],
  ['addressDetails', 'address2'],
  ['city', 'city'],
  ['state', 'state'],
  ['zipCode', 'zip'],
  ['photoId', 'photo_id'],
  ['selfie', 'selfie_photo'],
] as const;

/** The update of a patient's record, its texts encrypted with the id of the record's owner. */
export function convertFormToZelk4C(id: string, form: PatientForm): PatientRecordChanges {
  const { dob, idValidatedByOcr } = form;
  // "identity" takes the address and the number of the login.
  const changes: PatientRecordChanges = { patient_email: 'identity', patient_phone: 'identity' };
  for (const [field, key] of ENCRYPTED_FIELDS) {
    const text = trimTextSpaces(form[field]);
    if (text) changes[key] = encrypt(text, id);
  }
  if (dob !== undefined) changes.dob = dob && dayjs(dob).format(DOB_DATE_FORMAT);
  if (idValidatedByOcr !== undefined) changes.id_validated_by_ocr = idValidatedByOcr;
  return changes;
}
