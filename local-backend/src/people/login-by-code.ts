import { keptByOwner } from '../core/kept-by-owner';
import { refuse } from '../core/refuse';
import { type Account, accountByContact, isConfirmed } from './accounts';
import { takeOverEmail } from './associate-contact';
import { findCode, type SentCode, sendCode } from './login-codes';

/** Sends the code that logs in to the account of the number or address. */
export function sendLoginCode(contact: string, channel: SentCode['channel'], link?: string): void {
  sendCode({ account: accountOf(contact), purpose: 'login' }, contact, channel, link);
}

/** Refuses a code that logs nobody in any more. */
export function checkLoginCode(contact: string, code: unknown): void {
  findCode({ account: accountOf(contact), purpose: 'login' }, contact, code);
}

/** The birth date counts only with an address that isn't confirmed. */
export function logInByCode(contact: string, code: unknown, birthDate?: string): Account {
  const account = accountOf(contact);
  const sent = findCode({ account, purpose: 'login' }, contact, code);
  if (!isConfirmed(account, contact)) {
    checkBirthDate(account, birthDate);
    // Whoever knows it, and reads the mailbox, has confirmed the address.
    takeOverEmail(account, contact);
  }
  sent.used = true;
  return account;
}

/** Of the account holder, in all e-mails together: a date can be guessed. */
const wrongBirthDates = keptByOwner(() => 0);
const MOST_WRONG = 5;

function checkBirthDate({ user }: Account, birthDate: string | undefined): void {
  const wrong = wrongBirthDates.get(user._id);
  if (wrong >= MOST_WRONG) refuse(403, 'birth_date_locked');
  if (birthDate && user.profile.dob?.slice(0, 10) === birthDate) return;
  if (birthDate) wrongBirthDates.set(user._id, wrong + 1);
  refuse(403, 'birth_date_wrong');
}

function accountOf(contact: string): Account {
  return accountByContact(contact) ?? refuse(404, 'not_valid');
}
