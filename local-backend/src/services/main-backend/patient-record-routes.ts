import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { decrypt, sealField } from '#/utils/src/field-cipher/field-cipher';
import type { PatientRecord, PatientRecordChanges } from '#/wire/src/users';
import type { PatientProfile } from '#/wire/src/visits';
import { keptByOwner } from '../../core/kept-by-owner';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { type Account, givenEmail, memberOf } from '../../people/accounts';
import { legalNameOf, patientProfiles } from '../../people/patient-profiles';
import type { SignedIn } from '../../people/signed-in';
import { updateMember } from '../../people/update-user';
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
  const member = memberOf(account, key);
  const written = await readBody<PatientRecordChanges>(context);
  const opened = Object.entries(written).map(([field, value]) => [
    field,
    open(value, key === 'authorized' ? account.user._id : key),
  ]);
  const changes: PatientRecordChanges = Object.fromEntries(opened);
  records.set(member.id, { ...records.get(member.id), ...changes });
  patientProfiles.set(member.id, { ...patientProfiles.get(member.id), ...toProfile(changes) });
  if (changes.dob) updateMember(account, member, { dob: changes.dob });
  return context.json({});
});

const IN_PROFILE: Array<[keyof PatientRecordChanges, keyof PatientProfile]> = [
  ['patient_firstname', 'firstName'],
  ['patient_lastname', 'lastName'],
  ['address1', 'personMailingStreet'],
  ['city', 'personMailingCity'],
  ['state', 'personMailingState'],
  ['zip', 'personMailingPostalCode'],
];

/** An only name is the last name. */
function toProfile(changes: PatientRecordChanges): PatientProfile {
  const told = IN_PROFILE.filter(([field]) => changes[field]).map(([field, name]) => [name, changes[field]]);
  return { ...(changes.patient_lastname && { firstName: '' }), ...Object.fromEntries(told) };
}

function toRead(account: Account, key: string): PatientRecord {
  const member = memberOf(account, key);
  const record = records.get(member.id);
  const pharmacy = pharmacyOf(account.user._id);
  const { firstName, lastName } = legalNameOf(member);
  const profile = patientProfiles.get(member.id);
  const seal = (text = '') => text && sealField(text, key, randomBytes(12));
  // "identity" stands for the login's own number or address.
  const contact = (own: string | undefined, written = 'identity') => seal(written === 'identity' ? own : written);
  return {
    user_id: key,
    dob: member.dob,
    patient_firstname: seal(firstName),
    patient_lastname: seal(lastName),
    patient_phone: contact(account.phone, record.patient_phone),
    patient_email: contact(givenEmail(account), record.patient_email),
    patient_PersonMailingStreet: seal(profile.personMailingStreet),
    patient_PersonMailingCity: seal(profile.personMailingCity),
    patient_PersonMailingStateCode: seal(profile.personMailingState),
    patient_PersonMailingPostalCode: seal(profile.personMailingPostalCode),
    has_photo_id: Boolean(record.photo_id || profile.zelk5CphotoIdGoogleDataAcId),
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
