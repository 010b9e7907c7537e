import type { Address, IdentityUser, Member, User } from '#/wire/src/users';
import { newUserId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { toChildMember, toMainMember } from './members';
import { type Person, people, TERMS_VERSION } from './people';
import { sameContact } from './same-contact';

export interface Account {
  user: User;
  /** The account holder first. */
  members: Member[];
  phone?: string;
  /** Confirmed: whoever reads the mailbox may log in. */
  email?: string;
  /** Takes the place of the other one when its owner has opened the link that was sent there. */
  unconfirmedEmail?: string;
  /** Addresses that were given while nothing else led back here. They count until one is confirmed. */
  signUpEmails: string[];
  password?: string;
  addresses: Address[];
  /** Agreements that wait for a new signature. */
  renewals: string[];
  /** The web sign-up's own onboarding; only false means that the app has to go on with it. */
  onboardingCompleted?: boolean;
  /** The reason for the visit that was booked there. */
  onboardingIntentId?: string;
}

/** What changed terms ask everybody to sign again. */
export const RENEWED_AGREEMENTS = ['informedConsent', 'noticeOfPrivacyPractices'];

export const accounts = seeded<Account[]>(() => people.map(createAccount));

export function createAccount(person: Person): Account {
  const main = toMainMember(person);
  return {
    user: {
      _id: person.id,
      member_id: main.id,
      name: main.name,
      profile: {
        dob: person.dob && toWireDate(person.dob),
        gender: person.gender,
        geo: { country: 'US', region: 'MA', city: 'Boston', lat: 42.36, lon: -71.06 },
      },
      settings: {
        locale: person.locale,
        unit_system: 'english',
        chat_sound: true,
        pellorSync: false,
        family_mode_activated: person.children.length > 0,
        notifications: { enabled: true, sound: true },
      },
      flags: { saw_tos_version: person.acceptedTerms },
      funnel_data: {},
      sync_timestamp: 0,
    },
    members: [main, ...person.children.map(toChildMember)],
    phone: person.phone,
    email: person.email,
    signUpEmails: [],
    password: person.password,
    addresses: [],
    renewals: person.acceptedTerms && person.acceptedTerms !== TERMS_VERSION ? [...RENEWED_AGREEMENTS] : [],
  };
}

/** Somebody who has only opened the app: no name, no way to log in again. */
export function createVisitor({ profile, settings }: Pick<Partial<User>, 'profile' | 'settings'>): Account {
  const nobody = { id: newUserId(), firstName: '', lastName: '', locale: 'en-US', acceptedTerms: '', children: [] };
  const visitor = createAccount(nobody);
  Object.assign(visitor.user, { name: null, profile: { geo: profile?.geo }, flags: {} });
  Object.assign(visitor.user.settings, settings);
  accounts.current.push(visitor);
  return visitor;
}

export function accountById(id: string): Account | undefined {
  return accounts.current.find((account) => account.user._id === id);
}

/** The account that logs in with the phone number or e-mail address. */
export function accountByContact(contact: string): Account | undefined {
  const signedUp = ({ signUpEmails }: Account) => signUpEmails.some((email) => sameContact(email, contact));
  return accounts.current.find((account) => isConfirmed(account, contact)) ?? accounts.current.find(signedUp);
}

/**
 * Whether a code that was sent there is enough to log in. An address that nobody has confirmed may be somebody else's, by a
 * slip of the finger: with it goes the password, or the birth date.
 */
export const isConfirmed = ({ phone, email }: Account, contact: string): boolean =>
  sameContact(phone, contact) || sameContact(email, contact);

/** Whether it was given as an address of the account, and nobody has confirmed it. */
export const isUnconfirmed = ({ unconfirmedEmail, signUpEmails }: Account, email: string): boolean =>
  [unconfirmedEmail, ...signUpEmails].some((given) => sameContact(given, email));

/** The address that its owner gave last. */
export const givenEmail = ({ email, unconfirmedEmail }: Account): string | undefined => unconfirmedEmail ?? email;

export function removeAccount(removed: Account): void {
  accounts.current = accounts.current.filter((account) => account !== removed);
}

/** The account holder under the user's own id, or a family member. */
export function memberOf(account: Account, id: string | undefined): Member {
  const [main] = account.members;
  if (main && (!id || id === account.user._id || id === 'authorized')) return main;
  return account.members.find((member) => member.id === id) ?? refuse(404, 'member_not_found');
}

export function toIdentityUser(account: Account): IdentityUser {
  return {
    login_phone: account.phone ?? '',
    login_email: account.email ?? '',
    unverified_login_email: givenEmail(account) ?? '',
    login_password: account.password !== undefined,
    // A guest has no account yet.
    ac_id: account.phone || givenEmail(account) ? account.user._id : '',
    identityData: {},
  };
}

/** "1987-03-04'T'00:00:00.000000", apostrophes included. */
export function toWireDate(day: string): string {
  return `${day}'T'00:00:00.000000`;
}
