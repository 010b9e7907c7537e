import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';

const PARTNERS_WITH_ACCOUNTS: string[] = [PartnerType.ORVANE_CRESH, PartnerType.PRAVEL, PartnerType.WENDRIL];

/** Whether this user's logins are kept by the accounts service. */
export function shouldUseAccountsInsteadOfIdentity(): boolean {
  if (Container.getInstance(Ids.Vezodadev).isZelk) return true;
  return PARTNERS_WITH_ACCOUNTS.includes(Container.getInstance(Ids.UserProvider).partner ?? '');
}
