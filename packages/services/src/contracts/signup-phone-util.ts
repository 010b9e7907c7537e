import type { IdentityUser, LoginCodeChannel, LoginResult } from '#/wire/src/users';
import type { AccountCreatedService, DirectOnboardingOptions, LoginField, PhonePromptParams } from './login';

export interface SignupPhoneUtil {
  triggerPhoneLogin(phone: string, channel?: LoginCodeChannel): Promise<unknown>;
  triggerPhoneAssociation(phone: string, channel?: LoginCodeChannel, dialCode?: string): Promise<unknown>;
  triggerZelk4CPhoneAssociation(phone: string): Promise<unknown>;
  updateLoginPhoneForUser(phone: string): Promise<unknown>;
  confirmLogin(value: string, field: LoginField, code: string): Promise<LoginResult>;
  confirmPhoneAssociation(
    code: string,
    phone: string,
    dialCode?: string,
    user?: string,
  ): Promise<{ result: IdentityUser }>;
  confirmZelk4CPhoneAssociation(code: string, phone: string, user?: string): Promise<{ result: IdentityUser }>;
  dispatchConfirmLoginSuccess(result: LoginResult): void;
  dispatchSetIdentityData(user: IdentityUser): void;
  homepageOnLoginFinish(): void;
  navigateToDirectOnboarding(options?: DirectOnboardingOptions): Promise<void>;
  navigateToPhonePrompt(parameters: PhonePromptParams): void;
  navigateToLogin(): void;
  /** There is none before the logged-in state was entered. */
  getAccountCreatedService(): AccountCreatedService | undefined;
  logout(): Promise<void>;
  /** Hears of the one text message that brings a code; never on iOS. */
  addOtpSmsListener(listener: (event: { message: string }) => void): void;
}
