/*
 * Tells the member that the identity check did not pass and offers support as the only button. In
 * the registration the polling screen leads here both for a failed verdict and for one that did
 * not come in time, so the text has to suit both.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { EmailSupportButton } from '../kit/support';

/** The identity check did not pass. Back waits for the verdict once more. */
export function PersonaFailure() {
  const content = Container.getInstance(Ids.Content);
  return (
    <AccountCompletionContainer
      title={content.getString('visit.intake.verification_failure.header', 'Contact Support to continue')}
      body={content.getString(
        'visit.intake.verification_failure.body',
        'We apologize for the inconvenience, but our process keeps medical information secure. Our Support team will investigate the situation immediately.',
      )}
      picture="photoId"
      footer={<EmailSupportButton title={content.getString('visit.intake.contact_support', 'Contact Support')} />}
    />
  );
}
