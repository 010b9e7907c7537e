import type { PatientProfile } from '#/wire/src/visits';
import { clock } from '../core/clock';
import { keptByOwner } from '../core/kept-by-owner';

const REVIEW_TAKES = 6000;

/** What the clinic keeps of each member. Ana's details were looked at before her first visit. */
export const patientProfiles = keptByOwner<PatientProfile>((memberId) => ({
  preVisitCheckStatus: memberId === 'ana-member' ? 'Completed' : 'Required',
}));

/** The clinic looks at a member's details before their visit, and finds them in order. */
export function reviewDetails(memberId: string): void {
  if (patientProfiles.get(memberId).preVisitCheckStatus !== 'Required') return;
  clock.after(REVIEW_TAKES, () => {
    const profile = patientProfiles.get(memberId);
    if (profile.preVisitCheckStatus !== 'Required') return;
    patientProfiles.set(memberId, { ...profile, preVisitCheckStatus: 'Completed' });
  });
}
