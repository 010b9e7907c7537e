import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import type { LoginMode, SubmitPhone, SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Text } from '../text/text';
import { Typography } from '../typography';

interface RetryButtonsProps {
  /** Seconds until another code may be asked for; the caller counts them down. */
  timeout: number;
  phone: string;
  dialCode?: string;
  mode: LoginMode;
  /** Sends the code; reports a failure in its result. */
  onSubmitPhoneCallback: SubmitPhone;
  handleResponse: (result: SubmitResult) => void;
  showActivity: () => void;
  hideActivity: () => void;
}

/** For whoever waits for a code on their phone: another text message, or a call. */
export function RetryButtons({
  timeout,
  phone,
  dialCode,
  mode,
  onSubmitPhoneCallback,
  handleResponse,
  showActivity,
  hideActivity,
}: RetryButtonsProps) {
  const isSending = useRef(false);
  const content = Container.getInstance(Ids.Content);
  const track = (target: string) => void Container.getInstance(Ids.Analytics).trackButtonPress(target);

  if (timeout > 0) {
    return (
      <Text typo={Typography.SystemMedium} color={Color.GeneralPlaceholder} align="center" style={styles.notice}>
        {content.getString('phone.confirmation.send_another_code.disable', undefined, { timeout })}
      </Text>
    );
  }

  const send = async (...byCall: [] | [showPopup: false, byVoiceCall: true]) => {
    // The busy overlay comes up too late to stop a double tap, which would send two codes.
    if (isSending.current) return;
    isSending.current = true;
    showActivity();
    const result = await onSubmitPhoneCallback(mode, '', phone, dialCode, ...byCall).finally(() => {
      isSending.current = false;
      hideActivity();
    });
    handleResponse(result);
  };

  const resend = () => {
    track(ButtonPressTargets.USERPHONECODE_REQUEST);
    return send();
  };

  const offerCall = () => {
    track(ButtonPressTargets.PROBLEM_RECEIVING_CODE);
    NavService.navigate(Routes.PopupModal, {
      title: content.getString('phone.confirmation.phone_call_ptompt.title'),
      body: content.getLongString('phone.confirmation.phone_call_ptompt.body', undefined, {
        phone: formatPhone(phone, layoutDirection.isRTL()),
      }),
      primaryButtonTitle: content.getString('phone.confirmation.phone_call_ptompt.button'),
      onPressPrimary: (close: () => void) => {
        track(ButtonPressTargets.PHONECALL_REQUEST);
        close();
        void send(false, true);
      },
      onCancel: () => {},
      showClose: true,
      isStickyCTA: false,
      bodyTextAlignment: 'center',
      analyticsScreenName: ScreenViewTargets.PHONE_CALL_POPUP,
    });
  };

  return (
    <View style={styles.column}>
      <Button
        type={ButtonType.Primary}
        disabled={timeout !== 0}
        testID="phone.confirmation.send_another_code"
        onPress={resend}
        style={[styles.button, { marginBottom: 20 }]}
      >
        {content.getString('phone.confirmation.send_another_code')}
      </Button>
      <Button
        type={ButtonType.Secondary}
        testID="phone.confirmation.problem_receiving"
        onPress={offerCall}
        style={[styles.button, { marginBottom: 30 }]}
      >
        {content.getString('phone.confirmation.problem_receiving')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 40 },
  column: { alignItems: 'center' },
  button: { minWidth: 155, minHeight: 44 },
});
