import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { patientService } from '#/salesforce-service/src/patient-service';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { PatientProfile } from '#/wire/src/visits';

export type EmergencyContactRecord = Required<
  Pick<PatientProfile, 'emergencyName' | 'emergencyRelationship' | 'emergencyPhone'>
>;

export const NOBODY: EmergencyContactRecord = { emergencyName: '', emergencyRelationship: '', emergencyPhone: '' };

// Without a member these are about the account holder.

/** The member's own contact; a child without one is offered the account holder's. */
export async function readContact(memberId: string | undefined): Promise<EmergencyContactRecord> {
  const own = memberId ? (await patientService.getMemberPatientProfile(memberId)).data : undefined;
  if (own?.emergencyName) return contactIn(own);
  if (memberId && !memberProvider.getDependentId(memberId)) return NOBODY;
  const { data } = await patientService.getUserPatientProfile();
  return data.emergencyName ? contactIn(data) : NOBODY;
}

export async function saveContact(memberId: string | undefined, contact: EmergencyContactRecord): Promise<unknown> {
  return memberId
    ? patientService.updateMemberPatientProfile(contact, memberId)
    : patientService.updateUserPatientProfile(contact);
}

/** Somebody who can be called: the emergency services have no number of the kind. */
export function isReachable(contact: EmergencyContactRecord): boolean {
  return Object.values(contact).every((entry) => entry.trim()) && isPhone(contact.emergencyPhone);
}

/** A hospital's record may hold it without the country's code. */
export const isPhone = (number: string): boolean => parsePhoneNumberFromString(number, 'US')?.isValid() ?? false;

function contactIn({
  emergencyName = '',
  emergencyRelationship = '',
  emergencyPhone = '',
}: PatientProfile): EmergencyContactRecord {
  return { emergencyName, emergencyRelationship, emergencyPhone };
}
