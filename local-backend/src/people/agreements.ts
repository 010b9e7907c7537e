/*
 * Works out which agreements an account still has to sign, and records those it has signed. Asking
 * and signing build the same key from user, patient and signee, so a signature counts for that
 * combination alone. Renewals live on the account itself, and signing without a patient clears
 * them.
 */
import type { SigneeType } from '#/wire/src/users';
import { keptByOwner } from '../core/kept-by-owner';
import type { Account } from './accounts';
import { people } from './people';

const EVERYBODY = ['carePlanDisclaimer'];
const FOR_A_CHILD = ['informedConsent', 'noticeOfPrivacyPractices'];
const BY_A_TEENAGER = ['teenConsent'];
const TEENAGER = 12;

/** Signed agreements of a user, or of a child by each signee. Whose child was there from the start has signed for them. */
const signed = keptByOwner((owner) => {
  const [, patientId] = owner.split('/');
  const isOldPatient = people.some(({ children }) => children.some(({ id }) => id === patientId));
  return new Set(isOldPatient ? [...FOR_A_CHILD, ...BY_A_TEENAGER] : []);
});

export interface Signing {
  patientId?: string;
  signee?: SigneeType;
  age?: number;
}

export function requiredAgreements(account: Account, signing: Signing, renewalsOnly: boolean): string[] {
  if (renewalsOnly) return account.renewals;
  const asked = signing.patientId ? askedForChild(signing) : [...account.renewals, ...EVERYBODY];
  const done = signed.get(signer(account, signing));
  return asked.filter((agreement) => !done.has(agreement));
}

export function signAgreements(account: Account, signing: Signing, agreements: string[]): void {
  const done = signed.get(signer(account, signing));
  for (const agreement of agreements) done.add(agreement);
  // Signing for a child leaves the holder's own renewals waiting, though the agreements carry the
  // same names.
  if (!signing.patientId) account.renewals = account.renewals.filter((renewal) => !agreements.includes(renewal));
}

function askedForChild({ signee, age = 0 }: Signing): string[] {
  if (signee === 'guardian') return FOR_A_CHILD;
  // At 12 the teenager's consent is asked for; at 11, or without an age, nothing is.
  return age >= TEENAGER ? BY_A_TEENAGER : [];
}

function signer(account: Account, { patientId = '', signee = 'guardian' }: Signing): string {
  // A holder who signs for themself leaves the middle part empty, as in "ana//guardian".
  return `${account.user._id}/${patientId}/${signee}`;
}
