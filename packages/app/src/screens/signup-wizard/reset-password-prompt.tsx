import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import { onResetPassword } from '#/utils/src/signup/email-password/on-reset-password';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { navigateToEmailConfirmation } from '../../services/login/prompt-navigators';
import { EmailField } from './email-field';
import { PromptFrame } from './prompt-frame';
import { trackPress } from './track-press';
import { useSubmission } from './use-submission';

export interface ResetPasswordPromptParams {
  mode: LoginMode;
  secondary?: LoginOrigin;
  /** What stood in the login form. */
  email?: string;
  onLeftIconPressOverride?: () => void;
}

interface Complaint {
  text?: string;
  actionText?: string;
  action?: () => void;
}

function ResetPasswordScreen({
  mode,
  secondary,
  email: given = '',
  onLeftIconPressOverride,
  ...activity
}: ResetPasswordPromptParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const submit = useSubmission(activity);
  const isShown = useIsShown();
  const leave = useReportedBack();
  const [email, setEmail] = useState(given);
  const [complaint, setComplaint] = useState<Complaint>();

  const send = async (isMagicLink: boolean) => {
    trackPress(isMagicLink ? ButtonPressTargets.HELP_LOGIN_MAGIC_LINK : ButtonPressTargets.HELP_LOGIN_RESET_PASSWORD);
    const pendingEmail = email.trim();
    if (!isValidEmail(pendingEmail)) {
      setComplaint({ ...complaint, text: content.getString('common.invalidemail') });
      return;
    }
    const request = isMagicLink ? sendMagicLink : sendReset;
    const result = await submit(() => request(mode, secondary, pendingEmail));
    if (!result || !isShown()) return;
    setComplaint(result.complaint);
    if (result.complaint) return;
    navigateToEmailConfirmation({
      mode,
      secondary,
      pendingEmail,
      analyticsContext: getAnalyticsContext(mode, isMagicLink),
    });
  };

  return (
    <PromptFrame
      mode={mode}
      title={content.getString('common.help_login')}
      onBackPress={onLeftIconPressOverride ?? leave}
    >
      <View testID="reset_password.email" style={styles.fields}>
        <Text color={Color.TextAdmin}>{content.getString('auth.reset_password.input_title')}</Text>
        <EmailField
          placeholder={content.getString('common.emailaddress')}
          value={email}
          onChangeText={setEmail}
          status={complaint && 'error'}
          statusText={complaint?.text}
          statusAction={complaint?.action}
          statusActionText={complaint?.actionText}
          testID="login_with_password.email"
        />
      </View>
      <View style={styles.ways}>
        <View style={styles.way}>
          <Markdown color={Color.TextAdmin} textAlign="center">
            {content.getLongString('auth.reset_password.suggest_reset')}
          </Markdown>
          <Button
            disabled={!email}
            onPress={() => send(false)}
            style={styles.button}
            testID="login.reset_password.next.button"
          >
            {content.getString('auth.reset_password.reset_button')}
          </Button>
        </View>
        <View style={styles.way}>
          <Markdown color={Color.TextAdmin} textAlign="center">
            {content.getLongString('auth.reset_password.suggest_signup')}
          </Markdown>
          <Button
            type={ButtonType.Secondary}
            typoOverride={Typography.SystemBold}
            disabled={!email}
            onPress={() => send(true)}
            style={styles.button}
            testID="login.email_password.Secondary"
          >
            {content.getString('auth.reset_password.magic_link')}
          </Button>
        </View>
      </View>
    </PromptFrame>
  );
}

type Request = (
  mode: LoginMode,
  secondary: LoginOrigin | undefined,
  address: string,
) => Promise<{ complaint?: Complaint }>;

const sendReset: Request = async (mode, secondary, address) => {
  const result = await onResetPassword(mode, secondary, address);
  if (result.isSuccess) return {};
  return { complaint: { text: result.statusErrorText, actionText: result.actionText, action: result.onPress } };
};

const sendMagicLink: Request = async (mode, secondary, address) => {
  const result = await onSubmitEmail(mode, secondary, address, false, true);
  if (result.isSuccess || !result.alert) return {};
  const { title, message = title, statusActionText: actionText, statusAction: action } = result.alert;
  return { complaint: { text: message, actionText, action } };
};

function getAnalyticsContext(mode: LoginMode, isMagicLink: boolean) {
  if (mode !== 'signin') return contextTypes.SIGNUP;
  return isMagicLink ? contextTypes.RESET : contextTypes.LOGIN;
}

const styles = StyleSheet.create({
  fields: { gap: 20 },
  ways: { flexGrow: 1, gap: 32, paddingBottom: 20 },
  way: { alignItems: 'center', gap: 12 },
  button: { minWidth: 155, minHeight: 44 },
});

/** For whoever can't log in with a password: a new one, or a link that logs in without. */
export const ResetPasswordPrompt = mapNavigationToProps(SignupLoginRoutes.RESET_PASSWORD, [
  'mode',
  'secondary',
  'email',
  'onLeftIconPressOverride',
])(withActivity(ResetPasswordScreen));
