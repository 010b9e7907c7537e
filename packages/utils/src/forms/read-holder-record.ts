import { api } from '#/drelmpy-http-api-client/src/api';
import { isTurnedDown } from '#/http-client/src/get-status';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PatientRecord } from '#/wire/src/users';

const log = createLogger('utils/src/forms/read-holder-record');

/**
 * The account holder's patient record. Whoever has none yet could ask for it again for ever, so theirs is an empty one: the
 * forms ask for what it lacks, and begin one.
 */
export function readHolderRecord(): Promise<PatientRecord> {
  return api.getPatientsAuthorized().catch((error) => {
    if (!isTurnedDown(error)) throw error;
    log.error('The patient record was refused', error);
    return { user_id: '' };
  });
}
