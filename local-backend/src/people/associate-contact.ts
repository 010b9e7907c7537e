import type { LoginCodeChannel } from '#/wire/src/users';
import { refuse } from '../core/refuse';
import { type Account, accountByContact } from './accounts';
import { acceptCode, sendCode } from './login-codes';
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
}

export function confirmEmail(account: Account, email: string, code: unknown): void {
  acceptCode({ account, purpose: 'association' }, email, code);
  refuseTaken(account, email);
  Object.assign(account, { email, unconfirmedEmail: undefined });
}

function refuseTaken(account: Account, contact: string): void {
  const owner = accountByContact(contact);
  if (owner && owner !== account) refuse(409, 'existing');
}
