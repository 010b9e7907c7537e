import type { IdentityVerification } from '#/wire/src/accounts';
import type { AccountPatient, PatientIdentifier } from '#/wire/src/users';
import { shared } from '../../../configuration/shared';
import { keptByOwner } from '../core/kept-by-owner';

/** What the hospital side knows of each member. */
export const patients = keptByOwner<AccountPatient>((memberId) => ({ patientId: memberId, newEpicPatient: true }));

/** Identity cards and hospital numbers of each user. The hospital knows Ana from the start. */
export const patientIdentifiers = keptByOwner<PatientIdentifier[]>((userId) =>
  userId === 'ana' ? [{ system: shared.ZELK_EPIC_ID_SYSTEM ?? '', value: 'ehr-ana' }] : [],
);

/** Of each user; none until an inquiry has ended. */
export const verifications = keptByOwner<IdentityVerification | undefined>(() => undefined);
