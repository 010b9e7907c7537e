import { refuse } from '../core/refuse';
import { type Account, accountByContact } from './accounts';

/** The account behind the address, or the refusal that says what is wrong. */
export function checkPassword(email = '', password = ''): Account {
  const account = email.includes('@') ? accountByContact(email) : undefined;
  if (!account) return refuse(404, 'email_not_found');
  if (account.password === undefined) return refuse(403, 'email_verified_no_password');
  if (account.password !== password) return refuse(403, 'login_failed');
  return account;
}
