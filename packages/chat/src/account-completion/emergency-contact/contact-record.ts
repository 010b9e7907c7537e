import { patientService } from '#/salesforce-service/src/patient-service';
import type { DependentMember } from '#/utils/src/members/member-provider';
import type { PatientProfile } from '#/wire/src/visits';

export type EmergencyContactRecord = Required<
  Pick<PatientProfile, 'emergencyName' | 'emergencyRelationship' | 'emergencyPhone'>
>;

export const NOBODY: EmergencyContactRecord = { emergencyName: '', emergencyRelationship: '', emergencyPhone: '' };

/** The member's own contact; a child without one is offered the account holder's. */
export async function readContact(member: DependentMember | undefined): Promise<EmergencyContactRecord> {
  const own = member && (await patientService.getMemberPatientProfile(member.id)).data;
  if (own?.emergencyName) return contactIn(own);
  if (member?.is_main_member) return NOBODY;
  const { data } = await patientService.getUserPatientProfile();
  return data.emergencyName ? contactIn(data) : NOBODY;
}

export async function saveContact(
  member: DependentMember | undefined,
  contact: EmergencyContactRecord,
): Promise<unknown> {
  return member
    ? patientService.updateMemberPatientProfile(contact, member.id)
    : patientService.updateUserPatientProfile(contact);
}

function contactIn({
  emergencyName = '',
  emergencyRelationship = '',
  emergencyPhone = '',
}: PatientProfile): EmergencyContactRecord {
  return { emergencyName, emergencyRelationship, emergencyPhone };
}
