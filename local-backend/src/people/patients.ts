import type { AccountPatient, PatientIdentifier } from '#/wire/src/users';
import { shared } from '../../../configuration/shared';
import { keptByOwner } from '../core/kept-by-owner';
import { type Account, memberOf } from './accounts';
import { patientProfiles } from './patient-profiles';

/** What the hospital side knows of each member. */
export const patients = keptByOwner<AccountPatient>((memberId) => ({ patientId: memberId, newEpicPatient: true }));

/** Identity cards and hospital numbers of each user. The hospital knows Ana from the start. */
export const patientIdentifiers = keptByOwner<PatientIdentifier[]>((userId) =>
  userId === 'ana' ? [{ system: shared.ZELK_EPIC_ID_SYSTEM ?? '', value: 'ehr-ana' }] : [],
);

/** A card whose photo is on file. It takes the place of an older one. */
export function addIdentityDocument(account: Account, photoId: string, end: string | undefined): void {
  const { id } = memberOf(account, undefined);
  patientProfiles.set(id, { ...patientProfiles.get(id), zelk5CphotoIdGoogleDataAcId: photoId });
  addIdentifiers(account, [{ system: 'Government ID', value: photoId, period: { end } }]);
}

export function addIdentifiers({ user }: Account, added: PatientIdentifier[]): void {
  const systems = added.map(({ system }) => system);
  const others = patientIdentifiers.get(user._id).filter(({ system }) => !systems.includes(system));
  patientIdentifiers.set(user._id, [...others, ...added]);
}
