import type { AccountCreatedService } from '#/services/src/contracts/login';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/signup/report-account-created');

/** The account has its new contact whether or not anybody hears of it. */
export function reportAccountCreated(getService: () => AccountCreatedService | undefined): void {
  try {
    getService()?.accountCreated();
  } catch (error) {
    log.warn('The new account was not reported', error);
  }
}
