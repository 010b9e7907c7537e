import { refuse } from '../core/refuse';
import { type Account, accountByContact } from './accounts';
import { acceptCode, type SentCode, sendCode } from './login-codes';
import { sameContact } from './same-contact';

/** Sends the code that logs in to the account of the number or address. */
export function sendLoginCode(contact: string, channel: SentCode['channel'], link?: string): void {
  sendCode({ account: accountOf(contact), purpose: 'login' }, contact, channel, link);
}

export function logInByCode(contact: string, code: unknown): Account {
  const account = accountOf(contact);
  acceptCode({ account, purpose: 'login' }, contact, code);
  // Whoever has read the code there has confirmed the address as well.
  if (sameContact(account.unconfirmedEmail, contact)) {
    Object.assign(account, { email: account.unconfirmedEmail, unconfirmedEmail: undefined });
  }
  return account;
}

function accountOf(contact: string): Account {
  return accountByContact(contact) ?? refuse(404, 'not_valid');
}
