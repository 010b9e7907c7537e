import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import { InputSubtypes, NetworkMessageTypes } from '#/wire/src/chat';
import type { AnswerRecord } from '../messages/answer-record';

const log = createLogger('chat/src/chat-infra/chat-http/signup-answers');

/** The e-mail address that the welcome chat asks for also becomes the member's login. A popup tells of a refusal. */
export async function submitSignupEmail({ type, subType, data }: AnswerRecord): Promise<void> {
  if (type !== NetworkMessageTypes.ANSWER || subType !== InputSubtypes.EMAIL) return;
  const email = data instanceof Object && 'value' in data ? data.value : undefined;
  if (!email || typeof email !== 'string') return;
  try {
    await Container.getInstance(Ids.ChatExternals).onSubmitEmail('signup', '', email, true);
  } catch (error) {
    log.error('error in handleEmailSubmission', error);
    throw error;
  }
}

/** After the year of birth the server asks for an e-mail address, unless it is told that the member has one. */
export async function shouldSkipEmail({ type, subtype }: AnswerRecord): Promise<boolean> {
  if (type !== NetworkMessageTypes.ANSWER || subtype !== InputSubtypes.YEAR) return false;
  try {
    const user = shouldUseAccountsInsteadOfIdentity()
      ? await accountsService.getUserProfileAsIdentity()
      : await Container.getInstance(Ids.SignupEmailUtil).getUser();
    return Boolean(user.login_email || user.login_password || user.unverified_login_email);
  } catch {
    log.info('identity call failed');
    return false;
  }
}
