import type { AccountPatient, PatientIdentifier } from '#/wire/src/users';
import { keptByOwner } from '../core/kept-by-owner';

/** What the hospital side knows of each member. */
export const patients = keptByOwner<AccountPatient>((memberId) => ({ patientId: memberId, newEpicPatient: true }));

/** Identity cards and hospital numbers of each user. */
export const patientIdentifiers = keptByOwner<PatientIdentifier[]>(() => []);

/** Outcome of an identity check. */
export interface Verification {
  /** Null while the selfie is still being compared. */
  selfieCheckPassed?: boolean | null;
  firstName?: string;
  lastName?: string;
  sex?: string;
  birthdate?: string;
  expirationDate?: string;
  address?: { street1: string; street2?: string; city: string; subdivision: string; postalCode: string };
}

/** Of each user; none until an inquiry has ended. */
export const verifications = keptByOwner<Verification | undefined>(() => undefined);
