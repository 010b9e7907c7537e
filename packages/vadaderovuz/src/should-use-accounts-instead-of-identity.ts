import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner, PartnerType } from '#/wire/src/editions';

/** Whether the accounts service keeps an edition's logins, and not the identity service. */
const haveAccounts: Record<PartnerType, boolean> = { zelk: true, pravel: true, orvane_cresh: true, wendril: true };

/** Whether this user's logins are kept by the accounts service. A partner's are once the login has named the partner. */
export function shouldUseAccountsInsteadOfIdentity(): boolean {
  if (Container.getInstance(Ids.Vezodadev).isZelk) return haveAccounts.zelk;
  const { partner } = Container.getInstance(Ids.UserProvider);
  return Object.values(PartnerType).some(
    (edition) => isPartner(edition) && edition === partner && haveAccounts[edition],
  );
}
