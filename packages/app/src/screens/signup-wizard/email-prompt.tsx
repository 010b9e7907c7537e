/*
 * Renders the prompt that takes an e-mail address, checks it on the device and only then submits
 * it. The button and the keyboard's submit key share one handler, which either records a problem
 * for the field to show or opens the confirmation. The typed text and the problem are local state,
 * while the mode and the origin come in as navigation parameters and are handed on unchanged to
 * the request and the next prompt.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { navigateToEmailConfirmation, navigateToPhonePrompt } from '../../services/login/prompt-navigators';
import { EmailField } from './email-field';
import { leaveWizard } from './leave-wizard';
import { PromptActions } from './prompt-actions';
import { PromptFrame } from './prompt-frame';
import { readModeText } from './read-mode-text';
import { trackPress } from './track-press';
import { useSubmission } from './use-submission';

export interface EmailPromptParams {
  mode: LoginMode;
  secondary?: LoginOrigin;
  /** Offers no phone in place of the address. */
  hidePhoneNav?: boolean;
  /** As that of the confirmation. */
  onDone?: () => void;
}

/**
 * What remains after the named parameters are taken out is the set of activity props, which goes
 * whole to `useSubmission`. A new parameter has to be named here, or it would end up among them.
 */
function EmailScreen({
  mode,
  secondary,
  hidePhoneNav = false,
  onDone,
  ...activity
}: EmailPromptParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const submit = useSubmission(activity);
  const isShown = useIsShown();
  const [text, setText] = useState('');
  // The text is wrapped in an object because the field turns to its error state when the object
  // exists, even if its text is undefined.
  const [problem, setProblem] = useState<{ text: string | undefined }>();

  const send = async () => {
    const pendingEmail = text.trim();
    if (!isValidEmail(pendingEmail)) {
      setProblem({ text: content.getString('common.invalidemail') });
      return;
    }
    // Comes after the check, so a press with an invalid address is not counted.
    trackPress(ButtonPressTargets.EMAIL_CONFIRMATION);
    const result = await submit(() => onSubmitEmail(mode, secondary, pendingEmail, true));
    // The prompt may have been left while the request ran. Without the second check a late answer
    // would open the confirmation over another screen.
    if (!result || !isShown()) return;
    if (result.isSuccess) navigateToEmailConfirmation({ mode, secondary, pendingEmail, onDone });
    // Also runs after a success, so that coming back from the confirmation shows no old complaint.
    // The message is used only if the title is null or undefined.
    setProblem(result.isSuccess || !result.alert ? undefined : { text: result.alert.title ?? result.alert.message });
  };

  return (
    <PromptFrame mode={mode} title={readModeText('title', mode)} onBackPress={leaveWizard}>
      <View style={styles.fields}>
        <Markdown color={Color.TextAdmin}>{readModeText('email', mode)}</Markdown>
        <EmailField
          value={text}
          onChangeText={setText}
          onSubmitEditing={send}
          status={problem && 'error'}
          statusText={problem?.text}
          testID="login.email.input"
        />
      </View>
      <PromptActions
        isLogin={false}
        primary={{ title: content.getString('common.next', 'Next'), onPress: send, testID: 'login.next.button' }}
        alternative={
          mode === 'signin' && !hidePhoneNav
            ? {
                title: readModeText('suggestPhone', mode),
                onPress: () => navigateToPhonePrompt({ mode, secondary }),
                testID: 'login.phone.Secondary',
              }
            : undefined
        }
      />
    </PromptFrame>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });

/** Asks for an e-mail address, and has a link sent to it. */
export const EmailPrompt = mapNavigationToProps(SignupLoginRoutes.EMAIL_PROMPT, [
  'mode',
  'secondary',
  'hidePhoneNav',
  'onDone',
])(withActivity(EmailScreen));
