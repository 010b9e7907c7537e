/*
 * Renders the prompt that takes a phone number, for a login, a sign-up or a change of number. Each
 * edit stores the number with its dial code and validity, and sending goes ahead only for a valid
 * one. A success opens the code prompt with the number and the caller's callback, while a refusal
 * becomes a status under the field, possibly with an action. The other way out leads to one of two
 * e-mail prompts, depending on both the mode here and the mode wanted there.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { withCancelBack } from '#/decorators/src/with-cancel-back';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { Container } from '#/services/src/container';
import type { LoginMode, PhonePromptParams } from '#/services/src/contracts/login';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { onSubmitPhone } from '#/utils/src/signup/phone/on-submit-phone';
import { Color } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import {
  navigateToCodePrompt,
  navigateToEmailPasswordPrompt,
  navigateToEmailPrompt,
} from '../../services/login/prompt-navigators';
import { PromptActions } from './prompt-actions';
import { PromptFrame } from './prompt-frame';
import { readModeText } from './read-mode-text';
import { trackPress } from './track-press';
import { useSubmission } from './use-submission';

/**
 * A complaint under the field, marked with the mode it arose in. Its presence alone puts the field
 * in the error state, even if the text is undefined.
 */
interface Status {
  mode: LoginMode;
  text: string | undefined;
  action?: () => void;
  actionText?: string;
}

/**
 * Several defaults are derived from `mode`, which therefore has to stand before them. With
 * 'signin' alone, e-mail is offered and the context is that of a login; with 'signup' alone, there
 * is neither. A caller can override each of them.
 */
function PhoneScreen({
  mode,
  secondary,
  onDone,
  onCancel,
  changeNumber = false,
  withEmailOption = mode === 'signin',
  emailMode = mode,
  loginFlow,
  context = mode === 'signin' ? contextTypes.LOGIN : undefined,
  ...activity
}: PhonePromptParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const submit = useSubmission(activity);
  const isShown = useIsShown();
  const leave = useReportedBack();
  // Starts as invalid, so pressing the button before anything is typed gives the complaint and no
  // request.
  const [phone, setPhone] = useState({ number: '', dialCode: '', isValid: false });
  const [latest, setStatus] = useState<Status>();
  // An alert may lead from the login to the sign-up on this same screen, where its complaint means nothing.
  const status = latest?.mode === mode ? latest : undefined;

  useEffect(() => Container.getInstance(Ids.Analytics).setContext(context), [context]);

  // The three values are stored in one step, so `send` can't pair a new number with the validity
  // or dial code of an older one.
  const change = (number: string, dialCode: string, isValid: boolean) => {
    setPhone({ number, dialCode, isValid });
    Container.getInstance(Ids.Appboy).setPhoneNumber(number);
  };

  const send = async () => {
    if (!phone.isValid) {
      setStatus({ mode, text: content.getString('common.invalidphone') });
      return;
    }
    // Takes away the last complaint before the request starts, so it doesn't stand there during
    // the wait.
    setStatus(undefined);
    trackPress(ButtonPressTargets.USERPHONE_NEXT);
    // These values belong to the render that made this handler. An edit during the wait doesn't
    // change the number that the code prompt gets.
    const { number: pendingPhone, dialCode } = phone;
    const result = await submit(() => onSubmitPhone(mode, secondary, pendingPhone, dialCode, true));
    // Nothing may follow if the submission gave no result or the prompt was left meanwhile; a late
    // success would otherwise open the code prompt on top of another screen.
    if (!result || !isShown()) return;
    if (result.isSuccess) {
      navigateToCodePrompt({ mode, pendingPhone, loginFlow, onDone, changeNumber, dialCode });
      return;
    }
    if (!result.alert) return;
    // The first text that is not null or undefined wins, from the most specific to the most
    // general. The action and its label go along, so the field can offer a way out after the alert
    // is closed.
    const { customErrorStatus, title, message, statusAction: action, statusActionText: actionText } = result.alert;
    setStatus({ mode, text: customErrorStatus ?? title ?? message, action, actionText });
  };

  // Only a sign-up that stays a sign-up goes to the plain e-mail prompt. With mode 'signup' and
  // `emailMode` 'signin', for example, the password prompt opens in mode 'signin'. The e-mail
  // prompt calls its callback without a value, so the wrapper passes undefined in place of the
  // phone's result.
  const offerEmail = () => {
    trackPress(ButtonPressTargets.LOGIN_WITH_EMAIL);
    // A password only logs in.
    if (mode === 'signup' && emailMode === 'signup')
      navigateToEmailPrompt({ mode: emailMode, secondary, onDone: () => onDone?.(undefined) });
    else navigateToEmailPasswordPrompt({ mode: emailMode, secondary });
  };

  return (
    <PromptFrame
      mode={mode}
      title={changeNumber ? content.getString('menu.account.change_number') : readModeText('title', mode)}
      onBackPress={() => {
        // The caller is told before the screen goes. A request still under way is not stopped, but
        // `send` drops its answer.
        onCancel?.();
        leave();
      }}
    >
      <View style={styles.fields}>
        <Markdown color={Color.TextAdmin}>{readModeText('phone', mode)}</Markdown>
        <FormField
          status={status && 'error'}
          statusText={status?.text}
          statusAction={status?.action}
          statusActionText={status?.actionText}
        >
          {({ color, width }) => (
            <PhoneInputWrapper
              enableFormatting
              flagStyle={styles.flag}
              TextComponent={DecoratedTextInput}
              textProps={{
                autoFocus: true,
                onSubmitEditing: send,
                accessibilityLabel: content.getString('profile.personal.info.phone.number', 'Phone number'),
                decorColor: color,
                decorWidth: width,
              }}
              onValueChange={change}
              testID="phone_input"
            />
          )}
        </FormField>
        <Text typo={Typography.SystemLabel} color={Color.GeneralPlaceholder} align="center">
          {content.getString('auth.signup.sms_cost_disclaimer')}
        </Text>
      </View>
      <PromptActions
        isLogin={mode === 'signin'}
        primary={{
          title:
            mode === 'signin'
              ? content.getString('common.continue', 'Continue')
              : content.getString('auth.phone.confirm'),
          onPress: send,
          testID: 'phone_prompt_next_button',
        }}
        alternative={
          withEmailOption
            ? { title: readModeText('suggestEmail', mode), onPress: offerEmail, testID: 'login.with.email' }
            : undefined
        }
      />
    </PromptFrame>
  );
}

/**
 * The flag's radius is half of its side of 25, which makes it a circle.
 */
const styles = StyleSheet.create({
  fields: { gap: 20 },
  flag: { width: 25, height: 25, borderRadius: 12.5 },
});

/** Asks for a phone number, and has a code sent to it. */
export const PhonePrompt = mapNavigationToProps(SignupLoginRoutes.PHONE_PROMPT, [
  'mode',
  'secondary',
  'onDone',
  'onCancel',
  'changeNumber',
  'withEmailOption',
  'emailMode',
  'loginFlow',
  'context',
])(withCancelBack(false)(withActivity(PhoneScreen)));
