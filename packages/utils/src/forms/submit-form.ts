import { api } from '#/drelmpy-http-api-client/src/api';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isCancelled } from '../async/cancelled-error';
import { convertFormToZelk4C } from './convert-form-to-zelk4c';
import type { PatientForm } from './patient-form';

type SafePromise = <Result>(promise: Promise<Result>) => Promise<Result>;

/**
 * Writes a patient's details, with another try for as long as the member wants one. The promise rejects, without an
 * error, when the member gives up; it never settles when `safePromise` tells that the screen has gone.
 */
export async function submitForm(
  userId: string,
  form: PatientForm,
  safePromise: SafePromise = (promise) => promise,
  memberId?: string,
): Promise<void> {
  const changes = convertFormToZelk4C(memberId || userId, form);
  const send = () => api.putPatientsAuthorized(changes, memberId);
  return new Promise((resolve, reject) => {
    const settleWith = (request: Promise<void>) => {
      request.then(resolve, (error) => {
        if (!isCancelled(error))
          offerRetry(
            () => settleWith(send()),
            () => reject(),
          );
      });
    };
    settleWith(safePromise(send()));
  });
}

function offerRetry(retry: () => void, cancel: () => void): void {
  const content = Container.getInstance(Ids.Content);
  alerts.alert(
    content.getString('plexa.account_wizard.account_result_error.title', 'We could not update your account'),
    content.getString('plexa.account_wizard.account_result_error.body'),
    [
      { text: content.getString('common.tryagain', 'Try again'), onPress: retry },
      { text: content.getString('common.cancel', 'Cancel'), style: 'cancel', onPress: cancel },
    ],
    { cancelable: false },
  );
}
