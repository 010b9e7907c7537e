import type { IdentityUser } from '#/wire/src/users';
import type { LoginSteps } from './login';

export interface AlertContent {
  title: string;
  message?: string;
  options?: { text: string; onPress?: () => void }[];
}

/** Implemented in `app/src/services/login/signup-email-util-bridge`. */
export interface SignupEmailUtil extends LoginSteps {
  triggerEmailLogin(email: string): Promise<unknown>;
  triggerEmailAssociation(email: string, user?: string): Promise<unknown>;
  updateLoginEmailForUser(email: string): Promise<IdentityUser>;
  resendVerificationEmail(): Promise<unknown>;
  confirmEmailAssociation(code: string, email: string, user?: string): Promise<{ result: IdentityUser }>;
  getUser(): Promise<IdentityUser>;
  /** Resolves when the alert is gone, whichever way it went. */
  raiseAlert(alert: AlertContent): Promise<unknown>;
}
