import { refuse } from '../core/refuse';
import { type Account, accountByContact, accounts, isUnconfirmed } from './accounts';

/** The account behind the address, or the refusal that says what is wrong. */
export function checkPassword(email = '', password = ''): Account {
  const account = email.includes('@') ? accountOf(email, password) : undefined;
  if (!account) return refuse(404, 'email_not_found');
  if (account.password === undefined) return refuse(403, 'email_verified_no_password');
  if (account.password !== password) return refuse(403, 'login_failed');
  return account;
}

/** With the password, any address will do that was ever given and not confirmed, even if it is somebody else's. */
function accountOf(email: string, password: string): Account | undefined {
  const given = accounts.current.filter((account) => isUnconfirmed(account, email));
  const owner = accountByContact(email);
  if (owner?.password === password) return owner;
  return given.find((account) => account.password === password) ?? owner ?? given[0];
}
