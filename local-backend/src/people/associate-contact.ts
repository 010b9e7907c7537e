import type { LoginCodeChannel } from '#/wire/src/users';
import { refuse } from '../core/refuse';
import { type Account, accountByContact, isConfirmed } from './accounts';
import { acceptCode, sendCode, withdrawCodes } from './login-codes';
import { LAND_LINE } from './people';
import { sameContact } from './same-contact';

/** Sends the code with which the number becomes the account's. */
export function associatePhone(account: Account, phone: string, channel: LoginCodeChannel = 'sms'): void {
  if (sameContact(phone, LAND_LINE)) refuse(400, 'not_valid', { reason: 'invalid_contact_land_line' });
  if (phone.replace(/\D/g, '').length < 10) refuse(400, 'not_valid');
  refuseTaken(account, phone);
  sendCode({ account, purpose: 'association' }, phone, channel);
}

export function confirmPhone(account: Account, phone: string, code: unknown): void {
  acceptCode({ account, purpose: 'association' }, phone, code);
  refuseTaken(account, phone);
  account.phone = phone;
}

/** The address waits until the link in the e-mail is opened; until then the account keeps the one that it has. */
export function associateEmail(account: Account, email: string, link: string): void {
  if (!/^\S+@\S+\.\S+$/.test(email)) refuse(400, 'not_valid');
  refuseTaken(account, email);
  if (sameContact(account.email, email)) {
    account.unconfirmedEmail = undefined;
    refuse(409, 'already_verified');
  }
  sendCode({ account, purpose: 'association' }, email, 'email', link);
  account.unconfirmedEmail = email;
  if (account.phone || account.email) return;
  dropSignUpEmail(account, email);
  account.signUpEmails.push(email);
}

export function confirmEmail(account: Account, email: string, code: unknown): void {
  acceptCode({ account, purpose: 'association' }, email, code);
  refuseTaken(account, email);
  takeOverEmail(account, email);
}

/** From now on whoever reads the mailbox may log in, and whoever reads one that was mistyped before may not. */
export function takeOverEmail(account: Account, email: string): void {
  account.email = email;
  if (sameContact(account.unconfirmedEmail, email)) account.unconfirmedEmail = undefined;
  account.signUpEmails = [];
}

/** Whoever reads the mailbox says that the account isn't theirs, and may have one of their own with the address. */
export function disownEmail(email: string, code: unknown): void {
  const account = accountByContact(email);
  if (account && isConfirmed(account, email)) refuse(409, 'already_verified');
  withdrawCodes(email, code);
  if (account) dropSignUpEmail(account, email);
}

function dropSignUpEmail(account: Account, email: string): void {
  account.signUpEmails = account.signUpEmails.filter((given) => !sameContact(given, email));
}

function refuseTaken(account: Account, contact: string): void {
  const owner = accountByContact(contact);
  if (owner && owner !== account) refuse(409, 'existing');
}
