import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PreshareAccountRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { SecondaryTypes } from '#/utils/src/signup/enumerations';
import { onSubmitPhone } from '#/utils/src/signup/phone/on-submit-phone';
import { Color } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { FormScreen } from '../kit/form-screen';
import { problemText } from '../kit/problem-text';
import { trackPress } from '../kit/track-press';
import { useStepAction } from '../kit/use-step-action';
import type { StepProps, WizardStep } from '../router';
import { CodeStep } from './code';

interface PhoneStepProps extends StepProps {
  codeRoute: string;
  /** The login's own number needs no code. */
  trustsLogin?: boolean;
  /** Otherwise the service alone judges whether there is such a number. */
  refusesInvalid?: boolean;
  onCodeSent?: () => void;
}

export function PhoneStep({ router, codeRoute, trustsLogin, refusesInvalid, onCodeSent }: PhoneStepProps) {
  const { store } = router;
  const content = Container.getInstance(Ids.Content);
  const [phone, setPhone] = useState({ number: store.phone, dialCode: dialCodeOf(store.phone), isValid: true });
  const [problem, setProblem] = useState<string>();
  const [isLast] = useState(router.isLastScreen());
  const [isBusy, submit] = useStepAction();

  const change = (number: string, dialCode: string, isValid: boolean) => {
    setPhone({ number, dialCode, isValid });
    setProblem(undefined);
    Container.getInstance(Ids.Appboy).setPhoneNumber(number);
  };

  const goOn = async () => {
    trackPress(ButtonPressTargets.USERPHONE_NEXT);
    const { number, dialCode, isValid } = phone;
    if (!number || (refusesInvalid && !isValid)) {
      setProblem(content.getString('plexa.account_name.phone.validation.invalidPhone'));
      return;
    }
    if (number === store.confirmedPhone || (trustsLogin && number === store.loginPhone)) {
      store.phone = number;
      return router.navigateToNextScreen();
    }
    const isStill = router.watchScreen();
    const result = await onSubmitPhone('signup', SecondaryTypes.None, number, dialCode, true);
    if (!isStill()) return;
    if (!result.isSuccess) {
      setProblem(problemText(result.alert));
      return;
    }
    onCodeSent?.();
    Object.assign(store, { phone: number, dialCode });
    router.navigate(codeRoute);
  };

  return (
    <FormScreen
      first={router.isFirstScreen()}
      onCancel={router.navigateToPreviousScreen}
      isBusy={isBusy}
      instructionsText={content.getString('plexa.account_phone.instructions')}
      actions={
        <>
          <Text typo={Typography.SystemLabel} color={Color.TextSecondary} align="center">
            {content.getString('auth.signup.sms_cost_disclaimer')}
          </Text>
          <ZelkButton
            title={isLast ? content.getString('common.submit') : content.getString('common.next')}
            testID="next_button_account_phone"
            onPress={() => submit(goOn)}
          />
        </>
      }
    >
      <FormField status={problem ? 'error' : undefined} statusText={problem}>
        {({ color, width }) => (
          <PhoneInputWrapper
            enableFormatting
            initValue={phone.number}
            flagStyle={styles.flag}
            TextComponent={DecoratedTextInput}
            textProps={{
              accessibilityLabel: content.getString('profile.phone'),
              decorColor: color,
              decorWidth: width,
            }}
            onValueChange={change}
            testID="phone_input_plexa"
          />
        )}
      </FormField>
    </FormScreen>
  );
}

function dialCodeOf(number: string): string {
  const code = parsePhoneNumberFromString(number)?.countryCallingCode;
  return code ? `+${code}` : '';
}

const styles = StyleSheet.create({ flag: { width: 25, height: 25, borderRadius: 12.5 } });

export const phone: WizardStep = {
  route: ROUTES.PHONE,
  screen: (props) => <PhoneStep codeRoute={ROUTES.CODE} {...props} />,
  sideScreens: { [ROUTES.CODE]: CodeStep },
};
