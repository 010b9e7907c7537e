import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { isPartner } from '#/wire/src/editions';

/** Whether the tabs let somebody choose whom the app acts for. Elsewhere that is the account holder. */
export function canSwitchProfiles(): boolean {
  return readFlag('enable-peds-picker', isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()));
}
