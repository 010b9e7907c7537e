import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { putPatientPharmacy } from './pharmacies-api';

const log = createLogger('addresses/src/pharmacies/store-pharmacy');

/**
 * Makes the pharmacy the one that prescriptions go to, and then does what else belongs to the choice. False when any of
 * it failed: the member is told so, and must not be led on as if prescriptions went there.
 */
export async function storePharmacy({ PharmacyId }: Pharmacy, storeMore?: () => Promise<unknown>): Promise<boolean> {
  try {
    if (await putPatientPharmacy(PharmacyId)) {
      await storeMore?.();
      return true;
    }
  } catch (error) {
    log.error('The pharmacy was not stored', error);
  }
  const content = Container.getInstance(Ids.Content);
  void raiseAlert({
    title: content.getString('pharmacy.not_saved.title', ''),
    message: content.getString('pharmacy.not_saved.body'),
  });
  return false;
}
