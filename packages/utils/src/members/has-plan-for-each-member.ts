import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { isPartner } from '#/wire/src/editions';

/** Whether the care-plan tab shows the active member's plan. Its first version knows the account holder's alone. */
export function hasPlanForEachMember(): boolean {
  return readFlag('use-care-plan-v2', isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()));
}
