import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { SecondaryTypes } from './enumerations';

const log = createLogger('utils/src/signup/next-steps');

const steps = {
  continueAsGuest: () => Container.getInstance(Ids.Authentication).continueAsGuest(),

  /** The conversation lies below the support menu, which lies below the prompt. */
  returnToConversation: () => NavService.skipBack(2),

  /** Perhaps on the phone of a member, who is then asked first. */
  signUp: () =>
    Container.getInstance(Ids.Authentication).navigateToPhonePrompt({
      mode: 'signup',
      secondary: SecondaryTypes.Guest,
    }),

  /** The member or guest who uses the app goes on doing so until somebody else has logged in. */
  logIn: () => Container.getInstance(Ids.SignupPhoneUtil).navigateToLogin(),

  openSupportMenu: () => NavService.navigate(Routes.SupportMenu),

  openHelpPages: (mode: LoginMode | undefined) => Container.getInstance(Ids.Authentication).openHelpPages(mode),
} satisfies Record<string, (mode: LoginMode | undefined) => void | Promise<void>>;

/** A way on for somebody whose sign-up or login met an obstacle. */
export type NextStep = keyof typeof steps;

export function takeStep(step: NextStep, mode: LoginMode | undefined): void {
  Promise.resolve(steps[step](mode)).catch((error) =>
    log.error('A way on from a failed login is closed', error, { step }),
  );
}
