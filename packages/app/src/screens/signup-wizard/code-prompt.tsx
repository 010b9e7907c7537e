import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { type CodeProblem, getCodeProblem } from '#/utils/src/signup/phone/get-code-problem';
import { onSubmitCode } from '#/utils/src/signup/phone/on-submit-code';
import { onSubmitPhone } from '#/utils/src/signup/phone/on-submit-phone';
import { useCodeFromMessage } from '#/utils/src/signup/use-code-from-message';
import { useCountdown } from '#/utils/src/signup/use-countdown';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { PinCodeInput } from '#/zelkui/src/pin-code-input/pin-code-input';
import { RetryButtons } from '#/zelkui/src/retry-buttons/retry-buttons';
import { getWizardKey, leaveWizard } from './leave-wizard';
import { PromptFrame } from './prompt-frame';
import { readModeText } from './read-mode-text';
import { trackPress } from './track-press';
import { useSubmission } from './use-submission';

export interface CodePromptParams {
  mode: LoginMode;
  pendingPhone: string;
  dialCode?: string;
  onDone?: (payload: unknown) => void;
  changeNumber?: boolean;
  loginFlow?: boolean;
}

const DIGITS = 6;
/** Before another code may be asked for. */
const PAUSE = 30;

function CodeScreen({
  mode,
  pendingPhone,
  dialCode,
  onDone,
  changeNumber = false,
  loginFlow = false,
  ...activity
}: CodePromptParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const submit = useSubmission(activity);
  const countdown = useCountdown(PAUSE);
  const [problem, setProblem] = useState<CodeProblem>();
  const [codesSent, setCodesSent] = useState(1);
  const invalidCode = content.getString('phone.confirmation.invalidCode');

  const confirm = async (code: string | undefined) => {
    trackPress(ButtonPressTargets.PHONECODE_SUBMIT);
    setProblem(code ? undefined : { text: invalidCode, canRepeat: false });
    if (!code) return;
    const wizard = getWizardKey();
    const result = await submit(() => onSubmitCode(mode, code, pendingPhone));
    if (!result) return;
    if (!result.isSuccess) {
      if (result.alert) setProblem({ ...getCodeProblem(result, invalidCode), code });
      // The code was right, and whoever is logged in here has chosen to stay.
      else leaveOwnRoute(wizard);
      return;
    }
    // A login ends in the app, which replaces the wizard. Otherwise the caller goes on from the screen below.
    if (mode !== 'signin') {
      // A person who has left the wizard meanwhile has told the caller so.
      if (getWizardKey() !== wizard) return;
      leaveWizard();
    }
    if (!loginFlow) onDone?.(result.payload);
  };
  useCodeFromMessage(confirm);

  return (
    <PromptFrame
      mode={mode}
      title={changeNumber ? content.getString('menu.account.change_number') : readModeText('title', mode)}
      testID="code_prompt_screen"
    >
      <View style={styles.fields}>
        <View style={styles.title}>
          <Markdown color={Color.TextAdmin} textAlign="center">
            {content.getString('login.code.prompt.title', undefined, {
              phone: formatPhone(pendingPhone, layoutDirection.isRTL()),
            })}
          </Markdown>
        </View>
        <PinCodeInput
          // A new code makes the digits of the former one worthless.
          key={codesSent}
          numOfDigits={DIGITS}
          autoFocus
          accessibilityLabel={content.getString('phone.confirmation.code')}
          activeColor={Color.GeneralAction}
          inactiveColor={Color.TextAdmin}
          invalidCode={problem?.canRepeat === false}
          invalidCodeDisplayText={problem?.text}
          failureText={problem?.text}
          onChangeText={(text) => {
            if (text && text.length !== DIGITS) setProblem(undefined);
          }}
          onFulfill={(code) => {
            Keyboard.dismiss();
            void confirm(code);
          }}
          toRenderFakeInput={Container.getInstance(Ids.Vezodadev).featureIsBot}
          testID="code_input"
        />
        {problem?.canRepeat && problem.code && (
          <Button type={ButtonType.Secondary} style={styles.repeat} onPress={() => confirm(problem.code)}>
            {content.getString('common.tryagain', 'Try again')}
          </Button>
        )}
      </View>
      <RetryButtons
        timeout={countdown.left}
        mode={mode}
        phone={pendingPhone}
        dialCode={dialCode}
        onSubmitPhoneCallback={onSubmitPhone}
        handleResponse={(result) => {
          if (result.isSuccess) {
            setProblem(undefined);
            setCodesSent(codesSent + 1);
            countdown.restart();
          } else if (result.alert) {
            // The code that is there may still be sent again, or is still wrong.
            setProblem((former) => ({ canRepeat: true, ...former, text: getCodeProblem(result, invalidCode).text }));
          }
        }}
        {...activity}
      />
    </PromptFrame>
  );
}

const styles = StyleSheet.create({
  fields: { alignItems: 'center' },
  title: { maxWidth: 300 },
  repeat: { marginTop: 12, minHeight: 44 },
});

/** Asks for the code that was sent to a phone, typed or read from the message. */
export const CodePrompt = mapNavigationToProps(SignupLoginRoutes.CODE_PROMPT, [
  'mode',
  'pendingPhone',
  'dialCode',
  'onDone',
  'changeNumber',
  'loginFlow',
])(withActivity(CodeScreen));
