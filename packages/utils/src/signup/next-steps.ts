import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getFaqAddress } from '../links/get-faq-address';

const log = createLogger('utils/src/signup/next-steps');

const steps = {
  async continueAsGuest() {
    const authentication = Container.getInstance(Ids.Authentication);
    await authentication.logout();
    await authentication.navigateToDirectOnboarding();
  },

  /** The conversation lies below the support menu, which lies below the prompt. */
  returnToConversation: () => NavService.skipBack(2),

  signUp: () => Container.getInstance(Ids.Authentication).navigateToPhonePrompt({ mode: 'signup' }),

  async logIn() {
    const account = Container.getInstance(Ids.SignupPhoneUtil);
    await account.logout();
    account.navigateToLogin();
  },

  openSupportMenu: () => NavService.navigate(Routes.SupportMenu),

  openHelpPages(mode: LoginMode | undefined) {
    const onBackPress = mode === 'signin' ? () => NavService.reset(Routes.Welcome) : undefined;
    NavService.navigate(Routes.WebviewCard, { uri: getFaqAddress(), onBackPress });
  },
} satisfies Record<string, (mode: LoginMode | undefined) => void | Promise<void>>;

/** A way on for somebody whose sign-up or login met an obstacle. */
export type NextStep = keyof typeof steps;

export function takeStep(step: NextStep, mode: LoginMode | undefined): void {
  Promise.resolve(steps[step](mode)).catch((error) =>
    log.error('A way on from a failed login is closed', error, { step }),
  );
}
