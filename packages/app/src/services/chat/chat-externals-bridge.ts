import type { ChatExternals, ErrorReport, ReportFields } from '#/services/src/contracts/chat-externals';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeError } from '#/utils/src/logging/describe-error';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import { onSubmitPhone } from '#/utils/src/signup/phone/on-submit-phone';
import { fetchNewestContent } from '../../loader/load-contentful';
import { finalizeOnboarding } from '../onboarding/finalize-onboarding';
import { loginStartingMessages } from './login-starting-messages';

const log = createLogger('app/src/services/chat/chat-externals-bridge');

/** What the chat, and whoever reports an error, needs of the app. */
export class ChatExternalsBridge implements ChatExternals {
  readonly fetchNewestContent = fetchNewestContent;
  readonly finalizeOnboarding = finalizeOnboarding;
  readonly onSubmitEmail = onSubmitEmail;
  readonly onSubmitPhone = onSubmitPhone;

  getLoginStartingMessages() {
    return loginStartingMessages;
  }

  notifyException({ error, errorMessage, context }: ErrorReport, extra?: ReportFields): void {
    log.error('Chat Externals, error', error ?? errorMessage, { context, ...extra });
  }

  notifyLog({ error, errorMessage, context }: ErrorReport, extra?: ReportFields): void {
    log.info('Chat Externals, error', { context, ...extra, ...describeError(error ?? errorMessage) });
  }
}
