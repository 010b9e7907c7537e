import type { IdentityUser, LoginCodeChannel } from '#/wire/src/users';
import type { LoginSteps } from './login';

/** Implemented in `app/src/services/login/signup-phone-util-bridge`. */
export interface SignupPhoneUtil extends LoginSteps {
  triggerPhoneLogin(phone: string, channel?: LoginCodeChannel): Promise<unknown>;
  triggerPhoneAssociation(phone: string, channel?: LoginCodeChannel, dialCode?: string): Promise<unknown>;
  triggerZelk4CPhoneAssociation(phone: string): Promise<unknown>;
  updateLoginPhoneForUser(phone: string): Promise<unknown>;
  confirmPhoneAssociation(
    code: string,
    phone: string,
    dialCode?: string,
    user?: string,
  ): Promise<{ result: IdentityUser }>;
  confirmZelk4CPhoneAssociation(code: string, phone: string, user?: string): Promise<{ result: IdentityUser }>;
  navigateToLogin(): void;
  /** Hears of the one text message that brings a code; never on iOS. */
  addOtpSmsListener(listener: (event: { message: string }) => void): void;
}
