import type { IdentityUser, LoginResult } from '#/wire/src/users';
import type { AccountCreatedService, DirectOnboardingOptions, LoginField, PhonePromptParams } from './login';

export interface AlertContent {
  title: string;
  message?: string;
  options?: { text: string; onPress?: () => void }[];
}

export interface SignupEmailUtil {
  triggerEmailLogin(email: string): Promise<unknown>;
  triggerEmailAssociation(email: string, user?: string): Promise<unknown>;
  updateLoginEmailForUser(email: string): Promise<IdentityUser>;
  resendVerificationEmail(): Promise<unknown>;
  confirmLogin(value: string, field: LoginField, code: string): Promise<LoginResult>;
  confirmEmailAssociation(code: string, email: string, user?: string): Promise<{ result: IdentityUser }>;
  getUser(): Promise<IdentityUser>;
  dispatchConfirmLoginSuccess(result: LoginResult): void;
  dispatchSetIdentityData(user: IdentityUser): void;
  homepageOnLoginFinish(): void;
  navigateToDirectOnboarding(options?: DirectOnboardingOptions): Promise<void>;
  navigateToPhonePrompt(parameters: PhonePromptParams): void;
  /** There is none before the logged-in state was entered. */
  getAccountCreatedService(): AccountCreatedService | undefined;
  logout(): Promise<void>;
  /** Resolves when the alert is gone, whichever way it went. */
  raiseAlert(alert: AlertContent): Promise<unknown>;
}
