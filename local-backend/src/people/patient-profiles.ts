import type { Member } from '#/wire/src/users';
import type { PatientProfile } from '#/wire/src/visits';
import { clock } from '../core/clock';
import { keptByOwner } from '../core/kept-by-owner';
import { detailsOf } from './members';

const REVIEW_TAKES = 6000;

/** What the clinic keeps of each member. Ana's details were looked at before her first visit. */
export const patientProfiles = keptByOwner<PatientProfile>((memberId) => ({
  preVisitCheckStatus: memberId === 'ana-member' ? 'Completed' : 'Required',
}));

/** As a document or a form has told it, else as the member is called. */
export function legalNameOf(member: Member): { firstName: string; lastName: string } {
  const { firstName, lastName } = { ...detailsOf(member), ...patientProfiles.get(member.id) };
  return { firstName, lastName };
}

/** The clinic looks at a member's details before their visit, and finds them in order. */
export function reviewDetails(memberId: string): void {
  if (patientProfiles.get(memberId).preVisitCheckStatus !== 'Required') return;
  clock.after(REVIEW_TAKES, () => {
    const profile = patientProfiles.get(memberId);
    if (profile.preVisitCheckStatus !== 'Required') return;
    patientProfiles.set(memberId, { ...profile, preVisitCheckStatus: 'Completed' });
  });
}
