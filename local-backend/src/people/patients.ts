import type { IdentityVerification } from '#/wire/src/accounts';
import type { AccountPatient, PatientIdentifier } from '#/wire/src/users';
import { keptByOwner } from '../core/kept-by-owner';

/** What the hospital side knows of each member. */
export const patients = keptByOwner<AccountPatient>((memberId) => ({ patientId: memberId, newEpicPatient: true }));

/** Identity cards and hospital numbers of each user. */
export const patientIdentifiers = keptByOwner<PatientIdentifier[]>(() => []);

/** Of each user; none until an inquiry has ended. */
export const verifications = keptByOwner<IdentityVerification | undefined>(() => undefined);
