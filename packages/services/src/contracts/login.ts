import type { IdentityUser, LoginResult, UnitSystem } from '#/wire/src/users';
import type { ContextType } from '../enumerations/context-types';

export type LoginField = 'login_phone' | 'login_email';

/** "guest" came logged out, "new" from the support menu of the onboarding. */
export type LoginOrigin = 'guest' | 'new' | '';

export type LoginMode = 'signin' | 'signup' | 'update' | 'zelk4c-signup';

/** The route parameters that the login wizard's prompts share. */
export interface PromptParameters {
  mode: LoginMode;
  secondary?: LoginOrigin;
}

export interface PhonePromptParams extends PromptParameters {
  /** Gets the service's answer once the number is confirmed. */
  onDone?: (payload: unknown) => void;
  onCancel?: () => void;
  /** The number takes the place of another one. */
  changeNumber?: boolean;
  /** Whether to offer e-mail instead; without it, a login does. */
  withEmailOption?: boolean;
  emailMode?: LoginMode;
  /** A chat's login opened the wizard and goes on by itself. */
  loginFlow?: boolean;
  context?: ContextType;
}

export interface EmailConfirmationParams extends Partial<PromptParameters> {
  pendingEmail: string;
  analyticsContext?: ContextType;
  /** Called once the member goes on, whether or not they have opened the link. */
  onDone?: () => void;
}

export interface DirectOnboardingOptions {
  userId?: string;
  units?: UnitSystem;
  /** The user has an account that lacks a name, gender or date of birth. */
  userMissingPLMData?: boolean;
}

export interface LoginAlertButton {
  text: string;
  onPress?: (close: () => void) => void;
}

export interface LoginAlert {
  title?: string;
  message?: string;
  primaryCTA: LoginAlertButton;
  secondaryCTA?: LoginAlertButton;
  customErrorStatus?: string;
  statusActionText?: string;
  statusAction?: () => void;
  submitTestID?: string;
}

/** Without an alert the member has thought better of it. `error` is the service's own code. */
export type SubmitResult =
  { isSuccess: true; payload: unknown } | { isSuccess: false; alert?: LoginAlert; error?: string };

/** Has a code sent to a phone, as a text message where nothing else is asked for. */
export type SubmitPhone = (
  mode: LoginMode,
  secondary: LoginOrigin,
  phone: string,
  dialCode?: string,
  showPopup?: boolean,
  byVoiceCall?: boolean,
) => Promise<SubmitResult>;

/** Told when an e-mail address or a phone number was attached to the account. */
export interface AccountCreatedService {
  accountCreated(): void;
}

/** How a number or an address comes to an account: by a form of that account, by somebody who signs up, or by a link. */
export type ContactOrigin = 'account' | 'sign-up' | 'link';

/** What a login consists of, by e-mail and by phone alike. */
export interface LoginSteps {
  confirmLogin(value: string, field: LoginField, code: string): Promise<LoginResult>;
  dispatchConfirmLoginSuccess(result: LoginResult): void;
  dispatchSetIdentityData(user: IdentityUser): void;
  homepageOnLoginFinish(): void;
  navigateToDirectOnboarding(options?: DirectOnboardingOptions): Promise<void>;
  navigateToPhonePrompt(parameters: PhonePromptParams): void;
  /** There is none before the logged-in state was entered. */
  getAccountCreatedService(): AccountCreatedService | undefined;
  /** Whether the account that is open may be logged in to with this number or address. */
  mayAddContact(contact: string, from: ContactOrigin): Promise<boolean>;
}
