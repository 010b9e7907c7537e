/*
 * Shows the member which address a verification link went to, lets them correct it or ask for
 * another link, and leaves the stage once the address is verified. While the screen is focused,
 * watchEmail reports back: a verified account completes the stage and moves the flow on, an
 * unverified one updates the address shown. Sending is separate and starts with the button; it
 * does not complete the stage itself. The address in the text and the one in the field are
 * separate states, brought together when a link is sent.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import { Color } from '#/zelkui/src/color';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import { watchEmail } from './watch-email';

const RESENT_FOR = 15_000;

/** Waits until the member has followed the link in their inbox, and then goes on by itself. */
function EmailScreen({ unverifiedEmail }: { unverifiedEmail?: string }) {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  const isFocused = useIsFocused();
  // With || an empty route parameter also falls back to the provider's address. The result only
  // seeds the two states below; later changes to it are not picked up.
  const known = unverifiedEmail || Container.getInstance(Ids.UserProvider).verifiedEmail;
  const [address, setAddress] = useState(known);
  // A member who logs in by phone may have none yet, and what nobody has confirmed may be mistyped.
  const [email, setEmail] = useState(known ?? '');
  const [isResent, setResent] = useState(false);
  const [problem, setProblem] = useState<string>();
  const [isBusy, submit] = useSubmission();

  const goOn = useEvent(async () => {
    await flow.completeStage('verify-email');
    await flow.nextStage();
  });
  // Losing focus or unmounting runs the function that watchEmail returns, so no checks continue
  // behind another screen. A check that reports no address leaves the last one shown.
  useEffect(() => {
    if (isFocused) return watchEmail({ onVerified: () => goOn(), onUnverified: (found) => found && setAddress(found) });
  }, [isFocused]);

  // Typing sets isResent back to false, and the cleanup then cancels the rest of the wait. Without
  // it, after an edit at 5 seconds and a new send, the old timer would end the new notice early.
  useEffect(() => {
    if (!isResent) return;
    const timer = setTimeout(() => setResent(false), RESENT_FOR);
    return () => clearTimeout(timer);
  }, [isResent]);

  // An address that fails validation stops here, before any request. A refused one leaves address
  // alone, so the text does not claim a link was sent there.
  const send = async () => {
    const receiver = email.trim();
    const isWrong = !isValidEmail(receiver);
    setProblem(isWrong ? content.getString('common.invalidemail') : undefined);
    if (isWrong) return;
    const result = await onSubmitEmail('signup', '', receiver);
    if (!result.isSuccess) {
      const refusal = result.alert;
      // A refusal without an alert clears the problem, so no message appears; an alert with an
      // empty message gets the general text.
      return setProblem(refusal && (refusal.message || content.getString('email_verification.not_sent')));
    }
    setAddress(receiver);
    setResent(true);
    // Not every phone has an inbox to open, and the member finds theirs without it.
    await links.openMailApp().catch(() => undefined);
  };

  const change = (typed: string) => {
    setEmail(typed);
    setProblem(undefined);
    setResent(false);
  };
  const sendLabel =
    address && email.trim() === address
      ? content.getString('email_verification.resend')
      : content.getString('email_verification.send');
  const sentTo = content.getString(
    'visit.intake.email_verification.verify_email.bodyOne',
    'Our records indicate your email address isn’t verified. We sent a link to',
  );
  return (
    <AccountCompletionContainer
      title={content.getString('visit.intake.email_verification.header', 'Verify your email')}
      picture="emailSent"
      isBusy={isBusy}
      footer={
        <>
          {problem && <AlertText align="center">{problem}</AlertText>}
          <ZelkButton
            title={isResent ? content.getString('email_verification.sent') : sendLabel}
            disabled={isResent || isBusy}
            onPress={() => submit(send)}
          />
        </>
      }
    >
      <Text typo={Typography.BodyMobile} align="center">
        {address
          ? `${sentTo} ${address}. ${content.getString('visit.intake.email_verification.verify_email.bodyTwo', 'Please continue from there')}`
          : content.getString('visit.intake.email_verification.ask')}
      </Text>
      <View style={styles.field}>
        <FormField
          label={content.getString('plexa.account_name.email')}
          placeholder={content.getString('plexa.account_name.email.placeholder')}
          autoCapitalize="none"
          autoComplete="email"
          keyboardType="email-address"
          shouldOutlineInput
          decorColor={Color.Gray40}
          value={email}
          onChangeText={change}
        />
      </View>
    </AccountCompletionContainer>
  );
}

export const EmailVerificationCheck = mapNavigationToProps(ROUTES.EMAIL_VERIFICATION, ['unverifiedEmail'])(EmailScreen);

const styles = StyleSheet.create({ field: { alignSelf: 'stretch' } });
