import { refuse } from '../core/refuse';
import { type Account, accountByContact, accounts } from './accounts';
import { sameContact } from './same-contact';

/** The account behind the address, or the refusal that says what is wrong. */
export function checkPassword(email = '', password = ''): Account {
  const account = email.includes('@') ? accountByEmail(email) : undefined;
  if (!account) return refuse(404, 'email_not_found');
  if (account.password === undefined) return refuse(403, 'email_verified_no_password');
  if (account.password !== password) return refuse(403, 'login_failed');
  return account;
}

/** With the password, an address will do that nobody has confirmed. */
export function accountByEmail(email: string): Account | undefined {
  return (
    accountByContact(email) ?? accounts.current.find(({ unconfirmedEmail }) => sameContact(unconfirmedEmail, email))
  );
}
