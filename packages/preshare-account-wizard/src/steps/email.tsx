import { NavigationContext } from '@react-navigation/core';
import { useContext, useEffect, useState } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PreshareAccountRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Emitter, ON_VERIFY_EMAIl } from '#/utils/src/events/events';
import { isValidEmail } from '#/utils/src/forms/is-valid-email';
import { onSubmitEmail } from '#/utils/src/signup/email/on-submit-email';
import { SecondaryTypes } from '#/utils/src/signup/enumerations';
import { raisePopup } from '#/utils/src/signup/raise-popup';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { FormScreen } from '../kit/form-screen';
import { trackPress } from '../kit/track-press';
import { useStepAction } from '../kit/use-step-action';
import type { StepProps, WizardStep } from '../router';

interface EmailStepProps extends StepProps {
  /** Whether a new address becomes the login's, which the member confirms by a link. */
  sendsLink?: boolean;
}

export function EmailStep({ router, sendsLink = true }: EmailStepProps) {
  const { store } = router;
  const content = Container.getInstance(Ids.Content);
  const navigation = useContext(NavigationContext);
  // An address that is to become the login's begins as the one that the login has.
  const [email, setEmail] = useState((sendsLink && store.loginEmail) || store.email || store.loginEmail);
  const [isWrong, setWrong] = useState(false);
  const [isBusy, submit] = useStepAction();
  const address = email.trim();
  const isKnown = address !== '' && address === store.loginEmail;

  const change = (text: string) => {
    setEmail(text);
    if (isWrong) setWrong(!isValidEmail(text.trim()));
  };

  const goOn = async () => {
    const isInvalid = !isKnown && !isValidEmail(address);
    setWrong(isInvalid);
    if (isInvalid) return;
    trackPress(ButtonPressTargets.USEREMAIL_NEXT);
    if (!isKnown && sendsLink) {
      const isStill = router.watchScreen();
      const result = await onSubmitEmail('signup', SecondaryTypes.None, address);
      if (!isStill()) return;
      if (!result.isSuccess) {
        if (result.error !== 'already_verified') return result.alert && raisePopup(result.alert);
        // The accounts service could not say so before.
        store.hasConfirmedEmail = true;
      }
      store.loginEmail = address;
    }
    store.email = address;
    await router.navigateToNextScreen();
  };

  // The member has followed the link in the e-mail. Later steps have no use for that.
  const onVerified = useEvent(() => {
    if (isKnown && navigation?.isFocused()) void submit(goOn);
  });
  useEffect(() => {
    const listener = () => onVerified();
    Emitter.addListener(ON_VERIFY_EMAIl, listener);
    return () => Emitter.removeListener(ON_VERIFY_EMAIl, listener);
  }, []);

  return (
    <FormScreen
      first={router.isFirstScreen()}
      onCancel={router.navigateToPreviousScreen}
      isBusy={isBusy}
      instructionsText={content.getString('plexa.account_email.instructions')}
      actions={
        <ZelkButton
          title={content.getString('common.next')}
          testID="next_button_account_email"
          onPress={() => submit(goOn)}
        />
      }
    >
      <FormField
        label={content.getString('plexa.account_name.email')}
        placeholder={content.getString('plexa.account_name.email.placeholder')}
        autoFocus
        autoCapitalize="none"
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="done"
        testID="email_text_input"
        value={email}
        onChangeText={change}
        onBlur={() => trackPress(ButtonPressTargets.USEREMAIL_EDIT)}
        status={isWrong ? 'error' : undefined}
        statusText={isWrong ? content.getString('plexa.account_name.email.validation.wrongEmail') : undefined}
      />
    </FormScreen>
  );
}

export const email: WizardStep = { route: ROUTES.EMAIL, screen: EmailStep };
