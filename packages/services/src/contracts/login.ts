import type { UnitSystem } from '#/wire/src/users';

export type LoginField = 'login_phone' | 'login_email';

/** "guest" came logged out, "new" from the support menu of the onboarding. */
export type LoginOrigin = 'guest' | 'new' | '';

export type LoginMode = 'signin' | 'signup' | 'update' | 'zelk4c-signup';

/** Route parameters of the login wizard's prompts; each prompt reads its own. */
export interface PromptParameters {
  mode?: LoginMode;
  secondary?: LoginOrigin;
  [parameter: string]: unknown;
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

export type SubmitResult = { isSuccess: true; payload: unknown } | { isSuccess: false; alert: LoginAlert };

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
