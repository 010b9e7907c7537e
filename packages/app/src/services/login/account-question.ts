import type { ContactOrigin } from '#/services/src/contracts/login';

/** Who uses the app here, as far as a login or a new way to log in can do them harm. */
export interface OpenAccount {
  /** A guest can't log in again; a visitor who has only begun has nothing to lose. */
  who: 'member' | 'guest' | 'visitor';
  id?: string | null;
  phone?: string;
  email?: string;
  /** Given already, and not confirmed yet. */
  pendingEmail?: string;
}

export type AccountChange =
  /** Another login takes the place of the one that is open. */
  | { to: 'account'; id: string | undefined }
  /** From now on the open account can be logged in to with this number or address. */
  | { to: 'contact'; contact: string; from: ContactOrigin };

/** Whether the change waits for an answer to the question whose account is open. */
export function needsQuestion(open: OpenAccount, change: AccountChange): boolean {
  if (change.to === 'account') return open.who !== 'visitor' && change.id !== open.id;
  const { contact, from } = change;
  if (isOneOf(contact, [open.phone, open.email, open.pendingEmail])) return false;
  // A guest signs up to keep what is here.
  if (from !== 'link' && open.who !== 'member') return false;
  return from !== 'account' || replacedBy(contact, open) !== undefined;
}

/** The number or address that no longer logs in once this one does. */
export function replacedBy(contact: string, { phone, email }: OpenAccount): string | undefined {
  return (contact.includes('@') ? email : phone) || undefined;
}

export function isOneOf(contact: string, own: (string | undefined)[]): boolean {
  return own.some((known) => known?.toLowerCase() === contact.toLowerCase());
}
