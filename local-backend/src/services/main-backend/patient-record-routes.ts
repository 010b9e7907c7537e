import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { decrypt, sealField } from '#/utils/src/field-cipher/field-cipher';
import type { Member, PatientRecord, PatientRecordChanges } from '#/wire/src/users';
import { keptByOwner } from '../../core/kept-by-owner';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { type Account, givenEmail, memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { pharmacyOf } from '../../prescribing/own-pharmacies';

/** Who a member is on paper. On the way each text is encrypted with the id in the path, or the user's own. */
export const patientRecordRoutes = new Hono<SignedIn>();

const records = keptByOwner<PatientRecordChanges>(() => ({}));

patientRecordRoutes.get('/zelk4c/patients/:key', (context) => {
  const { account } = context.var;
  const key = context.req.param('key');
  return context.json(toRead(account, key === 'authorized' ? account.user._id : key));
});

patientRecordRoutes.put('/zelk4c/patients/:key', async (context) => {
  const { account } = context.var;
  const key = context.req.param('key');
  const { id } = memberOf(account, key);
  const changes = await readBody<PatientRecordChanges>(context);
  const opened = Object.entries(changes).map(([field, value]) => [
    field,
    open(value, key === 'authorized' ? account.user._id : key),
  ]);
  records.set(id, { ...records.get(id), ...Object.fromEntries(opened) });
  return context.json({});
});

/** As the record has it, else as the profile does. */
export function legalNameOf({ id, name }: Member): { firstName: string; lastName: string } {
  const { patient_firstname, patient_lastname } = records.get(id);
  const [firstName = '', ...lastName] = name.split(' ');
  return { firstName: patient_firstname ?? firstName, lastName: patient_lastname ?? lastName.join(' ') };
}

function toRead(account: Account, key: string): PatientRecord {
  const member = memberOf(account, key);
  const record = records.get(member.id);
  const pharmacy = pharmacyOf(account.user._id);
  const { firstName, lastName } = legalNameOf(member);
  const seal = (text = '') => text && sealField(text, key, randomBytes(12));
  // "identity" stands for the login's own number or address.
  const contact = (own: string | undefined, written = 'identity') => seal(written === 'identity' ? own : written);
  return {
    user_id: key,
    dob: record.dob ?? member.dob,
    patient_firstname: seal(firstName),
    patient_lastname: seal(lastName),
    patient_phone: contact(account.phone, record.patient_phone),
    patient_email: contact(givenEmail(account), record.patient_email),
    patient_PersonMailingStreet: seal(record.address1),
    patient_PersonMailingCity: seal(record.city),
    patient_PersonMailingStateCode: seal(record.state),
    patient_PersonMailingPostalCode: seal(record.zip),
    has_photo_id: Boolean(record.photo_id),
    has_selfie: Boolean(record.selfie_photo),
    preferred_pharmacy:
      pharmacy && [pharmacy.name, pharmacy.line1, pharmacy.zipCode, pharmacy.city, pharmacy.state].join(),
  };
}

function open(value: unknown, id: string): unknown {
  if (typeof value !== 'string' || !value.startsWith('v1.')) return value;
  try {
    return decrypt(value, id);
  } catch {
    return refuse(400, 'encrypted_for_somebody_else');
  }
}
