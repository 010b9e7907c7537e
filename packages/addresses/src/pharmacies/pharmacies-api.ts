import { getStatus } from '#/http-client/src/get-status';
import { prescribeMe } from '#/prescribe-me-client/src/prescribe-me';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Pharmacy } from '#/wire/src/pharmacies';

const log = createLogger('addresses/src/pharmacies/pharmacies-api');

// A request that the service refuses is reported here and gives an empty result. One without an answer rejects.

export function getPharmaciesByZip(zip: string, state: string): Promise<Pharmacy[]> {
  return unlessRefused(
    async () => (await prescribeMe.getPharmaciesByZip(zip, state)).data.Items ?? [],
    [],
    'Error in GET Pharmacies by zip with status ',
    'GET pharmacies by zip service',
  );
}

/** Makes it the one that the member's prescriptions go to; false when it was not stored. */
export function putPatientPharmacy(pharmacyId: number): Promise<boolean> {
  return unlessRefused(
    async () => {
      await prescribeMe.putPatientPharmacy(userId(), pharmacyId);
      return true;
    },
    false,
    'Error in PUT Pharmacy patient with status ',
    'PUT patient pharmacy service',
  );
}

/** The member's default pharmacy. */
export function getPatientPharmacy(): Promise<Pharmacy | undefined> {
  return unlessRefused(
    async () => (await prescribeMe.getPatientPharmacy(userId())).data.Items?.find(({ IsDefault }) => IsDefault),
    undefined,
    'Error in GET Patient Pharmacy with status: ',
    'GET patient pharmacy service',
  );
}

/** The same for screens that go on without one: a service that can't be reached counts as none. */
export async function loadOwnPharmacy(): Promise<Pharmacy | undefined> {
  try {
    return await getPatientPharmacy();
  } catch (error) {
    log.error('The member’s pharmacy was not loaded', error);
    return undefined;
  }
}

const userId = () => Container.getInstance(Ids.UserProvider).userId ?? '';

async function unlessRefused<Result>(
  ask: () => Promise<Result>,
  refused: Result,
  message: string,
  context: string,
): Promise<Result> {
  try {
    return await ask();
  } catch (error) {
    const status = getStatus(error);
    if (status === undefined) throw error;
    Container.getInstance(Ids.ChatExternals).notifyException({
      errorClass: 'Prescribe-me client API',
      errorMessage: `${message}${status}`,
      context,
    });
    return refused;
  }
}
