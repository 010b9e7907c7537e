import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { onSubmitEmailPassword } from '#/utils/src/signup/email-password/on-submit-email-password';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { navigateToPhonePrompt, navigateToResetPasswordPrompt } from '../../services/login/prompt-navigators';
import { EmailField } from './email-field';
import { getWizardKey, leaveWizard } from './leave-wizard';
import { PromptActions } from './prompt-actions';
import { PromptFrame } from './prompt-frame';
import { readModeText } from './read-mode-text';
import { trackPress } from './track-press';
import { useSubmission } from './use-submission';

export interface EmailPasswordPromptParams {
  mode: LoginMode;
  secondary?: LoginOrigin;
}

interface Complaint {
  /** Under the address. */
  email?: string;
  /** Under the password. */
  login?: string;
  /** A way on, beside either. */
  action?: { text: string | undefined; onPress: () => void };
}

function EmailPasswordScreen({ mode, secondary, ...activity }: EmailPasswordPromptParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const submit = useSubmission(activity);
  const passwordField = useRef<TextInput>(null);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [isPasswordHidden, setPasswordHidden] = useState(true);
  const [complaint, setComplaint] = useState<Complaint>({});
  // What was sent or refused as it stands can't be sent again before something is typed.
  const [isSettled, setSettled] = useState(false);
  const canContinue = email !== '' && password !== '' && !isSettled;

  const logIn = async () => {
    setSettled(true);
    trackPress(ButtonPressTargets.EMAIL_LOGIN_SUBMIT);
    const address = email.trim();
    if (!isValidEmail(address)) {
      setComplaint({ ...complaint, email: content.getString('common.invalidemail') });
      return;
    }
    const wizard = getWizardKey();
    const result = await submit(async () => {
      const answer = await onSubmitEmailPassword(mode, secondary, address, password);
      // The overlay stays until the app has taken the member in, or whoever is logged in here has chosen to stay.
      if (answer.isSuccess && mode === 'signin') {
        await waitOnce(EVENT_LOGIN_DID_FINISH);
        leaveOwnRoute(wizard);
      }
      return answer;
    });
    if (!result) return;
    setSettled(false);
    if (result.isSuccess) {
      setComplaint({ ...complaint, login: undefined });
      return;
    }
    const { statusErrorText, loginErrorMsg, actionText, onPress } = result;
    setComplaint({
      email: statusErrorText,
      login: loginErrorMsg,
      action: onPress && { text: actionText, onPress },
    });
  };

  return (
    <PromptFrame mode={mode} title={content.getString('common.login')} closes onBackPress={leaveWizard}>
      <View style={styles.fields}>
        <EmailField
          placeholder={content.getString('common.emailaddress')}
          value={email}
          onChangeText={(text) => {
            setEmail(text);
            setSettled(false);
            setComplaint({});
          }}
          onBlur={() => {
            if (email && !isValidEmail(email.trim())) {
              setComplaint({ ...complaint, email: content.getString('common.invalidemail') });
            }
          }}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
          status={complaint.email && 'error'}
          statusText={complaint.email}
          statusAction={complaint.action?.onPress}
          statusActionText={complaint.action?.text}
          testID="login_with_password.email"
        />
        <FormField
          ref={passwordField}
          label={content.getString('common.password')}
          placeholder={content.getString('common.password')}
          hideIcon
          value={password}
          onChangeText={(text) => {
            setPassword(text);
            setSettled(false);
            setComplaint({ ...complaint, login: undefined });
          }}
          onSubmitEditing={() => canContinue && logIn()}
          secureTextEntry={isPasswordHidden}
          autoCapitalize="none"
          autoComplete="current-password"
          textContentType="password"
          lineActionText={
            isPasswordHidden ? content.getString('common.password.show') : content.getString('common.password.hide')
          }
          lineAction={() => setPasswordHidden(!isPasswordHidden)}
          testID="login_with_password.passsword"
        />
        {complaint.login && (
          <View style={styles.complaint}>
            <Text typo={Typography.SystemLabel} color={Color.GeneralAlert} accessibilityRole="alert">
              {complaint.login}
            </Text>
            {complaint.action && (
              <Text
                typo={Typography.SystemLabel}
                color={Color.TextLink}
                accessibilityRole="button"
                onPress={complaint.action.onPress}
              >
                {complaint.action.text}
              </Text>
            )}
          </View>
        )}
        <Button
          type={ButtonType.Inline}
          colorOverride={Color.BrandPrimary}
          onPress={() => {
            trackPress(ButtonPressTargets.LOGIN_HELP_SIGN_IN);
            navigateToResetPasswordPrompt({ mode, secondary, email });
          }}
          style={styles.help}
          testID="signin.emailPasswordPrompt.unifiedResetPasswordLoginNavigation.button"
        >
          {content.getString('auth.signin.password.need_help')}
        </Button>
      </View>
      <PromptActions
        isLogin={mode === 'signin'}
        primary={{
          title: content.getString('common.continue', 'Continue'),
          onPress: logIn,
          disabled: !canContinue,
          testID: 'login.email_password.next.button',
        }}
        alternative={{
          title:
            mode === 'signin'
              ? content.getString('common.login_with_phone')
              : readModeText('passwordSuggestPhone', mode),
          onPress: () => {
            trackPress(ButtonPressTargets.LOGIN_WITH_PHONE);
            navigateToPhonePrompt({ mode, secondary });
          },
          testID: 'login.email_password.Secondary',
        }}
      />
    </PromptFrame>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 10 },
  complaint: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  help: { alignSelf: 'flex-end', minHeight: 44 },
});

/** Logs in with an e-mail address and a password. */
export const EmailPasswordPrompt = mapNavigationToProps(SignupLoginRoutes.EMAIL_PASSWORD, ['mode', 'secondary'])(
  withActivity(EmailPasswordScreen),
);
