import type { LoginMode, LoginOrigin, LoginSteps } from '#/services/src/contracts/login';
import { SecondaryTypes } from './enumerations';

/** Asks before a number or an address opens the account that is on the phone. Who signs up there may be somebody else. */
export async function mayBecomeLogin(
  account: Pick<LoginSteps, 'mayAddContact'>,
  contact: string,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
): Promise<boolean> {
  if (mode !== 'signup' && mode !== 'update') return true;
  return account.mayAddContact(contact, secondary === SecondaryTypes.Guest ? 'sign-up' : 'account');
}
