/*
 * Asks for a verification link and shows the outcome, in two steps that a caller joins through a
 * `SubmitResult`: `submitEmail` produces it, `alertEmailResult` turns it into a message.
 */
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import type { SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import type { IdentityUser } from '#/wire/src/users';
import { getIdentityData } from '../support/get-identity-data';

const log = createLogger('app/src/account/submit-email');

/** Has the link that verifies an address sent to it. An address that is verified already counts as sent. Never rejects. */
export async function submitEmail(
  address: string,
  readIdentity: () => Promise<IdentityUser | undefined> = getIdentityData,
): Promise<SubmitResult> {
  const result = await onSubmitEmail('signup', undefined, address);
  try {
    const identity = await readIdentity();
    // The identity record has the last word: a refused address that equals `login_email` exactly,
    // case included, becomes a success without a payload.
    if (!result.isSuccess && identity?.login_email === address) return { isSuccess: true, payload: undefined };
  } catch (error) {
    // A failed read is only logged, and the answer to the request stands.
    log.warn('failed on submitEmail in settings', error);
  }
  return result;
}

export function alertEmailResult(result: SubmitResult): void {
  const content = Container.getInstance(Ids.Content);
  const told = result.isSuccess
    ? {
        title: content.getString('menu.account.email_sent_title'),
        message: content.getString('menu.account.email_sent_body'),
      }
    : result.alert;
  // A failure without an alert shows nothing; an alert without a title gets an empty one.
  if (told) alerts.alert(told.title ?? '', told.message);
}
