import { askToAccept } from '#/common-components/src/tos/ask-to-accept';
import type { TosPopupProps } from '#/common-components/src/tos/tos-popup';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { getPhonePromptParams } from '../chat/get-phone-prompt-params';
import { readTerms } from '../onboarding/read-terms';

/** What a chat hands to the dialog that an option of a question opens. */
export interface DialogParameters {
  onDone?: (answer?: unknown) => void;
  onCancel?: () => void;
  metadata?: { loginFlow?: boolean };
  [parameter: string]: unknown;
}

/** What the app does with personal data, to be accepted. Any field of the popup can be given. */
export async function launchGDPRDisclaimer({
  onDone,
  onCancel,
  ...terms
}: DialogParameters & Partial<TosPopupProps>): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const isAccepted = await askToAccept({
    body: readTerms('gdpr.popup.welcome_screen'),
    submitTitle: content.getString('welcomepage.button.accept'),
    submitTestID: 'approve_button',
    enableBackdropPress: true,
    ...terms,
    screenName: ScreenViewTargets.PRIVACY_DISCLAIMER,
    approveName: ButtonPressTargets.PRIVACY_DISCLAIMER_APPROVE,
    closesOnAccept: true,
  });
  if (isAccepted) onDone?.();
  else onCancel?.();
}

export function launchSignupWizard(parameters: DialogParameters): void {
  NavService.navigate(Routes.SignupLoginWizard, { mode: 'signup', ...parameters });
}

/** Signs up, or has a member log in who was here before. The dialog waits for one of its callbacks in any case. */
export function launchPellorUpdateSigninSignupWizard(parameters: DialogParameters): void {
  const { onDone, onCancel } = parameters;
  NavService.navigate(Routes.SignupLoginWizard, {
    ...getPhonePromptParams(parameters),
    onDone,
    onCancel,
    secondary: 'guest',
  });
}
