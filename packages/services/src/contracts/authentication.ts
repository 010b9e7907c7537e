import type { LoginResult } from '#/wire/src/users';
import type {
  DirectOnboardingOptions,
  EmailConfirmationParams,
  LoginField,
  LoginMode,
  PhonePromptParams,
} from './login';

/** Implemented in `app/src/services/login/authentication-bridge`. */
export interface Authentication {
  triggerEmailPasswordLogin(email: string, password: string): Promise<LoginResult>;
  confirmLogin(value: string, field: LoginField, code: string): Promise<LoginResult>;
  /** Starts the end of the login: tokens stored, user fetched. */
  dispatchConfirmLoginSuccess(result: LoginResult): void;
  /** The next finished login opens the home tab. */
  homepageOnLoginFinish(): void;
  triggerResetPassword(email: string): Promise<unknown>;
  navigateToDirectOnboarding(options?: DirectOnboardingOptions): Promise<void>;
  /** Guests who have chats here keep them, others begin. */
  continueAsGuest(): Promise<void>;
  /** The help centre's answers, when a login leads nowhere. */
  openHelpPages(mode: LoginMode | undefined): void;
  navigateToPhonePrompt(parameters: PhonePromptParams): void;
  navigateToEmailConfirmation(parameters: EmailConfirmationParams): void;
  /** Asks guests for a way back to what they are about to get. False when they would rather not go on. */
  keepGuestData(renews?: boolean): Promise<boolean>;
  logout(): Promise<void>;
}
